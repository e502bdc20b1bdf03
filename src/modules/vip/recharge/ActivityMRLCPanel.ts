import { app, gameData } from '../../../core/app'
import { OneRequest } from '../../../core/OneRequest'
import { dailyRecharges } from '../../../data/activity/dailyRecharges'
import type { OpenActivityTemplateInfo } from '../../../data/tables/OpenActivityTemplateInfo'
import { ActivityKind } from '../../../data/tables/OpenActivityTemplateList'
import { FIGURETYPE } from '../../../data/types/FigureType'
import { openRecharge } from '../../../ui/dialogs/purchase'
import type { DisplayProxy } from '../../../ui/display/DisplayProxy'
import { onPress } from '../../../ui/display/onPress'
import { setNxBtnEnabled } from '../../../ui/display/setNxBtnEnabled'
import { UITabButtonII } from '../../../ui/display/UITabButtonII'
import { glowAround } from '../../../ui/effects/glowAround'
import { BasePanel } from '../../../ui/panels/BasePanel'
import type { actMRLCPanel } from './ActivityMRLCPanel.layout'
import { showLook } from './showLook'

/** Today's rewards: the required ingots, and the sheath that is shown. */
const tabs = [
  { name: 'tabBtn1', ingots: dailyRecharges[0], sheath: 170_001 },
  { name: 'tabBtn2', ingots: dailyRecharges[1], sheath: 170_002 },
] as const
const cells = ['cell1', 'cell2', 'cell3', 'cell4', 'cell5', 'cell6'] as const
const rows = [
  { cell: 'leichongCell1', label: 'leiChongLabel1', button: 'getBtn1' },
  { cell: 'leichongCell2', label: 'leiChongLabel2', button: 'getBtn2' },
  { cell: 'leichongCell3', label: 'leiChongLabel3', button: 'getBtn3' },
] as const

/** Rewards for today's recharges, and for the number of days with a recharge. */
export class ActivityMRLCPanel extends BasePanel<typeof actMRLCPanel> {
  private readonly tabButtons = tabs.map(({ name, ingots }) => {
    const button = this.getChildByName(name).addChild(new UITabButtonII('widest'))
    button.setLabel(`今天累充${ingots}元宝`)
    return button
  })
  private readonly cells = cells.map((name) => this.getChildByName(name).addChild(app.uiFactory.newItemGrid()))
  private readonly rowCells = rows.map(({ cell }) => this.getChildByName(cell).addChild(app.uiFactory.newItemGrid()))
  private readonly claim = new OneRequest()
  private tab = 0
  private sheath: DisplayProxy | undefined
  private glow: DisplayProxy | undefined

  constructor() {
    super('actMRLCPanel.ExportJson')
    const { eventTypes, openActivityInfo, selfPlayerInfo } = gameData
    const container = this.getChildByName('ringPos')
    app.effectFactory.attachEffect(FIGURETYPE.LUCKY_RECHARGE_ZHENFA_EFFECT, { container, disposeOnEnd: false })
    for (const [i, button] of this.tabButtons.entries()) onPress(button, () => i !== this.tab && this.showTab(i))
    for (const [i, { button }] of rows.entries()) {
      onPress(this.getChildByName(button), () => this.claimReward(this.daysRewards[i]))
    }
    onPress(this.getChildByName('chargeBtn'), () => this.onButton())
    this.initView()
    this.listen(openActivityInfo, eventTypes.openInfo_stateRefresh, this.initView)
    this.listen(selfPlayerInfo, eventTypes.lcDayInfoUpdate, this.initView)
    this.listen(selfPlayerInfo.moneyInfo, eventTypes.playerInfo_moneyUpdate, this.updateView)
    this.listen(openActivityInfo, eventTypes.openInfo_recordsUpdate, () => {
      this.claim.answered()
      this.updateView()
    })
  }

  // State

