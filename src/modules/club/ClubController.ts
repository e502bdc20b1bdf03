import type { ClubHongbaoItemInfo } from '../../data/club/ClubHongbaoItemInfo'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { WindowController } from '../../ui/panels/WindowController'
import type { ClubModule } from './ClubModule'
import { ClubModulePanel } from './ClubModulePanel'
import { ClubNameModifyPanel } from './ClubNameModifyPanel'
import { ClubHongbaoItemPanel } from './hongbao/ClubHongbaoItemPanel'

export class ClubController extends WindowController<ClubModule, ClubModulePanel> {
  protected newPanel = () => new ClubModulePanel(this.module)
  protected override readonly popups = { [PANELTABTYPE.clubRename]: () => new ClubNameModifyPanel().show() }

  // Part of the agreed interface, not called yet

  showClubHongbaoItemPanel(packet: ClubHongbaoItemInfo) {
    new ClubHongbaoItemPanel(packet).show()
  }
}
