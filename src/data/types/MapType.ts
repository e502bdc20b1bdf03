import { gameData } from '../../core/app'
import { assert } from '../../core/log'

/** The kinds of targets for auto-fight and for the button that selects the next target. */
export const TargetKind = { player: 1, boss: 2, otherMonster: 3, anyMonster: 4 } as const

const always = (_mapId: number) => true
const never = (_mapId: number) => false
const defaultTargets: readonly number[] = [TargetKind.anyMonster]

/** Maps with special rules. If `COPYTYPE` has a rule of the same name, both apply. */
export const MAPTYPE = {
  /** The main city. */
  CITY_MAP_ID: 9000,
  BORN_MAP_ID: 9002,
  /** The sea voyage of a cut-scene. */
  BOAT_MAP_ID: 9007,
  WARSPORTS_MAPIDLIST_READY: [1001] as readonly number[],
  WARSPORTS_MAPIDLIST_FIGHT: [1002] as readonly number[],
  /** The guild league: waiting, fighting. */
  WAR_CLUB_LEAGUE_MAPLST: [1004, 1005] as readonly number[],
  WAR_CLUB_WARMAP: 1005,

  getMapTemplate(id: number) {
    return assert(gameData.templates.mapTemplateList.getMapTemplate(id), '#地图模板找不到对应的数据，ID：{0}', id)
  },
  getWorldMap() {
    return gameData.templates.mapTemplateList._worldMapList
  },
  isBornMap(id: number) {
    return id === this.BORN_MAP_ID
  },
  isBoatMap(id: number) {
    return id === this.BOAT_MAP_ID
  },
  getIsPersonalPVPReady() {
    return this.WARSPORTS_MAPIDLIST_READY.includes(gameData.currentMapId)
  },
  getIsPersonalPVPFight() {
    return this.WARSPORTS_MAPIDLIST_FIGHT.includes(gameData.currentMapId)
  },

  // Boss maps

  isBossMap(id: number) {
    return gameData.templates.bossTemplateList.mapIDArr.includes(id)
  },
  isWordBossMap: (id: number) => hasBossOfType(id, gameData.templates.bossTemplateList.TYPE_WORLD),
  isBossHomeMap: (id: number) => hasBossOfType(id, gameData.templates.bossTemplateList.TYPE_HOME),
  isBossOrHomeMap(id: number) {
    return this.isBossMap(id) || this.isBossHomeMap(id)
  },
  /** Returns the lowest type of the bosses on this map, or 0 if there are none. */
  getBossTypeOfMap(id: number) {
    const { TYPE_WORLD, TYPE_XWJD, TYPE_HOME } = gameData.templates.bossTemplateList
    if (hasBossOfType(id, TYPE_WORLD)) return TYPE_WORLD
    if (hasBossOfType(id, TYPE_XWJD)) return TYPE_XWJD
    return hasBossOfType(id, TYPE_HOME) ? TYPE_HOME : 0
  },
  /** Whether the map belongs to the void realm. */
  isTianJiMap(id: number) {
    return this.getBossTypeOfMap(id) === gameData.templates.bossTemplateList.TYPE_XWJD
  },
  isNeedChangeAreaType(id: number) {
    return this.isBossMap(id)
  },

  // Rules

  canAttack(id: number) {
    return id !== this.CITY_MAP_ID
  },
  canShowPet(id: number) {
    return !this.isBoatMap(id)
  },
  isShowDog(id: number) {
    return !this.isBoatMap(id)
  },
  /** Whether the view stops at the border of the map. */
  isNeedBorderLimit(id: number) {
    return !this.isBoatMap(id)
  },
  /** Whether the scene objects around the own role stay the same while it walks. */
  skipAreaRefresh(id: number) {
    return this.isBoatMap(id) || id === this.WAR_CLUB_WARMAP
  },
  /** Returns values of `TargetKind`, the preferred one first. */
  getTargetPriority() {
    return gameData.templates.mapTemplateList.getMapTemplate(gameData.currentMapId)?.selectTargetList ?? defaultTargets
  },
  canAutoAfk: always,
  canSelectPlayerWhenHangUp: always,
  canAutoPick: always,
  isNeedShakeMap: never,
  isAutoAfkOnEnter: never,
} as const

const hasBossOfType = (mapId: number, type: number) =>
  gameData.templates.bossTemplateList.mapIDArrByType.get(type)?.includes(mapId) ?? false
