import { short } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

/** The client does not use this table yet. */
export class LevelItemsTemplateInfo extends record({ level: short, unused: short, awards: intRows }) {}
