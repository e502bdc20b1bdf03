import { gameData } from '../../core/app'
import type { ClubHongbaoItemInfo } from '../../data/club/ClubHongbaoItemInfo'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { NumSettingPanel } from '../../ui/dialogs/NumSettingPanel'
import type { ModuleData } from '../../ui/panels/BaseModule'
import { WindowController } from '../../ui/panels/WindowController'
import { ClubApplyListPanel } from './ClubApplyListPanel'
import { ClubCreationView } from './ClubCreationView'
import type { ClubModule } from './ClubModule'
import { ClubModulePanel } from './ClubModulePanel'
import { ClubNameModifyPanel } from './ClubNameModifyPanel'
import { ClubNoticeModifyPanel } from './ClubNoticeModifyPanel'
import { ClubHongbaoItemPanel } from './hongbao/ClubHongbaoItemPanel'

export class ClubController extends WindowController<ClubModule, ClubModulePanel> {
  private creationView: ClubCreationView | undefined
  protected newPanel = () => new ClubModulePanel(this.module)

  /** A card with a new name opens a popup over the window. */
  override showPanel(data: ModuleData | null) {
    const isRename = data?.[0] === PANELTABTYPE.clubRename
    super.showPanel(isRename ? data.slice(1) : data)
    if (isRename) this.showClubNameModifyPanel()
  }

  /** There is one at a time. */
  showClubCreationView() {
    if (!this.creationView || this.creationView.released) this.creationView = new ClubCreationView()
    this.creationView.show()
  }
  showClubNameModifyPanel() {
    new ClubNameModifyPanel().show()
  }
  showClubNoticeModifyPanel() {
    new ClubNoticeModifyPanel().show()
  }
  showClubApplyListPanel() {
    new ClubApplyListPanel().show()
  }
  showClubHongbaoItemPanel(packet: ClubHongbaoItemInfo) {
    new ClubHongbaoItemPanel(packet).show()
  }
  showNumSettingPanel() {
    const { applyMinLevel, minFight } = gameData.clubInfo
    new NumSettingPanel(applyMinLevel, minFight).show()
  }
}
