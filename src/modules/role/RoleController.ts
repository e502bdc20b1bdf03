import { app } from '../../core/app'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import type { ModuleData } from '../../ui/panels/BaseModule'
import { WindowController } from '../../ui/panels/WindowController'
import type { RoleModule } from './RoleModule'
import { RoleModulePanel } from './RoleModulePanel'

/** What opens over the window, by the id that asks for it. */
const popups: Readonly<Record<number, string>> = {
  [PANELTABTYPE.rename]: 'RenameView',
  [PANELTABTYPE.roleTouXian]: 'TouXianPanel',
}

export class RoleController extends WindowController<RoleModule, RoleModulePanel> {
  protected newPanel = () => new RoleModulePanel(this.module)

  override showPanel(data: ModuleData | null) {
    const popup = popups[data?.[0] ?? 0]
    super.showPanel(popup ? null : data)
    if (popup) app.panelManager.showPanel(popup)
  }
}
