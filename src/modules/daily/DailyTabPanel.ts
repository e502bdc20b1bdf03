import { app, gameData } from '../../core/app'
import { ALERTTYPE } from '../../data/types/AlertType'
import { COLORTYPE } from '../../data/types/ColorType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import type { NxCheckBox } from '../../ui/display/NxCheckBox'
import type { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { DailyItemView1 } from './DailyItemView1'
import { DailyItemView2 } from './DailyItemView2'
import { DailyItemView3 } from './DailyItemView3'
import { DailyLivenessView } from './DailyLivenessView'
import type { DailyModule } from './DailyModule'
import type { dailyTabPanel } from './DailyTabPanel.layout'

const { dailyTab1, dailyTab3 } = PANELTABTYPE
const ROW = { width: 480, height: 115 }
const COLUMNS = 2
const GAP = 6
/** All visible rows are created in one frame, so that a new list appears at once. */
const ROWS_IN_VIEW = 10
/** The list of missed activities is higher, because there are no boxes below. */
const RECOVER_LIST = { y: 92, width: 966, height: 547 }

const RECOVER_HELP = `1、资源找回只能找回部分收益，在线完成才是获得最高收益的不二选择；
2、铜钱找回可找回${COLORTYPE.greenText('50%')}以上收益，绑元找回可找回${COLORTYPE.greenText('几乎全部')}收益；
3、额外找回次数由VIP等级决定；
4、离线挂机被杀，收益可追回。`

/** The tasks of today, the activities at fixed times, or the missed ones, depending on the tab's id. */
export class DailyTabPanel extends NxBaseTabPanel<DailyModule, typeof dailyTabPanel> {
  private readonly list = this.getChildByName('itemContainer__1')
  private moneyType: number = gameData.dailyActivityInfo.resBackGoldType
  /** True once the page has shown missed activities. Recovered ones stay, marked as done. */
  private hasMissed = false
  /** Create the rows, by index. */
  private makers: readonly (() => NxNode)[] = []

  constructor(place: TabPlace<DailyModule>) {
    super(place, 'dailyTabPanel.ExportJson')
    this.list.setCallbacks(
      (index) => this.makers[index]?.(),
      (index) => index,
      this,
    )
    if (this.tabId === dailyTab3) this.offerMoney()
    else this.getChildByName('Panel_everydaydo').addChild(new DailyLivenessView())
    const { dailyActivityInfo, vipInfo, activityIconInfo, eventTypes } = gameData
    this.listen(dailyActivityInfo, eventTypes.welfare_resRecoverUpdate, this.updateList)
    this.listen(vipInfo, eventTypes.stat_copyEnterCountUpdate, this.updateList)
    this.listen(activityIconInfo, eventTypes.mainmenu_activityIconUpdate, this.updateList)
    this.listen(app.eventBus, eventTypes.taskClubNumUpdate, this.updateList)
    this.listen(dailyActivityInfo, eventTypes.daily_activityDoCountsUpdate, this.updateCounts)
    this.list.setCountFrame(ROWS_IN_VIEW)
    this.updateList()
  }

  /** Shows the list from the top. */
  private updateList() {
    this.showList(true)
  }
  /** Keeps the scroll position. */
  private updateCounts() {
    this.showList(false)
  }
  private showList(toStart: boolean) {
    this.makers = this.getRows()
    this.list.clearItems()
    this.list.setFormat(COLUMNS, this.makers.length, ROW, GAP, GAP, toStart)
  }
  private getRows(): (() => NxNode)[] {
    const { module, moneyType } = this
    const { templates, dailyActivityInfo } = gameData
    if (this.tabId === dailyTab1) {
      return templates.dailyTemplateList.getBiZuoList().map((daily) => () => new DailyItemView1(module, daily))
    }
    if (this.tabId === dailyTab3) {
      const { copyExpItemInfo, fightItemInfo } = dailyActivityInfo
      const offers = dailyActivityInfo.sortResBackInfo()
      this.hasMissed ||= [...offers, copyExpItemInfo, fightItemInfo].some((offer) => offer?.count)
      this.getChildByName('empty').setVisible(!this.hasMissed)
      return this.hasMissed ? offers.map((offer) => () => new DailyItemView3(offer, moneyType)) : []
    }
    return templates.activityTimeTemplateList
      .getDaliyList()
      .map((activity) => () => new DailyItemView2(module, activity))
  }

  // Money for recovering missed activities

  private offerMoney() {
    const { y, ...size } = RECOVER_LIST
    this.list.setPositionY(y)
    this.list.setViewSize(size)
    this.getChildByName('Panel_findback').setVisible(true)
    const { resBackGoldType, resBackMoneyType } = gameData.dailyActivityInfo
    const ingots = this.getChildByName('CheckBox_bangyuan')
    const copper = this.getChildByName('CheckBox_money')
    const choose = (chosen: NxCheckBox) => {
      ingots.setSelectState(chosen === ingots)
      copper.setSelectState(chosen === copper)
      const moneyType = chosen === ingots ? resBackGoldType : resBackMoneyType
      if (moneyType === this.moneyType) return
      this.moneyType = moneyType
      this.updateList()
    }
    ingots.setSelectState(true)
    for (const box of [ingots, copper]) box.setHandler(this, choose)
    onPress(this.getChildByName('btn_jiesao'), () => {
      gameData.getAlert().show(ALERTTYPE.information, RECOVER_HELP, { title: '资源找回', offsetY: -20 })
    })
  }
}
