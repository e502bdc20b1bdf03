import { app } from '../../../core/app'
import type { LocalIconController } from '../LocalIconController'
import { MenuIcon } from './MenuIcon'

const PANEL = 'WarJianGeSelectPanel'
/** Points from the icon's middle down to the panel. */
const GAP = 50

/** Lets the player choose a layer of the sword pavilion in a panel below the icon. */
export class CopyJianGeFlyIconView extends MenuIcon {
  constructor(owner: LocalIconController) {
    super(owner, { picture: 'sceneIconNew/ui_copyJianGe_send.png', act: () => this.toggle() })
  }

  private toggle() {
    if (app.panelManager.getPanelByType(PANEL)) return app.panelManager.hidePanel(PANEL)
    const panel = app.panelManager.showPanel(PANEL, undefined, { center: false })
    panel?.setPosition(this.x - panel.width / 2, this.y - GAP - panel.height)
  }

  override dispose() {
    app.panelManager.hidePanel(PANEL)
    super.dispose()
  }
}
