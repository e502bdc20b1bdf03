import { int, times } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

/** The breakthrough that strengthening a partner's equipment to a level takes. */
export class PartnerBreakTemplateInfo extends record({
  level: int,
  /** By slot: rows of quality and stars of the pieces that it uses up. */
  breakItems: times(6, intRows),
}) {}
