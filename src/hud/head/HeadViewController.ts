import { app, gameData } from '../../core/app'
import { Ties } from '../../core/Ties'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { COPYTYPE } from '../../data/types/CopyType'
import type { SceneInfo } from '../../scene/infos/SceneInfo'
import { SceneMonsterInfo } from '../../scene/infos/SceneMonsterInfo'
import { ScenePlayerInfo } from '../../scene/infos/ScenePlayerInfo'
import { NxNode } from '../../ui/display/NxNode'
import type { ScenePanelController } from '../ScenePanelController'
import { MonsterHeadView } from './MonsterHeadView'
import { PlayerHeadView } from './PlayerHeadView'
import { SelfHeadView } from './SelfHeadView'

/** The bars at the top for the own role and the selected opponent. */
export class HeadViewController {
  readonly selfHeadView = new SelfHeadView()
  private readonly playerHeadView = new PlayerHeadView()
  private readonly monsterHeadView = new MonsterHeadView()
  /** Contains the bars of opponents. */
  private readonly opponents = app.layerManager.hudIconContainer.addChild(new NxNode(), 2)
  private readonly sceneInfo: SceneInfo
  private readonly ties = new Ties(this)

  constructor(private readonly controller: ScenePanelController) {
    const { sceneInfo } = controller
    this.sceneInfo = sceneInfo
    const { layerManager, eventBus } = app
    const { screenWidth, screenHeight, selfPlayerInfo, eventTypes } = gameData
    layerManager.mainmenuUnhideContainer.addChild(this.selfHeadView, 1)
    this.opponents.addChild(this.playerHeadView)
    this.opponents.addChild(this.monsterHeadView)
    this.selfHeadView.setPosition(6, screenHeight - 106)
    this.playerHeadView.setPosition(460, screenHeight - 78)
    this.monsterHeadView.setPosition(screenWidth / 2 - 173, screenHeight - 100)
    this.onSelfRoleAdded()
    this.ties.listen(sceneInfo.roleList, eventTypes.sceneInfo_roleListAdd, this.onSelfRoleAdded)
    this.ties.listen(sceneInfo, eventTypes.sceneInfo_targetSelected, this.onSelectedTargetChange)
    this.ties.listen(selfPlayerInfo, eventTypes.club_nameModify, this.clubNameModify)
    this.ties.listen(eventBus, eventTypes.common_resetGame, this.onReset)
    this.ties.listen(eventBus, eventTypes.mainmenu_rowsFold, this.hideForIcons)
  }

  private onSelfRoleAdded() {
    this.selfHeadView.setViewData(this.sceneInfo.roleList.selfRole)
  }
  /** The next role arrives with its first map. */
  private onReset() {
    this.selfHeadView.setViewData(undefined)
  }

  /** Shows the bar of a selected boss or player, unless the dungeon forbids it. */
  private onSelectedTargetChange() {
    const { selectedTarget: target } = this.sceneInfo
    const { copyId } = gameData.copyInfo
    const isMonster = target instanceof SceneMonsterInfo && target.getObjType() === COMMONSTATICTYPE.soType_monster
    const boss = isMonster && target.isBoss() && COPYTYPE.isCantBossHeadView(copyId) ? target : undefined
    const player = target instanceof ScenePlayerInfo && COPYTYPE.isCantPlayerHeadView(copyId) ? target : undefined
    this.monsterHeadView.setViewData(boss)
    this.playerHeadView.setViewData(player)
  }

  /** Hides the bars of opponents while icons are unfolded over them. */
  private hideForIcons() {
    this.opponents.setVisible(!this.controller.mainMenu2.localIconController.folds.isTopOpen)
  }

  /** The own role shows the name of its guild too, so it has to update. */
  private clubNameModify() {
    const { selfRole } = this.sceneInfo.roleList
    selfRole?.roleInfo.announce(gameData.eventTypes.playerInfo_clubUpdate)
  }

  dispose() {
    this.ties.cut()
    this.selfHeadView.dispose()
    this.opponents.dispose()
  }
}
