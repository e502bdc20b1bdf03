import { short } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

/** Not used by anybody yet. */
export class LevelItemsTemplateInfo extends record({ level: short, unused: short, awards: intRows }) {}
