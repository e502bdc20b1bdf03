import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { getPointDistance } from '../../core/utils/points'
import type { MonsterTemplateInfo } from '../../data/tables/MonsterTemplateInfo'
import { MAPTYPE } from '../../data/types/MapType'
import type { Point } from '../../platform/engine/EngineNode'
import { askForFare } from '../../ui/dialogs/purchase'
import type { SceneModule } from '../SceneModule'

/** Shorter ways are walked. */
const MOST_ON_FOOT = 800
/** Others may stand where it comes to. */
const LANDING = 200

/** Puts the own role somewhere else at once, mostly for a fly shoe. */
export class FlyShoeController {
  constructor(private readonly module: SceneModule) {}

  private get selfRole() {
    return this.module.sceneInfo.roleList.selfRole
  }

  canFlyToMap(mapId: number) {
    const map = MAPTYPE.getMapTemplate(mapId)
    if (!map) return false
    const { currentMapId, selfPlayerInfo } = gameData
    if (selfPlayerInfo.level < map.minLevel) {
      say(`进入此地图需要${map.minLevel}级`)
      return false
    }
    return !MAPTYPE.isTianJiMap(currentMapId) || mapId === currentMapId || mapId === MAPTYPE.CITY_MAP_ID
  }
  /** Where that costs something, it asks the player first, who may prefer to stay. */
  flyToMap(mapId: number, onLeave = () => {}) {
    if (!this.selfRole || !this.canFlyToMap(mapId)) return
    const fly = () => {
      this.module.messageSender.sendFlyToMap(mapId)
      onLeave()
    }
    const { currentMapId, selfPlayerInfo } = gameData
    const fare = mapId === currentMapId ? 0 : MAPTYPE.getMapTemplate(mapId)?.getFare(selfPlayerInfo.vipLevel)
    if (fare) askForFare(fare, fly)
    else fly()
  }
  /** In place of everything before. */
  travel(mapId: number) {
    const { isFlying } = this.module.walkController
    gameData.roleOrders.begin()
    const goOn = () => {
      if (mapId !== gameData.currentMapId) this.flyToMap(mapId)
    }
    // The flight before this one comes first, during which the server hears of no other.
    this.flyToMap(mapId, () => {
      gameData.selfPlayerInfo.flyArrivalCallback = isFlying ? goOn : undefined
    })
  }

  /** Free of charge. */
  doFlyNoShoe(mapId: number, point: Readonly<Point>) {
    if (this.selfRole) this.module.messageSender.sendFlyToPointNoShoe(mapId, point)
  }
  /** The callback runs on arrival. */
  flyToPoint(mapId: number, point: Readonly<Point>, callback?: () => void) {
    this.module.roleController.ownRoleView?.refreshStateAction()
    const { selfPlayerInfo, currentMapId, roleOrders } = gameData
    const { selfRole } = this
    if (selfRole && mapId === currentMapId && getPointDistance(selfRole.scenePos, point) <= MOST_ON_FOOT) {
      say('距离较短，不要浪费小飞鞋哦')
      this.module.walkController.walkTo(mapId, point, { callback })
      return
    }
    const { isFlying } = this.module.walkController
    roleOrders.begin()
    const onArrival = roleOrders.later(callback)
    const flyAgain = roleOrders.later(() => this.flyToPoint(mapId, point, callback))
    app.selfDataMessageSender.sendUserFlyShoes(mapId, point.x, point.y)
    selfPlayerInfo.flyArrivalCallback = () => {
      const isThere = mapId === gameData.currentMapId
      const distance = this.selfRole ? getPointDistance(this.selfRole.scenePos, point) : 0
      // The flight before this one has come, during which the server hears of no other.
      if (isFlying && !(isThere && distance <= LANDING)) flyAgain()
      // The server may refuse; then the next arrival is another one.
      else if (isThere) onArrival?.()
    }
  }

  flyToNPC(templateId: number) {
    const npc = gameData.templates.npcTemplateList.getNpc(templateId)
    if (npc) this.flyToPoint(npc.mapId, npc.targetPos, () => this.module.walkController.talkTo(npc))
  }
  flyToCollectByTemplateId(templateId: number) {
    const template = gameData.templates.collectTemplateList.getCollectById(templateId)
    if (!this.selfRole || !template) return
    this.flyToPoint(template.mapId || gameData.currentMapId, template.pos, () => {
      const collect = this.module.sceneInfo.collectList.findNearestCollect({ templateId })
      if (collect) this.selfRole?.setCollectId(collect.getObjId())
    })
  }
  flyToAFK({ id, homeMapId, targetPos }: MonsterTemplateInfo) {
    if (this.selfRole) this.flyToPoint(homeMapId, targetPos, () => this.module.attackController.startHunt(id))
  }
}
