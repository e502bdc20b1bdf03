import { app, gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import { say } from '../../core/say'
import type { SevenDayTemplateInfo } from '../../data/tables/SevenDayTemplateInfo'
import { onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { RowList } from '../../ui/lists/RowList'
import { BasePanel } from '../../ui/panels/BasePanel'
import { SevenDayLoginItem } from './SevenDayLoginItem'
import type { sevenDayLoginPanel } from './SevenDayLoginPanel.layout'

const WEEK = 7
const cells = ['cell1', 'cell2', 'cell3', 'cell4', 'cell5'] as const

const isReached = ({ day }: SevenDayTemplateInfo) => day <= gameData.selfPlayerInfo.loginDays
const isClaimed = ({ day }: SevenDayTemplateInfo) => gameData.openActivityInfo.isLoginGiftClaimed(day)

/** The same gifts as in `SevenDayPanel`, but by the number of days on which the player has logged in. */
export class SevenDayLoginPanel extends BasePanel<typeof sevenDayLoginPanel> {
  override isHideBack = true
  private readonly gifts = [...gameData.templates.sevenDayTemplateList.getList().values()]
    .filter(({ day }) => day <= WEEK)
    .sort((a, b) => a.day - b.day)
  private readonly days = new RowList(
    this.getChildByName('itemLayer__1'),
    (gift: SevenDayTemplateInfo) => new SevenDayLoginItem(gift),
    (gift) => this.choose(gift),
  )
  private readonly cells = cells.map((name) => this.getChildByName(name).addChild(app.uiFactory.newItemGrid()))
  private readonly request = new OneRequest()
  /** The requested gift. */
  private asked: SevenDayTemplateInfo | undefined

  constructor() {
    super('sevenDayLoginPanel.ExportJson')
    const { eventTypes, openActivityInfo, selfPlayerInfo } = gameData
    onPress(this.getChildByName('receiveBtn'), () => this.claim())
    this.days.show(this.gifts)
    this.chooseNext()
    this.listen(openActivityInfo, eventTypes.welfare_sevenDayLoginUpdate, this.showClaimed)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_loginDaysUpdate, this.chooseNext)
    this.listen(app.eventBus, eventTypes.guide_sevenDayLoginClick, this.claim)
    this.listen(app.eventBus, eventTypes.common_closePopups, this.dispose)
  }

  /** Selects the first gift that is not claimed yet. */
  private chooseNext() {
    this.choose(this.gifts.find((gift) => !isReached(gift) || !isClaimed(gift)) ?? this.gifts.at(-1))
  }
  private choose(gift: SevenDayTemplateInfo | undefined) {
    if (gift && gift !== this.days.chosen) {
      this.days.choose(gift)
      const { selfPlayerInfo, templates } = gameData
      const rows = templates.dropBagTemplateList.getLstBySex(gift.loginAwards[0]?.[0] ?? 0, selfPlayerInfo.career)
      for (const [i, cell] of this.cells.entries()) cell.setInfo(rows[i]?.toItemInfo())
    }
    this.updateButton()
  }
  private updateButton() {
    const gift = this.days.chosen
    const button = this.getChildByName('receiveBtn')
    button.setCaption(gift && isClaimed(gift) ? '已领取' : '马上领取')
    setNxBtnEnabled(button, this.isClaimable(gift), 'btnNew/ui_btn1_5.png')
  }
  private isClaimable(gift: SevenDayTemplateInfo | undefined): gift is SevenDayTemplateInfo {
    return !!gift && isReached(gift) && !isClaimed(gift)
  }

  private claim() {
    const gift = this.days.chosen
    if (!this.isClaimable(gift)) return
    this.request.send(() => {
      this.asked = gift
      app.selfDataMessageSender.sendSevenDayGet(gift.day)
    })
  }
  private showClaimed() {
    this.request.answered()
    if (this.asked && isClaimed(this.asked)) say('领取成功！')
    this.asked = undefined
    this.chooseNext()
  }
}
