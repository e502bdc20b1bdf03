import { WindowController } from '../../ui/panels/WindowController'
import type { ChongBangModule } from './ChongBangModule'
import { ChongBangModulePanel } from './ChongBangModulePanel'
import { OpenChongBangRankPanel } from './OpenChongBangRankPanel'
import type { Race } from './races'

export class ChongBangController extends WindowController<ChongBangModule, ChongBangModulePanel> {
  protected newPanel = () => new ChongBangModulePanel(this.module)

  /** Whoever opens it once more sees what matters now, whatever it was opened with. */
  override showPanel() {
    const open = this.panel
    super.showPanel()
    open?.showDefaultActivity()
  }

  /** Who leads a race; `type` is that of its activities. */
  showOpenChongBangRankPanel(type: number, race: Race) {
    this.showOnce('ranking', () => new OpenChongBangRankPanel(type, race))
  }
}
