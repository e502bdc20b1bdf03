import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { intMap } from './textKinds'

/** A level of the guild's skills: what learning it costs, and what it gives for each attribute. */
export class GongfaTemplateInfo extends record({ level: int, cost: int, propList: intMap }) {}
