import { app, gameData } from '../../core/app'
import { FIGURETYPE } from '../../data/types/FigureType'
import type { LevelGift } from '../../data/welfare/LevelGift'
import { RowList } from '../../ui/lists/RowList'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { WelfareLevelItem } from './WelfareLevelItem'
import type { welfareLevelPanel } from './WelfareLevelPanel.layout'
import type { WelfareModule } from './WelfareModule'

const CHEST = { x: 976, y: 544 }
/** The number of visible rows. */
const ROWS_IN_VIEW = 410 / 136
/** The badge appears when this many copies are left. */
const LAST_COPIES = 3

/** Gifts for reaching player levels. Each can be claimed once. */
export class WelfareLevelPanel extends NxBaseTabPanel<WelfareModule, typeof welfareLevelPanel> {
  private readonly gifts = gameData.welfareInfo.levelGifts
  private readonly list = this.getChildByName('ScrollView__1')

  constructor(place: TabPlace<WelfareModule>) {
    super(place, 'welfareLevelPanel.ExportJson')
    const { eventTypes, selfPlayerInfo, welfareInfo } = gameData
    app.welfareMessageSender.sendReqLevelInfo()
    new RowList(this.list, (gift: LevelGift) => new WelfareLevelItem(gift)).show(this.gifts)
    this.scrollToFirstUnclaimed()
    this.openChest()
    this.updateSurplus()
    this.listen(selfPlayerInfo, eventTypes.welfare_selfCountsUpdate, this.scrollToFirstUnclaimed)
    this.listen(welfareInfo, eventTypes.welfare_levelGiftUpdate, this.updateSurplus)
  }

  /** Keeps one claimed gift visible above it to show that the list scrolls. */
  private scrollToFirstUnclaimed() {
    const { length } = this.gifts
    const first = Math.max(
      0,
      this.gifts.findIndex(({ state }) => state !== 'claimed'),
    )
    const top = first === length - 1 ? first : Math.max(0, first - 1)
    this.list.scrollToPercent(Math.min(100, Math.floor((top / (length - ROWS_IN_VIEW)) * 100)))
  }

  /** Shows the remaining copies of the gift for the highest level. */
  private updateSurplus() {
    const { levelGiftLeftMap } = gameData.welfareInfo
    const copies = levelGiftLeftMap.get(Math.max(...levelGiftLeftMap.keys())) ?? 0
    const isScarce = 0 < copies && copies <= LAST_COPIES
    const badge = this.getChildByName('surplusNum')
    badge.setVisible(isScarce)
    if (isScarce) badge.loadOutPic(`welfare/levelSurplus_${copies}.png`)
  }

  private openChest() {
    const options = { container: this, position: CHEST, disposeOnEnd: false }
    const chest = app.effectFactory.attachEffect(FIGURETYPE.WELFARE_SIGN_BOX, options)
    chest?.setCallback(() => app.effectFactory.attachEffect(FIGURETYPE.WELFARE_SIGN_BOX_LIGHT, options))
  }
}
