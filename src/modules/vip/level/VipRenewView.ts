import { gameData } from '../../../core/app'
import { COLORTYPE } from '../../../data/types/ColorType'
import { onPress } from '../../../ui/display/onPress'
import { BasePanel } from '../../../ui/panels/BasePanel'
import { RichLabel } from '../../../ui/text/RichLabel'
import { buyVipCard } from './buyVipCard'
import { showVipCard } from './showVipCard'
import type { vipRenewView } from './VipRenewView.layout'

/** The slots of the cards, and y of the text with their duration. */
const slots = [
  { slot: 1, row: 'VipYellowGold', y: 43 },
  { slot: 2, row: 'VipWhiteGold', y: 157 },
  { slot: 3, row: 'VipZhizun', y: 270 },
] as const
const TIME = { x: 121, width: 700, size: 18, depth: 21 }

/** Extends the VIP time. */
export class VipRenewView extends BasePanel<typeof vipRenewView> {
  constructor() {
    super('vipRenewView.ExportJson')
    const { costTemplateList, vipTemplateList } = gameData.templates
    for (const { slot, row, y } of slots) {
      const costId = costTemplateList[row]
      showVipCard(costId, {
        icon: this.getChildByName(`cardIcon${slot}`),
        nameLabel: this.getChildByName(`nameLabel${slot}`),
        moneyLabel: this.getChildByName(`moneyLabel${slot}`),
      })
      this.showTime(vipTemplateList.getVipCardCD(costId), y)
      onPress(this.getChildByName(`buyBtn${slot}`), () => buyVipCard(costId), { ignoresSecondTap: true })
    }
  }

  private showTime(days: number, y: number) {
    const text = `增加[0x04c416]${days}[-]天VIP时长`
    const label = this.addChild(new RichLabel(TIME.width, text, COLORTYPE.system, TIME.size), TIME.depth)
    label.setNodeContentSize()
    label.setAnchorPoint(0, 0.5)
    label.setPosition(TIME.x, y)
  }
}
