import type { BasePanel } from '../../ui/panels/BasePanel'
import { SpiritSordHuanhuaPanel } from './SpiritSordHuanhuaPanel'
import { SpiritSordInfoPanel } from './SpiritSordInfoPanel'

const panels = { develop: SpiritSordInfoPanel, huanhua: SpiritSordHuanhuaPanel } as const

/** Opens the popups of the spirit sword, each at most once at a time. Part of the agreed interface, not called yet. */
export class SpiritSordController {
  private readonly open = new Map<string, BasePanel>()

  showSpiritSordPanel(tab: keyof typeof panels) {
    const known = this.open.get(tab)
    const panel: BasePanel = known && !known.released ? known : new panels[tab]()
    this.open.set(tab, panel)
    panel.show()
  }
}
