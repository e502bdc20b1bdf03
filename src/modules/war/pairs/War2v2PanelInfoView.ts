import { app, gameData } from '../../../core/app'
import { WarBasePanelInfoView } from '../WarBasePanelInfoView'

export class War2v2PanelInfoView extends WarBasePanelInfoView {
  constructor(private readonly onJoin: () => void) {
    super(true)
    this.initCell(gameData.warInfo.war2v2Info.getCopyTemplateInfo()?.missions[0]?.rewardItems ?? [])
  }
  protected override getTitleImgBgPath() {
    return 'war2v2Title.png'
  }
  protected override getTimeLabel() {
    return app.descriptionTable.getDescription('battle07')
  }
  protected override getDesLabel() {
    return app.descriptionTable.getDescription('battle08')
  }
  protected override btn2Click() {
    this.onJoin()
  }
}
