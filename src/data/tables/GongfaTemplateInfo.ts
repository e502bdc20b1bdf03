import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { intMap } from './textKinds'

/** A level of the guild skills: its price, and the value that it gives for each attribute. */
export class GongfaTemplateInfo extends record({ level: int, cost: int, propList: intMap }) {}
