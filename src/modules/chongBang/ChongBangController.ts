import { WindowController } from '../../ui/panels/WindowController'
import type { ChongBangModule } from './ChongBangModule'
import { ChongBangModulePanel } from './ChongBangModulePanel'
import { OpenChongBangRankPanel } from './OpenChongBangRankPanel'
import type { Race } from './races'

export class ChongBangController extends WindowController<ChongBangModule, ChongBangModulePanel> {
  protected newPanel = () => new ChongBangModulePanel(this.module)

  /** Opening the window again switches to the race that matters most now. */
  override showPanel() {
    const open = this.panel
    super.showPanel()
    open?.showDefaultActivity()
  }

  /** Opens the ranking of a race. `type` is the type of its activities. */
  showOpenChongBangRankPanel(type: number, race: Race) {
    this.showOnce('ranking', () => new OpenChongBangRankPanel(type, race))
  }
}
