import type { BasePanel } from '../../ui/panels/BasePanel'
import { SpiritSordHuanhuaPanel } from './SpiritSordHuanhuaPanel'
import { SpiritSordInfoPanel } from './SpiritSordInfoPanel'
import { SpiritSordNeidanPanel } from './SpiritSordNeidanPanel'

const panels = {
  develop: (controller: SpiritSordController) => new SpiritSordInfoPanel(controller),
  huanhua: () => new SpiritSordHuanhuaPanel(),
} as const

/** Opens the popups of the spirit sword, one of each at a time. */
export class SpiritSordController {
  private readonly open = new Map<string, BasePanel>()

  showSpiritSordPanel(tab: keyof typeof panels) {
    const known = this.open.get(tab)
    const panel: BasePanel = known && !known.released ? known : panels[tab](this)
    this.open.set(tab, panel)
    panel.show()
  }
  showNeidanPanel() {
    new SpiritSordNeidanPanel().show()
  }
}