  private get todayRewards() {
    return gameData.openActivityInfo.getDailyRechargePair()
  }
  private get daysRewards() {
    return gameData.openActivityInfo.getCurrentActivities(ActivityKind.rechargeDays)
  }
  private isClaimed(reward: OpenActivityTemplateInfo | undefined) {
    return !!reward && !gameData.openActivityInfo.checkTypeCanGetById(reward.id)
  }
  private isReached(tab: number) {
    return gameData.selfPlayerInfo.moneyInfo.getTodayCharge() >= (tabs[tab]?.ingots ?? Number.POSITIVE_INFINITY)
  }
  private isClaimable(tab: number) {
    const reward = this.todayRewards[tab]
    return !!reward && this.isReached(tab) && !this.isClaimed(reward)
  }

  // Display

  /** Opens the larger reward that can be claimed, or else the next one to reach. */
  private initView() {
    if (this.isReached(0)) this.tab = this.isClaimable(0) && !this.isClaimable(1) ? 0 : 1
    this.showTab(this.tab)
  }
  private showTab(tab: number) {
    this.tab = tab
    for (const [i, button] of this.tabButtons.entries()) button.setSelectState(i === tab)
    const bag = this.todayRewards[tab]?.awards[0]?.[0] ?? 0
    const items = gameData.templates.dropBagTemplateList.getLst(bag) ?? []
    for (const [i, cell] of this.cells.entries()) cell.setInfo(items[i]?.toItemInfo())
    this.showSheath()
    this.updateView()
  }
  private showSheath() {
    const shown = tabs[this.tab]
    if (!shown) return
    this.sheath?.dispose()
    this.sheath = showLook(shown.sheath, this.getChildByName('weaponPos')).figure
  }

  private updateView() {
    this.updateDays()
    this.updateBigButton()
    for (const [i, button] of this.tabButtons.entries()) button.updatePaoPaoNum(Number(this.isClaimable(i)))
  }
  private updateDays() {
    const { lcDay } = gameData.selfPlayerInfo
    for (const [i, { label, button: name }] of rows.entries()) {
      const reward = this.daysRewards[i]
      const [days = 0, ingots = 0] = reward?.conditions[0] ?? []
      const bag = reward?.awards[0]?.[0] ?? 0
      this.rowCells[i]?.setInfo(gameData.templates.dropBagTemplateList.getLst(bag)?.[0]?.toItemInfo())
      this.getChildByName(label).setString(reward ? `累计(${lcDay}/${days})天充值${ingots}元宝` : '')
      const button = this.getChildByName(name)
      const isReached = lcDay >= days
      const isClaimed = isReached && this.isClaimed(reward)
      button.setVisible(!!reward)
      button.setCaption(isClaimed ? '已领取' : '领取')
      setNxBtnEnabled(button, isReached && !isClaimed)
      button.setRedDot(isReached && !isClaimed)
    }
  }
  private updateBigButton() {
    const button = this.getChildByName('chargeBtn')
    const isClaimed = this.isClaimed(this.todayRewards[this.tab])
    button.loadOutPic(
      this.isClaimable(this.tab)
        ? 'sevenDay/sevenDayGetBtn.png'
        : isClaimed
          ? 'everyDayCharge/ui_hasGotFlag.png'
          : 'everyDayCharge/chargeBtn.png',
    )
    button.setTouchEnabled(!isClaimed)
    if (isClaimed) {
      this.glow?.dispose()
      this.glow = undefined
    } else {
      const container = this.getChildByName('btnEffect')
      this.glow ??= glowAround(FIGURETYPE.LUCKY_RECHARGE_BTN_EFFECT, button, { container })
    }
  }

  // Actions

  private claimReward(reward: OpenActivityTemplateInfo | undefined) {
    if (reward) this.claim.send(() => app.selfDataMessageSender.sendGetLeiChongAward(reward.id))
  }
  /** Claims the reward and shows the other one, unless that is claimed already. */
  private onButton() {
    if (this.claim.isPending) return
    if (this.isClaimable(this.tab)) {
      this.claimReward(this.todayRewards[this.tab])
      const other = 1 - this.tab
      if (!this.isClaimed(this.todayRewards[other])) this.showTab(other)
    } else {
      openRecharge()
      this.dispose()
    }
  }
}
