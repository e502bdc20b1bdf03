import { gameData } from '../../core/app'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import type { ModuleData } from '../../ui/panels/BaseModule'
import { WindowController } from '../../ui/panels/WindowController'
import type { CopyModule } from './CopyModule'
import { CopyModulePanel } from './CopyModulePanel'
import { CopyBuyNumPanel } from './entries/CopyBuyNumPanel'
import { CopyBuyTicketPanel } from './entries/CopyBuyTicketPanel'
import { CopySweepPanel } from './sweep/CopySweepPanel'

export class CopyController extends WindowController<CopyModule, CopyModulePanel> {
  protected newPanel = () => new CopyModulePanel(this.module)

  /**
   * Takes a tab and its group, or a request to buy entries or tickets for a dungeon. In that case, the popup opens over
   * the dungeon's tab.
   */
  override showPanel(data?: ModuleData) {
    const [request, copyId = 0, ticketId = 0] = data ?? []
    const isMissing = request === PANELTABTYPE.copyBuyNum || request === PANELTABTYPE.copyBuyTicket
    super.showPanel(isMissing ? tabsOf(copyId) : data)
    if (request === PANELTABTYPE.copyBuyNum) this.showBuyNumPanel(copyId)
    if (request === PANELTABTYPE.copyBuyTicket) this.showBuyTicketPanel(copyId, ticketId)
  }

  /** Does nothing while a purchase is not answered yet. */
  showBuyNumPanel(copyId: number) {
    if (gameData.vipInfo.entryRequest.isPending) return
    this.showOnce('entries', () => new CopyBuyNumPanel(copyId))
  }
  showBuyTicketPanel(copyId: number, ticketId: number) {
    this.showOnce('ticket', () => new CopyBuyTicketPanel(copyId, ticketId))
  }
  showBuyCopySweepPanel(copyId: number, title?: string) {
    this.showOnce('sweep', () => new CopySweepPanel(copyId, title))
  }
}

const tabsOf = (copyId: number): ModuleData => [
  PANELTABTYPE.getCopyPanelTypeByCopyID(copyId) ?? 0,
  PANELTABTYPE.getCopyPanelGroupByCopyID(copyId),
]
