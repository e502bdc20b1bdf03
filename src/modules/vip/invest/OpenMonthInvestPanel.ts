import { app, gameData } from '../../../core/app'
import { OneRequest } from '../../../core/OneRequest'
import type { OpenYBPlanTemplateInfo } from '../../../data/tables/OpenYBPlanTemplateInfo'
import { onPress } from '../../../ui/display/onPress'
import { setGray } from '../../../ui/display/setGray'
import { HelpViewII } from '../../../ui/inputs/HelpViewII'
import { RowList } from '../../../ui/lists/RowList'
import { NxBaseTabPanel } from '../../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../../ui/panels/TabPlace'
import type { VipModule } from '../VipModule'
import { askToInvest } from './askToInvest'
import { OpenMonthInvestItemView } from './OpenMonthInvestItemView'
import type { openMonthInvestPanel } from './OpenYBInvestPanel.layout'
import { showPurse } from './showPurse'

/** An investment that pays back more than its price over a month. */
export class OpenMonthInvestPanel extends NxBaseTabPanel<VipModule, typeof openMonthInvestPanel> {
  private readonly rows = new RowList(
    this.getChildByName('ListView'),
    (award: OpenYBPlanTemplateInfo) => new OpenMonthInvestItemView(award),
  )
  private readonly request = new OneRequest()
  private readonly price = gameData.templates.openYBPlanTemplateList.monthInvestPrice

  constructor(place: TabPlace<VipModule>) {
    super(place, 'openMonthInvestPanel.ExportJson')
    const { eventTypes, openActivityInfo, selfPlayerInfo } = gameData
    const help = new HelpViewII(app.descriptionTable.getDescription('touzi002'), '活动说明')
    this.getChildByName('helpPos').addChild(help)
    this.getChildByName('priceLabel').setString(this.price)
    onPress(this.getChildByName('Button_3'), () => this.onInvest())
    this.onMoneyInfoUpdate()
    this.updateView()
    this.listen(openActivityInfo, eventTypes.openInfo_monthInvestInfoUpdate, this.onMonthInvestInfoUpdate)
    this.listen(selfPlayerInfo.moneyInfo, eventTypes.playerInfo_moneyUpdate, this.onMoneyInfoUpdate)
    this.plan.request()
  }

  private get plan() {
    return gameData.openActivityInfo.openMonthInvestInfo
  }

  private onMonthInvestInfoUpdate() {
    this.request.answered()
    this.updateView()
  }
  private onMoneyInfoUpdate() {
    showPurse(this.price, {
      ingots: this.getChildByName('Label_yb'),
      boundIngots: this.getChildByName('Label_byb'),
      priceLabel: this.getChildByName('priceLabel'),
    })
  }

  private updateView() {
    this.updateSelection()
    const isHeld = this.plan.hasInvested()
    setGray(this.getChildByName('Button_3'), isHeld)
    for (const name of ['priceIcon', 'priceLabel'] as const) this.getChildByName(name).setVisible(!isHeld)
  }
  /** Lists claimed repayments last. */
  private updateSelection() {
    const isClaimed = ({ id }: OpenYBPlanTemplateInfo) => this.plan.getAwardState(id) === 'claimed'
    const { monthInvestList } = gameData.templates.openYBPlanTemplateList
    this.rows.show(
      monthInvestList.toSorted((a, b) => Number(isClaimed(a)) - Number(isClaimed(b))),
      false,
    )
  }

  private onInvest() {
    const { plan, price } = this
    askToInvest({ price, isHeld: () => plan.hasInvested(), buy: () => this.request.send(() => plan.invest()) })
  }
}
