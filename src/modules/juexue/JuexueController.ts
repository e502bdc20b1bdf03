import type { ModuleData } from '../../ui/panels/BaseModule'
import { WindowController } from '../../ui/panels/WindowController'
import type { JuexueModule } from './JuexueModule'
import { JuexuePanel } from './JuexuePanel'

export class JuexueController extends WindowController<JuexueModule, JuexuePanel> {
  /** The manual that was chosen last, also in a window that has closed. */
  groupId: number | undefined

  protected newPanel = () => new JuexuePanel(this)

  /** One that is open stays as it is. */
  override showPanel(data?: ModuleData) {
    if (!this.panel) super.showPanel(data)
  }
}
