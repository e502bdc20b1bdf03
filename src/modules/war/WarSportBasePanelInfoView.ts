import { app } from '../../core/app'
import { COPYTYPE } from '../../data/types/CopyType'
import { WarBasePanelInfoView } from './WarBasePanelInfoView'
import type { WarController } from './WarController'

export class WarSportBasePanelInfoView extends WarBasePanelInfoView {
  constructor(private readonly controller: WarController) {
    super()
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
