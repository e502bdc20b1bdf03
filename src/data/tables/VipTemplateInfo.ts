import { long, ubyte } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows, propertyValues, textsBy } from './textKinds'

/** A VIP level. */
export class VipTemplateInfo extends record({
  level: ubyte,
  /** Lines that tell what it brings. */
  show: textsBy('\\n'),
  vipProperties: propertyValues,
  /** Where the level begins and ends. */
  minExp: long,
  maxExp: long,
  /** The first number is the item of its title. */
  awards: intRows,
  /** Rows of privilege and value. */
  privileges: intRows,
  /** Prayers a day for copper, and what one costs; the same for experience. */
  coinAmount: ubyte,
  coinConsume: ubyte,
  expAmount: ubyte,
  expConsume: ubyte,
  /** Further cloud purchases. */
  cloudBuyNum: ubyte,
}) {}
