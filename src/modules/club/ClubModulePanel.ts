import { gameData } from '../../core/app'
import { say } from '../../core/say'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import type { ModuleData } from '../../ui/panels/BaseModule'
import { NxBaseMainPanel } from '../../ui/panels/NxBaseMainPanel'
import { ClubInfoGroupTabPanel } from './ClubInfoGroupTabPanel'
import type { ClubModule } from './ClubModule'
import { ClubActivityPanel } from './contest/ClubActivityPanel'
import { contestDots } from './contest/contestDots'
import { ClubGongfaPanel } from './gongfa/ClubGongfaPanel'
import { ClubWareHousePanel } from './warehouse/ClubWareHousePanel'

/** The guild window. All tabs but the first are for members only. */
export class ClubModulePanel extends NxBaseMainPanel<ClubModule> {
  override getModulePanelID = () => PANELTABTYPE.clubModule
  override getTitleName = () => '帮派'
  getTabPanelClassList = () => [ClubInfoGroupTabPanel, ClubWareHousePanel, ClubGongfaPanel, ClubActivityPanel]
  getTabPanelIds = () => [
    PANELTABTYPE.clubInfo,
    PANELTABTYPE.clubWareHouse,
    PANELTABTYPE.clubGongfa,
    PANELTABTYPE.clubActivity,
  ]
  getTabNames = () => ['信息', '仓库', '功法', '活动']
  override getPaoPaoEventList = () => [
    [POPUPTYPE.CLUB_HONGBAO, POPUPTYPE.CLUB_MEMBERAPPLY, POPUPTYPE.CLUB_LEVELUP],
    [],
    [POPUPTYPE.CLUB_GONGFA],
    contestDots,
  ]

  constructor(module: ClubModule) {
    super(module)
    this.atEnd(forgetHongbaoView)
    this.listen(gameData.clubInfo, gameData.eventTypes.club_kickOut, this.checkClubExit)
  }
  /** Closes the window when the player is expelled. */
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

  /** Opens a tab only if its group is given, too. */
  override selectTabs([tab, group]: ModuleData) {
    this.setIndexByTwoId(group, tab)
  }
}

const forgetHongbaoView = () => {
  gameData.clubInfo.isOpenHongbaoView = false
}
