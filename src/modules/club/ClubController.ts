import type { ClubHongbaoItemInfo } from '../../data/club/ClubHongbaoItemInfo'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import type { ModuleData } from '../../ui/panels/BaseModule'
import { WindowController } from '../../ui/panels/WindowController'
import type { ClubModule } from './ClubModule'
import { ClubModulePanel } from './ClubModulePanel'
import { ClubNameModifyPanel } from './ClubNameModifyPanel'
import { ClubHongbaoItemPanel } from './hongbao/ClubHongbaoItemPanel'

export class ClubController extends WindowController<ClubModule, ClubModulePanel> {
  protected newPanel = () => new ClubModulePanel(this.module)

  /** A card with a new name opens a popup over the window. */
  override showPanel(data: ModuleData | null) {
    const isRename = data?.[0] === PANELTABTYPE.clubRename
    super.showPanel(isRename ? data.slice(1) : data)
    if (isRename) new ClubNameModifyPanel().show()
  }

  showClubHongbaoItemPanel(packet: ClubHongbaoItemInfo) {
    new ClubHongbaoItemPanel(packet).show()
  }
}
