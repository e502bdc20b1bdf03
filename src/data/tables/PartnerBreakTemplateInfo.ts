import { int, times } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

/** The breakthrough that is needed to strengthen a partner's equipment to a level. */
export class PartnerBreakTemplateInfo extends record({
  level: int,
  /** The pieces that the breakthrough uses up, by slot: rows of quality and stars. */
  breakItems: times(6, intRows),
}) {}
