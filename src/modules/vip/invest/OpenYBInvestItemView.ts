import { gameData } from '../../../core/app'
import type { OpenYBPlanTemplateInfo } from '../../../data/tables/OpenYBPlanTemplateInfo'
import { InvestItemView } from './InvestItemView'

const FIRST_AWARD = 1

/** The repayment at a level of the player. Owners of a smaller plan see how much more this one pays. */
export class OpenYBInvestItemView extends InvestItemView {
  constructor(planLevel: number, award: OpenYBPlanTemplateInfo) {
    const { openYBInvestInfo } = gameData.openActivityInfo
    const state = openYBInvestInfo.getAwardState(planLevel, award)
    super(award, state, () => openYBInvestInfo.getAward(award.id))

    const held = openYBInvestInfo.getLevel()
    const isPreview = 0 < held && held < planLevel
    this.getChildByName('Label_money1').setString(award.getAwardMoney(isPreview ? held : planLevel))
    this.getChildByName('Label_money2').setString(award.getAwardMoney(planLevel))
    for (const name of ['Image_to', 'Image_money2', 'Label_money2'] as const) {
      this.getChildByName(name).setVisible(isPreview)
    }
    const isPaidBack = openYBInvestInfo.calcHasGotAward(planLevel) >= planLevel
    if (award.id === FIRST_AWARD && state === 'claimed' && isPaidBack) {
      this.getChildByName('Label_got').setString('已回收投资本金')
    }
  }
}
