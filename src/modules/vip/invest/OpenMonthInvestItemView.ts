import { gameData } from '../../../core/app'
import type { OpenYBPlanTemplateInfo } from '../../../data/tables/OpenYBPlanTemplateInfo'
import { InvestItemView } from './InvestItemView'

/** The repayment on one of thirty days. */
export class OpenMonthInvestItemView extends InvestItemView {
  constructor(award: OpenYBPlanTemplateInfo) {
    const { openMonthInvestInfo } = gameData.openActivityInfo
    super(award, openMonthInvestInfo.getAwardState(award.id), () => openMonthInvestInfo.getAward(award.id))
    this.getChildByName('Label_money1').setString(award.getMonthAward())
  }
}
