import { app, gameData } from '../core/app'
import type { ArenaOpponentAnswer } from '../net/arena/arenaMessages'
import { AssistSkillRequest, AttackRequest, PetAttackRequest, ReliveRequest } from '../net/scene/fightMessages'
import { EnterMapRequest, FlyToMapRequest, FlyToPointRequest, MapLoadedRequest } from '../net/scene/mapMessages'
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
import type { SceneModule } from './SceneModule'

/** What the map and the server say to each other. */
export class SceneMessageSender {
  /** The server has not answered yet where the own role comes to. */
  private enterMapPending = false
  private readonly lastMove = { x: -1, y: -1 }

  constructor(readonly sceneModule: SceneModule) {}

  // Maps

  /** Through a gate; −1 is where the server has the own role. One at a time. */
  requestEnterMap(gateId: number) {
    if (this.enterMapPending) return
    this.enterMapPending = true
    app.messageManager.request(EnterMapRequest, { gateId })
  }
  /** The ground is there; the server may say what stands on it. */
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

  /** The way that the own role begins, from where it stands; only that point, when it stops. */
  sendMovePath(points: readonly Readonly<Point>[]) {
    app.messageManager.request(MovePathRequest, { roleId: gameData.selfPlayerInfo.roleId, points: [...points] })
  }
  /** How far it has come. */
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
    app.messageManager.request(ReliveRequest, { kind })
  }
  pkModeStateSend(mode: number) {
    app.messageManager.request(PkModeRequest, { mode })
  }
  /** In a place where a new player's monster is only played to it. */
  sendNewMonsterDie() {
    app.messageManager.request(ClientMonsterDieRequest, {})
  }
  /** Who it is that moves. */
  requestMonster(monsterId: number) {
    app.messageManager.request(MonsterRequest, { monsterId })
  }

  // Things

  sendPickUp(dropId: number) {
    app.messageManager.request(PickUpRequest, { dropId })
  }
  /** 0 and 0 end it. */
  sendCollect(collectId: number, templateId: number) {
    app.messageManager.request(CollectRequest, { collectId, templateId })
  }
  sendCollectComplete() {
    app.messageManager.request(CollectCompleteRequest, {})
  }

  /** Puts the opponent of an arena fight on the map. */
  addArenaOpponent(_opponent: ArenaOpponentAnswer) {}

  teardown() {}
}
