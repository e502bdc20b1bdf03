import { app } from '../../../core/app'
import { CUP_CONTRIBUTION, CUPS } from '../../../data/club/clubRules'
import { COLORTYPE } from '../../../data/types/ColorType'
import type { ScenePanelController } from '../../ScenePanelController'
import { BaseFollowPanel } from '../BaseFollowPanel'
import type { copyClubQuestionFollowView } from './ClubQuestionFollowPanel.layout'

/** The panel at the guild's table. Explains what the wine is good for. */
export class ClubQuestionFollowPanel extends BaseFollowPanel<typeof copyClubQuestionFollowView> {
  constructor(controller: ScenePanelController) {
    super(controller, 'copyClubQuestionFollowView.ExportJson')
    const text = `    每人限饮美酒${COLORTYPE.greenText(CUPS)}杯，可增加${COLORTYPE.greenText(CUP_CONTRIBUTION)}帮贡，在场景内可持续获得大量经验，活动结束自动退出场景`
    this.getChildByName('labelNode').addChild(app.uiFactory.newRichLabel(210, text, COLORTYPE.brownWhite, 18))
  }
}
