import { long, ubyte } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows, propertyValues, textsBy } from './textKinds'

/** A VIP level. */
export class VipTemplateInfo extends record({
  level: ubyte,
  /** The description of the level's privileges, line by line. */
  show: textsBy('\\n'),
  vipProperties: propertyValues,
  /** The VIP experience at which the level begins and ends. */
  minExp: long,
  maxExp: long,
  /** The first number is the item of the level's title. */
  awards: intRows,
  /** Rows of privilege and value. */
  privileges: intRows,
  /** The number of prayers for copper per day, and the price of one. Then the same for experience. */
  coinAmount: ubyte,
  coinConsume: ubyte,
  expAmount: ubyte,
  expConsume: ubyte,
  /** Additional cloud purchases. */
  cloudBuyNum: ubyte,
}) {}
