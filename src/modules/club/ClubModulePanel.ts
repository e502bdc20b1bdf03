import { gameData } from '../../core/app'
import { say } from '../../core/say'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import type { ModuleData } from '../../ui/panels/BaseModule'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import { ClubInfoGroupTabPanel } from './ClubInfoGroupTabPanel'
import type { ClubModule } from './ClubModule'
import type { ClubTab } from './ClubTab'
import { ClubActivityPanel } from './contest/ClubActivityPanel'
import { contestDots } from './contest/contestDots'
import { ClubGongfaPanel } from './gongfa/ClubGongfaPanel'
import { ClubWareHousePanel } from './warehouse/ClubWareHousePanel'

const tabs: readonly ClubTab[] = [
  {
    id: PANELTABTYPE.clubInfo,
    name: '信息',
    page: ClubInfoGroupTabPanel,
    dots: [POPUPTYPE.CLUB_HONGBAO, POPUPTYPE.CLUB_MEMBERAPPLY, POPUPTYPE.CLUB_LEVELUP],
  },
  { id: PANELTABTYPE.clubWareHouse, name: '仓库', page: ClubWareHousePanel, dots: [] },
  { id: PANELTABTYPE.clubGongfa, name: '功法', page: ClubGongfaPanel, dots: [POPUPTYPE.CLUB_GONGFA] },
  { id: PANELTABTYPE.clubActivity, name: '活动', page: ClubActivityPanel, dots: contestDots },
]

/** All but the first tab are for members alone. */
export class ClubModulePanel extends NxBaseMainPanel<ClubModule> {
  override getModulePanelID = () => PANELTABTYPE.clubModule
  override getTitleName = () => '帮 派'
  getTabPanelClassList = () => tabs.map(({ page }) => page)
  getTabPanelIds = () => tabs.map(({ id }) => id)
  getTabNames = () => tabs.map(({ name }) => name)
  override getPaoPaoEventList = () => tabs.map(({ dots }) => dots)

  constructor(module: ClubModule) {
    super(module)
    this.atEnd(forgetHongbaoView)
    this.listen(gameData.clubInfo, gameData.eventTypes.club_kickOut, this.checkClubExit)
  }
  /** Expelled, the player has no guild to look at. */
  private checkClubExit() {
    if (gameData.selfPlayerInfo.clubId <= 0) this.dispose()
  }

  override btnCheck(tabId: number) {
    if (!super.btnCheck(tabId)) return false
    if (tabId === PANELTABTYPE.clubInfo || gameData.selfPlayerInfo.clubId > 0) return true
    forgetHongbaoView()
    say('您当前未加入帮派')
    return false
  }

  /** Only a tab with the group that holds it; one alone leaves the choice to the window. */
  override selectTabs([tab, group]: ModuleData) {
    this.setIndexByTwoId(group, tab)
  }
}

const forgetHongbaoView = () => {
  gameData.clubInfo.isOpenHongbaoView = false
}
