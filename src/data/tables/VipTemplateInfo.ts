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
  /** The number of prayers for copper per day. */
  coinAmount: ubyte,
  /** The price of a prayer for copper. */
  coinConsume: ubyte,
  /** The number of prayers for experience per day. */
  expAmount: ubyte,
  /** The price of a prayer for experience. */
  expConsume: ubyte,
  /** Additional cloud purchases. */
  cloudBuyNum: ubyte,
}) {}
