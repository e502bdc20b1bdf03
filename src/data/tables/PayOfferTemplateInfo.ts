import { int, short } from '../../core/kinds'
import { record } from '../../core/record'
import { payFields } from './PayTemplateInfo'
import { intRows } from './textKinds'

/** A product with items that is sold for some days only. */
export class PayOfferTemplateInfo extends record({
  ...payFields,
  awardItems: intRows,
  extraItems: intRows,
  limitCount: int,
  listPrice: int,
  /** Days since the server opened: the first day with the offer. */
  startDay: short,
  /** Days since the server opened: the first day without the offer. */
  endDay: short,
  /** 0 = every day, otherwise the only day of each seven-day week with the offer. */
  weekDay: short,
}) {}
