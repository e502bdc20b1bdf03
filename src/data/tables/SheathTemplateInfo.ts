import { byte, int, short } from '../../core/kinds'
import { record } from '../../core/record'
import { propertyEntries, texts } from './textKinds'

/** A level of the sword sheath or the cloak. */
export class SheathTemplateInfo extends record({
  type: byte,
  level: short,
  /** Experience to the next level. */
  needExp: int,
  propertyList: propertyEntries,
  textList: texts,
}) {}
