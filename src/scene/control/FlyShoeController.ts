import { app, gameData } from '../../core/app'
import { say, sayText } from '../../core/say'
import { getPointDistance } from '../../core/utils/points'
import type { MonsterTemplateInfo } from '../../data/tables/MonsterTemplateInfo'
import { MAPTYPE } from '../../data/types/MapType'
import type { Point } from '../../platform/engine/EngineNode'
import { askForFare } from '../../ui/dialogs/purchase'
import type { SceneModule } from '../SceneModule'
import { MAX_WALK } from './ActionPathController'

/** Teleports the own role, usually with a flying shoe. */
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
    if (selfPlayerInfo.vipLevel < map.needVipLvl) {
      sayText('boss.text8', map.needVipLvl)
      return false
    }
    const isFree = !MAPTYPE.isTianJiMap(currentMapId) || mapId === currentMapId || mapId === MAPTYPE.CITY_MAP_ID
    if (!isFree) say('请先离开副本')
    return isFree
  }
  /** Asks the player first if the flight has a price. */
  flyToMap(mapId: number, fly = () => this.module.messageSender.sendFlyToMap(mapId)) {
    if (!this.selfRole || !this.canFlyToMap(mapId)) return
    const { currentMapId, selfPlayerInfo } = gameData
    const fare = mapId === currentMapId ? 0 : MAPTYPE.getMapTemplate(mapId)?.getFare(selfPlayerInfo.vipLevel)
    if (fare) askForFare(fare, fly)
    else fly()
  }
  /** Flies to the map, and replaces the current action path. */
  travel(mapId: number) {
    const fly = () => this.module.messageSender.sendFlyToMap(mapId)
    this.flyToMap(mapId, () => this.module.actionPathController.begin({ mapId, fly }))
  }

  /** Flies without using up a shoe. */
  doFlyNoShoe(mapId: number, point: Readonly<Point>) {
    if (this.selfRole) this.module.messageSender.sendFlyToPointNoShoe(mapId, point)
  }
  /** `callback` is called on arrival. */
  flyToPoint(mapId: number, target: Readonly<Point>, callback?: () => void) {
    const { selfRole, module } = this
    module.roleController.ownRoleView?.refreshStateAction()
    if (selfRole && mapId === gameData.currentMapId && getPointDistance(selfRole.scenePos, target) <= MAX_WALK) {
      say('距离较短，不要浪费小飞鞋哦')
      module.walkController.walkTo(mapId, target, { callback })
      return
    }
    const fly = () => app.selfDataMessageSender.sendUserFlyShoes(mapId, target.x, target.y)
    module.actionPathController.begin({ mapId, target, fly, callback })
  }

  flyToNPC(templateId: number) {
    const npc = gameData.templates.npcTemplateList.getNpc(templateId)
    if (npc) this.flyToPoint(npc.mapId, npc.targetPos, () => this.module.walkController.talkTo(npc))
  }
  flyToCollectByTemplateId(templateId: number) {
    const template = gameData.templates.collectTemplateList.getCollectById(templateId)
    if (!this.selfRole || !template) return
    const gather = () => this.module.walkController.gatherNearest(templateId)
    this.flyToPoint(template.mapId || gameData.currentMapId, template.pos, gather)
  }
  flyToAFK({ id, homeMapId, targetPos }: MonsterTemplateInfo) {
    if (this.selfRole) this.flyToPoint(homeMapId, targetPos, () => this.module.attackController.startHunt(id))
  }
}
