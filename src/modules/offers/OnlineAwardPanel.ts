import { app, gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import { SecondCounter } from '../../core/SecondCounter'
import { ALL_CLAIMED } from '../../data/counters/CountersInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { BasePanel } from '../../ui/panels/BasePanel'
import { legibleColor } from '../../ui/text/legibleColor'
import { clockText } from '../../ui/time/CountDownTimer'
import type { onlineAwardPanel } from './OnlineAwardPanel.layout'

const cells = ['cell1', 'cell2', 'cell3', 'cell4'] as const

/** The next reward for staying online. Its button counts down until it can be claimed. */
export class OnlineAwardPanel extends BasePanel<typeof onlineAwardPanel> {
  private readonly button = this.getChildByName('getBtn')
  private readonly cells = cells.map((name) =>
    this.getChildByName(name).addChild(app.uiFactory.newItemGrid({ cellBackground: false })),
  )
  private readonly countDown = this.keep(new SecondCounter((left) => this.showTime(left)))
  private readonly claim = new OneRequest()

  constructor() {
    super('onlineAwardPanel.ExportJson')
    const { eventTypes, vipInfo } = gameData
    onPress(this.button, () => this.claim.send(() => app.statMessageSender.sendGetOnlineAward()))
    this.listen(app.eventBus, eventTypes.common_closePopups, this.dispose)
    this.listen(vipInfo, eventTypes.stat_timedRewardUpdate, () => {
      this.claim.answered()
      this.updateAward()
    })
    this.updateAward()
  }

  private updateAward() {
    const { timedRewardItems, timedRewardTime } = gameData.vipInfo
    this.countDown.dispose()
    setNxBtnEnabled(this.button, false)
    if (timedRewardTime === ALL_CLAIMED) return this.button.setCaption('领取完')
    if (!timedRewardTime) return
    this.showItems(timedRewardItems)
    this.countDown.startToDate(timedRewardTime - gameData.serverTime.getServerTimeSec())
  }
  private showTime(left: number) {
    setNxBtnEnabled(this.button, !left)
    this.button.setCaption(left ? clockText(left) : '领取')
  }

  private showItems(items: typeof gameData.vipInfo.timedRewardItems) {
    for (const [i, cell] of this.cells.entries()) {
      cell.setTempInfoId(items[i]?.templateId ?? 0)
      cell.setCount(items[i]?.count ?? -1)
    }
    const first = this.cells[0]?.getInfo()
    const name = this.getChildByName('nameLabel')
    name.setString(first?.name ?? '')
    name.setColor(legibleColor(COLORTYPE.getColorByQuality(first?.quality), COLORTYPE.brown))
  }
}
