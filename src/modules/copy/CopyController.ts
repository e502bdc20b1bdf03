import { PANELTABTYPE } from '../../data/types/PanelTabType'
import type { ModuleData } from '../../ui/panels/BaseModule'
import type { BasePanel } from '../../ui/panels/BasePanel'
import { WindowController } from '../../ui/panels/WindowController'
import type { CopyModule } from './CopyModule'
import { CopyModulePanel } from './CopyModulePanel'
import { CopyBuyNumPanel } from './entries/CopyBuyNumPanel'
import { CopyBuyTicketPanel } from './entries/CopyBuyTicketPanel'
import { CopySweepPanel } from './sweep/CopySweepPanel'

export class CopyController extends WindowController<CopyModule, CopyModulePanel> {
  protected newPanel = () => new CopyModulePanel(this.module)
  private readonly opened = new Map<string, BasePanel>()

  /** A tab with its group, or what is missing for a dungeon: its popup opens over the tab of that dungeon. */
  override showPanel(data: ModuleData | null) {
    const [request, copyId = 0, ticketId = 0] = data ?? []
    const isMissing = request === PANELTABTYPE.copyBuyNum || request === PANELTABTYPE.copyBuyTicket
    super.showPanel(isMissing ? tabsOf(copyId) : data)
    if (request === PANELTABTYPE.copyBuyNum) this.showBuyNumPanel(copyId)
    if (request === PANELTABTYPE.copyBuyTicket) this.showBuyTicketPanel(copyId, ticketId)
  }

  showBuyNumPanel(copyId: number) {
    this.showOnce('entries', () => new CopyBuyNumPanel(copyId))
  }
  showBuyTicketPanel(copyId: number, ticketId: number) {
    this.showOnce('ticket', () => new CopyBuyTicketPanel(copyId, ticketId))
  }
  showBuyCopySweepPanel(copyId: number, title?: string) {
    this.showOnce('sweep', () => new CopySweepPanel(copyId, title))
  }

  /** One of a kind at a time: the first stays, with the dungeon that it is about. */
  private showOnce(kind: string, make: () => BasePanel) {
    const open = this.opened.get(kind)
    const panel = open && !open.released ? open : make()
    this.opened.set(kind, panel)
    panel.show()
  }
}

const tabsOf = (copyId: number): ModuleData => [
  PANELTABTYPE.getCopyPanelTypeByCopyID(copyId) ?? 0,
  PANELTABTYPE.getCopyPanelGroupByCopyID(copyId),
]
