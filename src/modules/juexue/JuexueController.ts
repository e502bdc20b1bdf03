import type { ModuleData } from '../../ui/panels/BaseModule'
import { WindowController } from '../../ui/panels/WindowController'
import type { JuexueModule } from './JuexueModule'
import { JuexuePanel } from './JuexuePanel'

export class JuexueController extends WindowController<JuexueModule, JuexuePanel> {
  /** The manual that was selected last. It survives closing the window. */
  groupId: number | undefined

  protected newPanel = () => new JuexuePanel(this)

  /** Does nothing if the window is already open. */
  override showPanel(data?: ModuleData) {
    if (!this.panel) super.showPanel(data)
  }
}
