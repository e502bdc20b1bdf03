import { VIP_HONGBAO } from '../../../data/club/hongbaoKinds'
import type { NxSprite } from '../../../ui/display/NxSprite'

/** Shows the currency of a red packet. The layouts default to bound ingots. */
export function showCurrency(type: number, ...icons: NxSprite[]) {
  if (type === VIP_HONGBAO) for (const icon of icons) icon.setFrame('iconNew/ui_moneyIcon0.png')
}
