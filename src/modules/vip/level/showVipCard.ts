import { gameData } from '../../../core/app'
import { COLORTYPE } from '../../../data/types/ColorType'
import { ICONPATHTYPE } from '../../../data/types/IconPathType'
import type { NxLabel } from '../../../ui/display/NxLabel'
import type { NxSprite } from '../../../ui/display/NxSprite'
import { legibleColor } from '../../../ui/text/legibleColor'

/** A card by its row of the cost table: on paper, with its price in ingots. */
export function showVipCard(costId: number, icon: NxSprite, nameLabel: NxLabel, moneyLabel: NxLabel) {
  const { vipTemplateList } = gameData.templates
  const { name = '', quality = 0 } = vipTemplateList.getVipCardItemByCostId(costId) ?? {}
  icon.setFrame(ICONPATHTYPE.getVipCard(costId))
  nameLabel.setColor(legibleColor(COLORTYPE.getColorByQuality(quality), COLORTYPE.brown))
  nameLabel.setString(name)
  moneyLabel.setString(vipTemplateList.getVipCardShopItemByCostId(costId)?.price ?? '')
}
