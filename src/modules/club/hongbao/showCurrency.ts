import { VIP_HONGBAO } from '../../../data/club/hongbaoKinds'
import type { NxSprite } from '../../../ui/display/NxSprite'

/** What a type of red packet holds; the layouts begin with bound ingots. */
export function showCurrency(type: number, ...icons: NxSprite[]) {
  if (type === VIP_HONGBAO) for (const icon of icons) icon.setFrame('iconNew/ui_moneyIcon0.png')
}
