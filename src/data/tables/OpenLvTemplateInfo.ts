import { int, short, text } from '../../core/kinds'
import { record } from '../../core/record'

/** The player level that unlocks a window or a tab. */
export class OpenLvTemplateInfo extends record({ id: int, openLv: short, other: text }) {}
