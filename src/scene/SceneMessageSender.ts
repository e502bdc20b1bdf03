import { app, gameData } from '../core/app'
import { reportOnce } from '../core/log'
import { OneRequest } from '../core/OneRequest'
import type { ArenaOpponentAnswer } from '../net/arena/arenaMessages'
import { AssistSkillRequest, AttackRequest, PetAttackRequest, ReliveRequest } from '../net/scene/fightMessages'
import {
  EnterMapAnswer,
  EnterMapRequest,
  FlyToMapRequest,
  FlyToPointRequest,
  MapLoadedRequest,
} from '../net/scene/mapMessages'
import { ClientMonsterDieRequest, MonsterRequest } from '../net/scene/monsterMessages'
import { PkModeRequest } from '../net/scene/roleMessages'
import { CollectCompleteRequest, CollectRequest, PickUpRequest } from '../net/scene/thingMessages'
import {
  JumpPointRequest,
  MovePathRequest,
  MovePositionRequest,
  PositionFixRequest,
  RideRequest,
  RushRequest,
} from '../net/scene/walkMessages'
import type { Point } from '../platform/engine/EngineNode'
import { handleFightAnswers } from './fightAnswers'
import { handleMonsterAnswers } from './monsterAnswers'
import { addArenaOpponent, handleRoleAnswers } from './roleAnswers'
import type { SceneModule } from './SceneModule'
import { handleThingAnswers } from './thingAnswers'
import { handleWalkAnswers } from './walkAnswers'

/** Exchanges the messages of the map with the server. */
export class SceneMessageSender {
  /** The request to enter a map, also through a gate. */
  readonly entering = new OneRequest()
  /** The request to revive. The answer to a second one would put the role back where it was then. */
  readonly reviving = new OneRequest()
  private readonly lastMove = { x: -1, y: -1 }

  constructor(readonly sceneModule: SceneModule) {
    app.messageManager.handle(EnterMapAnswer, ({ mapId }) => this.enterMap(mapId))
    handleRoleAnswers(sceneModule)
    handleMonsterAnswers(sceneModule)
    handleThingAnswers(sceneModule)
    handleWalkAnswers(sceneModule)
    handleFightAnswers(sceneModule)
  }

  // Maps

  /**
   * Enters a map through a gate. −1 = the map on which the server has the own role. Ignored while another request is
   * pending.
   */
  requestEnterMap(gateId: number) {
    this.entering.send(() => app.messageManager.request(EnterMapRequest, { gateId }))
  }
  /** Called when the own role has entered another map, or the same one again. Ignores unknown maps. */
  private enterMap(mapId: number) {
    const map = gameData.templates.mapTemplateList.getMapTemplate(mapId)
    if (!map) {
      this.entering.answered()
      reportOnce('Map', `${mapId} is in no table`)
      return
    }
    gameData.previousMapId = gameData.currentMapId
    gameData.previousMapResName = gameData.currentMapResName
    gameData.previousMapDataName = gameData.currentMapDataName
    gameData.currentMapId = mapId
    gameData.currentMapResName = map.tileFolder
    gameData.currentMapDataName = map.gridFile
    this.sceneModule.clearForMapChange()
    this.entering.answered()
    app.eventBus.announce(gameData.eventTypes.enterMapServerComplate)
  }
  /** Call this when the ground is loaded. The server then sends the objects of the map. */
  sendMapLoaded() {
    app.messageManager.request(MapLoadedRequest, {})
  }
  sendFlyToMap(mapId: number) {
    app.messageManager.request(FlyToMapRequest, { mapId })
  }
  sendFlyToPointNoShoe(mapId: number, { x, y }: Readonly<Point>) {
    app.messageManager.request(FlyToPointRequest, { mapId, x, y })
  }

  // Walking

  /** Sends the path of the own role, beginning with its position. Only that point = it has stopped. */
  sendMovePath(points: readonly Readonly<Point>[]) {
    app.messageManager.request(MovePathRequest, { roleId: gameData.selfPlayerInfo.roleId, points: [...points] })
  }
  /** Sends the own role's position on its path. */
  sendMovePos(x: number, y: number, step: number) {
    const { lastMove } = this
    if (x === lastMove.x && y === lastMove.y) return
    lastMove.x = x
    lastMove.y = y
    app.messageManager.request(MovePositionRequest, { x: Math.ceil(x), y: Math.ceil(y), step })
  }
  sendPositionFix(x: number, y: number) {
    app.messageManager.request(PositionFixRequest, { x, y })
  }
  sendRide(isRiding: boolean) {
    app.messageManager.request(RideRequest, { isRiding })
  }
  sendJump(jumpPointId: number, jumpKind: number) {
    app.messageManager.request(JumpPointRequest, { jumpPointId, jumpKind })
  }
  sendRush(x: number, y: number) {
    app.messageManager.request(RushRequest, { x, y })
  }

  // Fighting

  sendAttack(targetId: number, targetType: number, skillId: number, x: number, y: number) {
    app.messageManager.request(AttackRequest, { targetId, targetType, skillId, x, y })
  }
  sendPetAttack(targetId: number, targetType: number, skillId: number, x: number, y: number) {
    app.messageManager.request(PetAttackRequest, { targetId, targetType, skillId, x, y })
  }
  sendAssistSkillChange() {
    app.messageManager.request(AssistSkillRequest, {})
  }
  sendRelive(kind: number) {
    this.reviving.send(() => app.messageManager.request(ReliveRequest, { kind }))
  }
  pkModeStateSend(mode: number) {
    app.messageManager.request(PkModeRequest, { mode })
  }
  /** Call this when a monster has died that only exists on this client. */
  sendNewMonsterDie() {
    app.messageManager.request(ClientMonsterDieRequest, {})
  }
  /** Requests a monster that moves but is unknown. */
  requestMonster(monsterId: number) {
    app.messageManager.request(MonsterRequest, { monsterId })
  }

  // Drops and collectable objects

  sendPickUp(dropId: number) {
    app.messageManager.request(PickUpRequest, { dropId })
  }
  /** 0 and 0 = stop collecting. */
  sendCollect(collectId: number, templateId: number) {
    app.messageManager.request(CollectRequest, { collectId, templateId })
  }
  sendCollectComplete() {
    app.messageManager.request(CollectCompleteRequest, {})
  }

  /** Adds the opponent of an arena fight to the map. */
  addArenaOpponent(opponent: ArenaOpponentAnswer) {
    addArenaOpponent(this.sceneModule, opponent)
  }
}
