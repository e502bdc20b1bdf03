import { app } from '../../core/app'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { WindowController } from '../../ui/panels/WindowController'
import type { RoleModule } from './RoleModule'
import { RoleModulePanel } from './RoleModulePanel'

export class RoleController extends WindowController<RoleModule, RoleModulePanel> {
  protected newPanel = () => new RoleModulePanel(this.module)
  protected override readonly popups = {
    [PANELTABTYPE.rename]: () => app.panelManager.showPanel('RenameView'),
    [PANELTABTYPE.roleTouXian]: () => app.panelManager.showPanel('TouXianPanel'),
  }
}
