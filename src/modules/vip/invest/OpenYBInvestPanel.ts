import { app, gameData } from '../../../core/app'
import { OneRequest } from '../../../core/OneRequest'
import { sayText } from '../../../core/say'
import type { OpenYBPlanTemplateInfo } from '../../../data/tables/OpenYBPlanTemplateInfo'
import { LEVELTYPE } from '../../../data/types/LevelType'
import { onPress } from '../../../ui/display/onPress'
import { setGray } from '../../../ui/display/setGray'
import { HelpViewII } from '../../../ui/inputs/HelpViewII'
import { RowList } from '../../../ui/lists/RowList'
import { NxBaseTabPanel } from '../../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../../ui/panels/TabPlace'
import type { VipModule } from '../VipModule'
import { askToInvest } from './askToInvest'
import { OpenYBInvestItemView } from './OpenYBInvestItemView'
import type { openYBInvestPanel } from './OpenYBInvestPanel.layout'
import { OpenYBInvestSelectView } from './OpenYBInvestSelectView'
import { showPurse } from './showPurse'

const SELECT = { x: 440, y: 247 }

/** An investment that pays back more than its price as the player gains levels. */
export class OpenYBInvestPanel extends NxBaseTabPanel<VipModule, typeof openYBInvestPanel> {
  private readonly coverLayer = this.getChildByName('Panel_layer')
  private readonly selector = this.addChild(
    new OpenYBInvestSelectView(
      this.getNextLevel(),
      () => this.onSelectViewCallback(),
      (isOpen) => this.coverLayer.setVisible(isOpen),
    ),
  )
  private readonly rows = new RowList(
    this.getChildByName('ListView'),
    (award: OpenYBPlanTemplateInfo) => new OpenYBInvestItemView(this.planLevel, award),
  )
  private readonly request = new OneRequest()

  constructor(place: TabPlace<VipModule>) {
    super(place, 'openYBInvestPanel.ExportJson')
    const { eventTypes, openActivityInfo, selfPlayerInfo } = gameData
    this.selector.setPosition(SELECT.x, SELECT.y)
    const help = new HelpViewII(app.descriptionTable.getDescription('touzi001'), '活动说明')
    this.getChildByName('helpPos').addChild(help)
    onPress(this.getChildByName('Button_3'), () => this.onInvest())
    this.coverLayer.addListener(this, this.onClickCoverLayer)
    this.onMoneyInfoUpdate()
    this.listen(openActivityInfo, eventTypes.openInfo_ybInvestInfoUpdate, this.onYbInvestInfoUpdate)
    this.listen(selfPlayerInfo.moneyInfo, eventTypes.playerInfo_moneyUpdate, this.onMoneyInfoUpdate)
    this.plan.request()
  }

  private get plan() {
    return gameData.openActivityInfo.openYBInvestInfo
  }
  /** The selected plan. */
  private get planLevel() {
    return this.selector.getSelectedValue()
  }
  /** The price of the selected plan, less what the player has invested already. */
  private get price() {
    return Math.max(0, this.planLevel - this.plan.getLevel())
  }
  /** Returns the plan that is selected at first: the player's own, or else the largest. */
  private getNextLevel() {
    return this.plan.getLevel() || (gameData.templates.openYBPlanTemplateList.ybInvestMaxLevel ?? 0)
  }

  // Updates

  private onYbInvestInfoUpdate() {
    this.request.answered()
    const before = this.planLevel
    this.selector.setData(this.getNextLevel())
    this.updateView(before !== this.planLevel)
  }
  private onSelectViewCallback() {
    this.coverLayer.setVisible(this.selector.isOptionVisible())
    this.updateView(true)
  }
  private onClickCoverLayer() {
    this.selector.updateOptionListView(false)
    this.coverLayer.setVisible(false)
  }
  private onMoneyInfoUpdate() {
    showPurse(this.price, {
      ingots: this.getChildByName('Label_yb'),
      boundIngots: this.getChildByName('Label_byb'),
      priceLabel: this.getChildByName('Label_toInvest'),
    })
  }

  // Display

  private updateView(fromStart: boolean) {
    this.updateInvestView()
    this.updateSelection(fromStart)
    setGray(this.getChildByName('Button_3'), this.plan.hasInvested(this.planLevel))
  }
  private updateInvestView() {
    const held = this.plan.getLevel()
    const isHeld = held === this.planLevel
    const state = held ? `您当前已投资${held}档次` : '您当前尚未投资任何档次'
    this.getChildByName('Label_invested').setString(isHeld ? '已投资当前档次' : state)
    this.getChildByName('Label_toInvest').setString(isHeld ? '' : `投资当前档次需${this.price}元宝`)
    this.onMoneyInfoUpdate()
  }
  private updateSelection(fromStart: boolean) {
    this.rows.show(this.getPlanLevelTemplates(), fromStart)
  }
  /** Lists claimable awards first and claimed ones last. */
  private getPlanLevelTemplates() {
    const { plan, planLevel } = this
    const rank = ({ id }: OpenYBPlanTemplateInfo) => {
      if (plan.isAwardClaimable(planLevel, id)) return 0
      return plan.hasGotAward(planLevel, id) ? 2 : 1
    }
    const awards = gameData.templates.openYBPlanTemplateList.ybInvestList[planLevel] ?? []
    return awards.toSorted((a, b) => rank(a) - rank(b))
  }

  private onInvest() {
    const { planLevel, plan } = this
    const needLevel = LEVELTYPE.tabOpenYBInvestLevel
    if (gameData.selfPlayerInfo.level < needLevel) return sayText('common.tabGroupTips1', needLevel)
    askToInvest({
      price: this.price,
      isHeld: () => plan.hasInvested(planLevel),
      buy: () => this.request.send(() => plan.invest(planLevel)),
    })
  }
}
