import { gameData } from '../../../core/app'
import { COLORTYPE } from '../../../data/types/ColorType'
import { ICONPATHTYPE } from '../../../data/types/IconPathType'
import type { NxLabel } from '../../../ui/display/NxLabel'
import type { NxSprite } from '../../../ui/display/NxSprite'
import { legibleColor } from '../../../ui/text/legibleColor'

interface CardNodes {
  icon: NxSprite
  nameLabel: NxLabel
  /** For its price in ingots. */
  moneyLabel: NxLabel
}

/** A card by its row of the cost table, on paper. */
export function showVipCard(costId: number, { icon, nameLabel, moneyLabel }: CardNodes) {
  const { vipTemplateList } = gameData.templates
  const { name = '', quality = 0 } = vipTemplateList.getVipCardItemByCostId(costId) ?? {}
  icon.setFrame(ICONPATHTYPE.getVipCard(costId))
  nameLabel.setColor(legibleColor(COLORTYPE.getColorByQuality(quality), COLORTYPE.brown))
  nameLabel.setString(name)
  moneyLabel.setString(vipTemplateList.getVipCardShopItemByCostId(costId)?.price ?? '')
}
