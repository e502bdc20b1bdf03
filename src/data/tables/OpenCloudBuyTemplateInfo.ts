import { short } from '../../core/kinds'
import { record } from '../../core/record'
import type { DropBagTemplateInfo } from './DropBagTemplateInfo'
import { intText } from './textKinds'

/** A draw of the cloud-buy lottery. */
export class OpenCloudBuyTemplateInfo extends record({
  /** Counted from the opening of the server. */
  day: short,
  /** From 1 on every day. */
  periods: short,
  totalNum: short,
  /** Shares that a player can buy; the VIP level adds some. */
  personalLimit: short,
  // Drop bags: for everybody, for the winner
  baseAward: intText,
  grandAward: intText,
  /** What the winner's award is worth. */
  price: short,
}) {
  // The rows behind the awards that were last asked for
  baseAwardDropList: readonly DropBagTemplateInfo[] = []
  grandAwardDropList: readonly DropBagTemplateInfo[] = []
}
