import { int, text } from '../../core/kinds'
import { record } from '../../core/record'

/** The name of a slot for equipment, and how much later than the first it can be re-rolled. */
export class XiLianOpenLvTemplateInfo extends record({ category: int, name: text, openLv: int }) {}
