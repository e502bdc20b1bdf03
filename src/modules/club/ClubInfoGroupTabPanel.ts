import { gameData } from '../../core/app'
import { say } from '../../core/say'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import { NxBaseGroupTabPanel } from '../../ui/panels/NxBaseGroupTabPanel'
import { ClubInfoView } from './ClubInfoView'
import { ClubListView } from './ClubListView'
import { ClubMembersView } from './ClubMembersView'
import type { ClubModule } from './ClubModule'
import { ClubHongbaoView } from './hongbao/ClubHongbaoView'

/** The pages of the own guild and the list of all guilds. Players without a guild see only the list. */
export class ClubInfoGroupTabPanel extends NxBaseGroupTabPanel<ClubModule> {
  getTabPanelClassList = () => [ClubInfoView, ClubMembersView, ClubHongbaoView, ClubListView]
  getTabPanelIds = () => [
    PANELTABTYPE.clubInfoView,
    PANELTABTYPE.clubMembersView,
    PANELTABTYPE.clubHongBaoView,
    PANELTABTYPE.clubListView,
  ]
  getTabNames = () => ['基本信息', '在线成员', '帮派红包', '帮派列表']
  override getPaoPaoEventList = () => [
    [POPUPTYPE.CLUB_WELFARE, POPUPTYPE.CLUB_LEVELUP],
    [POPUPTYPE.CLUB_MEMBERAPPLY],
    [POPUPTYPE.CLUB_HONGBAO],
    [],
  ]
  /** Whether a page was selected before. The first one is selected automatically and is open to everybody. */
  private hasChosen = false

  override show() {
    const isNew = !this.tabs
    super.show()
    if (!isNew) return
    this.setIndexById(gameData.selfPlayerInfo.clubId > 0 ? PANELTABTYPE.clubInfoView : PANELTABTYPE.clubListView)
  }

  override btnCheck(tabId: number) {
    if (!super.btnCheck(tabId)) return false
    const { clubInfo, eventTypes, selfPlayerInfo } = gameData
    if (this.hasChosen && tabId !== PANELTABTYPE.clubListView && selfPlayerInfo.clubId <= 0) {
      say('请先加入一个帮派！')
      return false
    }
    this.hasChosen = true
    clubInfo.isOpenHongbaoView = tabId === PANELTABTYPE.clubHongBaoView
    if (clubInfo.isOpenHongbaoView) clubInfo.announce(eventTypes.club_hongSceneIconRedDot)
    return true
  }
}
