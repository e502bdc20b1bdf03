import type { MapTemplateInfo } from '../../src/data/tables/MapTemplateInfo'
import { MAPTYPE } from '../../src/data/types/MapType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { FlyShoesRequest } from '../../src/net/bag/bagMessages'
import { MapReturnRequest } from '../../src/net/copy/copyMessages'
import { EnterOfflineRequest } from '../../src/net/daily/dailyMessages'
import { NoticeValue } from '../../src/net/notice/noticeParam'
import { FlyToMapRequest, FlyToPointRequest } from '../../src/net/scene/mapMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import { bagOf } from '../bag/bagOf'
import { NoticeKind, refuse, refuseWithNotice } from '../chat/notices'
import { visitOf } from '../copy/Visit'
import { isEscorting } from '../escort/escort'
import type { Player } from '../Player'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { openScene } from './openScene'
import { placeOf } from './placeOf'
import { sceneRoleOf } from './SceneRole'
import { travel } from './travel'

/** Where the role was before it flew to a map without gates. */
const originOf = keepForRoles((role) => ({ ...placeOf(role) }))

/** Roles fly to any map of the world, for an item or for free. */
export function flights(realm: Realm) {
  const { gateTemplateList, bossTemplateList, itemTemplateList, mapTemplateList } = realm.templates
  const { mapMonsterTemplateList, monsterTemplateList } = realm.templates
  const { TYPE_WORLD, TYPE_HOME } = bossTemplateList
  const hasGates = (mapId: number) => gateTemplateList.getGateListByMapId(mapId) !== undefined
  const hasBosses = (mapId: number, type: number) => !!bossTemplateList.mapIDArrByType.get(type)?.includes(mapId)
  const isInWorld = (mapId: number) =>
    hasGates(mapId) || MAPTYPE.isBoatMap(mapId) || hasBosses(mapId, TYPE_WORLD) || hasBosses(mapId, TYPE_HOME)

  /** If the map has a fare, it replaces the item. */
  function fly(player: Player, mapId: number, point?: Readonly<Point>, takeShoe = () => true) {
    const { role } = player
    const sceneRole = sceneRoleOf(role)
    const map = mapTemplateList.getMapTemplate(mapId)
    if (!map || !isInWorld(mapId) || !sceneRole.isThere) return
    if (role.level < map.minLevel)
      return refuseWithNotice(player, NoticeKind.tooLow, { type: NoticeValue.level, value: map.minLevel })
    const obstacle = findObstacle(role)
    if (obstacle) return refuse(player, obstacle)
    const hasFare = hasBosses(mapId, TYPE_HOME) && sceneRole.scene.mapId !== mapId
    if (!(hasFare ? payFare(player, map) : takeShoe())) return
    if (hasGates(sceneRole.scene.mapId)) Object.assign(originOf(role), placeOf(role))
    const scene = openScene(realm, mapId)
    travel(role, scene, point && scene.ground.nearest(point))
  }

  function findObstacle(role: Role) {
    if (sceneRoleOf(role).isDead) return '复活之后才能前往'
    if (isEscorting(role)) return '护送中不能飞行'
    return visitOf(role) && '请先离开副本'
  }

  realm.on(FlyToMapRequest, (player, { mapId }) => fly(player, mapId))
  realm.on(FlyToPointRequest, (player, { mapId, x, y }) => fly(player, mapId, { x, y }))
  realm.on(FlyShoesRequest, (player, { mapId, x, y }) => {
    const bag = bagOf(player.role)
    const takeShoe = () => player.role.vipLevel > 0 || bag.take(itemTemplateList.flyShose, 1)
    fly(player, mapId, { x, y }, () => takeShoe() || refuse(player, '小飞鞋不足'))
    bag.send(player)
  })
  realm.on(MapReturnRequest, (player) => {
    const { mapId, x, y } = originOf(player.role)
    if (!hasGates(sceneRoleOf(player.role).scene.mapId)) fly(player, mapId, { x, y })
  })

  /**
   * Fly to the strongest monsters that the role can beat, but only where the map's boss is not too strong either: an
   * attack may hit him by accident.
   */
  realm.on(EnterOfflineRequest, (player) => {
    const foes = mapMonsterTemplateList.recordsInOrder.flatMap(({ mapId, monsterId }) => {
      const foe = monsterTemplateList.records.get(monsterId)
      return foe && hasGates(mapId) ? foe : []
    })
    const tooHard = new Set(foes.filter(({ level }) => level > player.role.level).map(({ homeMapId }) => homeMapId))
    const beasts = foes.filter((foe) => !foe.isBoss() && !tooHard.has(foe.homeMapId))
    const [best] = beasts.sort((a, b) => b.level - a.level)
    if (best) fly(player, best.homeMapId, best.targetPos)
  })

  /** Only VIP players can fly to the home bosses, most of them for ingots. */
  function payFare(player: Player, map: MapTemplateInfo) {
    const { vipLevel } = player.role
    if (vipLevel < map.needVipLvl) return refuse(player, `贵宾${map.needVipLvl}级才能进入`)
    const fare = map.getFare(vipLevel)
    return !fare || pay(player, MONEYTYPE.bybFirst, fare)
  }
}
