import { int, text } from '../../core/kinds'
import { record } from '../../core/record'
import { ints, propertyValues } from './textKinds'

/** A level of the mount. */
export class HorseTemplateInfo extends record({
  stage: int,
  /** 1 to 10. */
  level: int,
  name: text,
  /** The item and count that one training costs. */
  upgradeCost: ints,
  /** Experience to the next level. */
  experience: int,
  baseAttr: propertyValues,
  /** The id of its look in the fashion table. */
  changeStyle: int,
}) {}
