import { app } from '../../../core/app'
import { WarBasePanelInfoView } from '../WarBasePanelInfoView'

const TITLE_Y = 445

export class War2v2PanelInfoView extends WarBasePanelInfoView {
  constructor(private readonly onJoin: () => void) {
    super(true)
    // What the battle brings lies in the boxes: no awards are set for it, and its title has their place.
    for (const name of ['line0', 'txtTitle0'] as const) this.getChildByName(name).setVisible(false)
    this.getChildByName('titleImgBg').setPositionY(TITLE_Y)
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
