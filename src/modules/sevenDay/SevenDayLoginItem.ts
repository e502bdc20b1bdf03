import { app, gameData } from '../../core/app'
import type { SevenDayTemplateInfo } from '../../data/tables/SevenDayTemplateInfo'
import { NAMETYPE } from '../../data/types/NameType'
import { NxNode } from '../../ui/display/NxNode'
import type { sevenDayLoginItem } from './SevenDayLoginPanel.layout'

/** By day, beginning with 1. */
const titles = ['', '绝版称号', '合欢魔铃', '传说戒指', '彼岸灵花', '传说衣服', '九仪神鼎', '永久时装']

/** One of the first seven logins. */
export class SevenDayLoginItem extends NxNode<typeof sevenDayLoginItem> {
  constructor(private readonly gift: SevenDayTemplateInfo) {
    super('sevenDayLoginItem.ExportJson')
    const { day } = gift
    const { eventTypes, openActivityInfo } = gameData
    this.getChildByName('infoImg').loadOutPic(`sevenDayIcon_${day}.png`)
    const dayText = app.languagePack.getText('LoginGiftPanel.text1', NAMETYPE.chineseNumerals[day] ?? '')
    this.getChildByName('dayLabel').setString(dayText)
    this.getChildByName('titleLabel').setString(titles[day] ?? '')
    this.updateInfo()
    this.listen(openActivityInfo, eventTypes.welfare_sevenDayLoginUpdate, this.updateInfo)
  }

  private updateInfo() {
    const isClaimed = gameData.openActivityInfo.isLoginGiftClaimed(this.gift.day)
    this.getChildByName('isReceiveFlag').setVisible(isClaimed)
  }
  setSelect(selected: boolean) {
    this.getChildByName('selectImg').setVisible(selected)
  }
}
