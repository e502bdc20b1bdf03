import { int, text } from '../../core/kinds'
import { record } from '../../core/record'

/** The name of an equipment slot, and how much later than the first slot it can be re-rolled. */
export class XiLianOpenLvTemplateInfo extends record({ category: int, name: text, openLv: int }) {}
