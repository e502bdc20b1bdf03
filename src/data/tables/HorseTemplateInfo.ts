import { int, text } from '../../core/kinds'
import { record } from '../../core/record'
import { ints, propertyValues } from './textKinds'

/** A level of the mount. */
export class HorseTemplateInfo extends record({
  stage: int,
  /** 1 to 10. */
  level: int,
  name: text,
  /** Item and count for one training. */
  upgradeCost: ints,
  /** Fills the level. */
  experience: int,
  baseAttr: propertyValues,
  /** Its look; a fashion. */
  changeStyle: int,
}) {}
