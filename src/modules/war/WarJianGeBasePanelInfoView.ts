import { app, gameData } from '../../core/app'
import { COPYTYPE } from '../../data/types/CopyType'
import { WarBasePanelInfoView } from './WarBasePanelInfoView'

export class WarJianGeBasePanelInfoView extends WarBasePanelInfoView {
  private curIndex = 0

  /** Selects the layer for the button to the ranking. */
  setCurIndex(layer: number) {
    this.curIndex = layer
  }
  protected override getBtn1Name() {
    return '排行榜'
  }
  protected override getTitleImgBgPath() {
    return 'war/jiangeTitle.png'
  }
  protected override getTimeLabel() {
    return app.descriptionTable.getDescription('cangjian01')
  }
  protected override getDesLabel() {
    return app.descriptionTable.getDescription('cangjian02')
  }
  protected override btn1Click() {
    gameData.warInfo.warJianGeInfo.showJianGeRankPanel(this.curIndex)
  }
  protected override btn2Click() {
    app.copyTester.enterCopy(COPYTYPE.WARJIANGE_ID, { show: true })
  }
}
