import { int, short, text } from '../../core/kinds'
import { record } from '../../core/record'

/** The player level at which a window or a tab opens. */
export class OpenLvTemplateInfo extends record({ id: int, openLv: short, other: text }) {}
