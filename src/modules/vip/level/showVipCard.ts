import { gameData } from '../../../core/app'
import { COLORTYPE } from '../../../data/types/ColorType'
import { ICONPATHTYPE } from '../../../data/types/IconPathType'
import type { NxLabel } from '../../../ui/display/NxLabel'
import type { NxSprite } from '../../../ui/display/NxSprite'
import { legibleColor } from '../../../ui/text/legibleColor'

interface CardNodes {
  icon: NxSprite
  nameLabel: NxLabel
  /** The price in ingots. */
  moneyLabel: NxLabel
}

/** Shows a card by its id in the cost table. The colors suit a paper background. */
export function showVipCard(costId: number, { icon, nameLabel, moneyLabel }: CardNodes) {
  const { vipTemplateList } = gameData.templates
  const { name = '', quality = 0 } = vipTemplateList.getVipCardItemByCostId(costId) ?? {}
  icon.setFrame(ICONPATHTYPE.getVipCard(costId))
  nameLabel.setColor(legibleColor(COLORTYPE.getColorByQuality(quality), COLORTYPE.brown))
  nameLabel.setString(name)
  moneyLabel.setString(vipTemplateList.getVipCardShopItemByCostId(costId)?.price ?? '')
}
