import { gameData } from '../../core/app'
import { assert } from '../../core/log'

/** Whom auto-fight and the button for the next target look for. */
export const TargetKind = { player: 1, boss: 2, otherMonster: 3, anyMonster: 4 } as const

const always = (_mapId: number) => true
const never = (_mapId: number) => false
const usualTargets: readonly number[] = [TargetKind.anyMonster]

/** Maps that are unlike the others. Where a dungeon has a rule of the same name, both are asked. */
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
  /** The lowest type of the bosses that live there; 0 without any. */
  getBossTypeOfMap(id: number) {
    const { TYPE_WORLD, TYPE_XWJD, TYPE_HOME } = gameData.templates.bossTemplateList
    if (hasBossOfType(id, TYPE_WORLD)) return TYPE_WORLD
    if (hasBossOfType(id, TYPE_XWJD)) return TYPE_XWJD
    return hasBossOfType(id, TYPE_HOME) ? TYPE_HOME : 0
  },
  /** The void realm. */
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
  /** Whether the view stops at the map's border. */
  isNeedBorderLimit(id: number) {
    return !this.isBoatMap(id)
  },
  /** Whether what stands around stays as it is when the own role walks on. */
  skipAreaRefresh(id: number) {
    return this.isBoatMap(id) || id === this.WAR_CLUB_WARMAP
  },
  /** `TargetKind`s, the favourite first. */
  getTargetPriority() {
    return gameData.templates.mapTemplateList.getMapTemplate(gameData.currentMapId)?.selectTargetList ?? usualTargets
  },
  canAutoAfk: always,
  canSelectPlayerWhenHangUp: always,
  canAutoPick: always,
  isNeedShakeMap: never,
  isAutoAfkOnEnter: never,
} as const

const hasBossOfType = (mapId: number, type: number) =>
  gameData.templates.bossTemplateList.mapIDArrByType.get(type)?.includes(mapId) ?? false
