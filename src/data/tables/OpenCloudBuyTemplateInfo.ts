import { short } from '../../core/kinds'
import { record } from '../../core/record'
import type { DropBagTemplateInfo } from './DropBagTemplateInfo'
import { intText } from './textKinds'

/** A draw of the cloud-purchase lottery. */
export class OpenCloudBuyTemplateInfo extends record({
  /** Days since the server opened. */
  day: short,
  /** The number of the draw, counted from 1 every day. */
  periods: short,
  totalNum: short,
  /** The number of shares that a player can buy. Higher VIP levels can buy more. */
  personalLimit: short,
  /** The drop bag for all buyers. */
  baseAward: intText,
  /** The drop bag for the winner. */
  grandAward: intText,
  /** The value of the winner's award. */
  price: short,
}) {
  // The rows of the awards that were requested last
  baseAwardDropList: readonly DropBagTemplateInfo[] = []
  grandAwardDropList: readonly DropBagTemplateInfo[] = []
}
