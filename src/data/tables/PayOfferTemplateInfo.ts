import { int, short } from '../../core/kinds'
import { record } from '../../core/record'
import { payFields } from './PayTemplateInfo'
import { intRows } from './textKinds'

/** A product that is there for some days, with items. */
export class PayOfferTemplateInfo extends record({
  ...payFields,
  awardItems: intRows,
  extraItems: intRows,
  limitCount: int,
  listPrice: int,
  /** Days since the server opened: the first with the offer, and the first without it. */
  startDay: short,
  endDay: short,
  /** 0 for every day, otherwise only on this one of seven days. */
  weekDay: short,
}) {}
