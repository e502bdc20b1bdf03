import { gameData } from '../../core/app'
import { say } from '../../core/say'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import { NxBaseGroupTabPanel } from '../../ui/panels/NxBaseGroupTabPanel'
import { ClubInfoView } from './ClubInfoView'
import { ClubListView } from './ClubListView'
import { ClubMembersView } from './ClubMembersView'
import type { ClubModule } from './ClubModule'
import type { ClubTab } from './ClubTab'
import { ClubHongbaoView } from './hongbao/ClubHongbaoView'

const tabs: readonly ClubTab[] = [
  {
    id: PANELTABTYPE.clubInfoView,
    name: '基本信息',
    page: ClubInfoView,
    dots: [POPUPTYPE.CLUB_WELFARE, POPUPTYPE.CLUB_LEVELUP],
  },
  { id: PANELTABTYPE.clubMembersView, name: '在线成员', page: ClubMembersView, dots: [POPUPTYPE.CLUB_MEMBERAPPLY] },
  { id: PANELTABTYPE.clubHongBaoView, name: '帮派红包', page: ClubHongbaoView, dots: [POPUPTYPE.CLUB_HONGBAO] },
  { id: PANELTABTYPE.clubListView, name: '帮派列表', page: ClubListView, dots: [] },
]

/** The own guild and all others. Who has none sees the list of guilds alone. */
export class ClubInfoGroupTabPanel extends NxBaseGroupTabPanel<ClubModule> {
  getTabPanelClassList = () => tabs.map(({ page }) => page)
  getTabPanelIds = () => tabs.map(({ id }) => id)
  getTabNames = () => tabs.map(({ name }) => name)
  override getPaoPaoEventList = () => tabs.map(({ dots }) => dots)
  /** The first page shows to everybody. */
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
