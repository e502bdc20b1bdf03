import { app } from '../../core/app'
import { COPYTYPE } from '../../data/types/CopyType'
import { WarBasePanelInfoView } from './WarBasePanelInfoView'
import type { WarController } from './WarController'

export class WarSportBasePanelInfoView extends WarBasePanelInfoView {
  constructor(private readonly controller: WarController) {
    super()
  }
  protected override getBtn1Name() {
    return '排行奖励'
  }
  protected override getBtn2Name() {
    return '参加活动'
  }
  protected override getTitleImgBgPath() {
    return 'war/sportTitle.png'
  }
  protected override getTimeLabel() {
    return app.descriptionTable.getDescription('wulin01')
  }
  protected override getDesLabel() {
    return app.descriptionTable.getDescription('wulin02')
  }
  protected override btn1Click() {
    this.controller.showWarSportsRankAwardPanel()
  }
  protected override btn2Click() {
    app.copyTester.enterCopy(COPYTYPE.WARSPORTS_ID, { show: true })
  }
}
