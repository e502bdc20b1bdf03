import { GateTemplateInfo } from '../../src/data/tables/GateTemplateInfo'
import { JumpPointTemplateInfo } from '../../src/data/tables/JumpPointTemplateInfo'
import { MapEffectTemplateInfo } from '../../src/data/tables/MapEffectTemplateInfo'
import { MapTemplateInfo } from '../../src/data/tables/MapTemplateInfo'
import { TargetKind } from '../../src/data/types/MapType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { RELIVETYPE } from '../../src/data/types/ReliveType'
import { MapBgEffecteType } from '../../src/data/world/MapBgEffecteType'
import { isOpen } from '../art/lands/footing'
import { landmarkArea, lands, worldSize } from '../art/lands/lands'
import { cellSize } from '../art/lands/outlines'
import type { Spot } from '../art/picture'
import { effectFigures } from './figures'
import { opensAt, topLevel } from './levels'
import { rows, upTo } from './rows'

export type LandName = Exclude<keyof typeof lands, 'world'>

/** Returns the middle of a cell in a land's grid. */
const middle = (column: number, row: number) => ({ x: (column + 0.5) * cellSize, y: (row + 0.5) * cellSize })
/** Returns the middle of a cell. Throws if nobody can stand there. */
export function spot(land: LandName, column: number, row: number) {
  const place = middle(column, row)
  if (!isOpen(lands[land], place)) throw new Error(`Nobody can stand in column ${column} of row ${row} of the ${land}`)
  return place
}
/** Returns the place that the land's grid marks with this digit. */
function marked(land: LandName, digit: number) {
  const place = lands[land].spots[digit]
  if (!place) throw new Error(`The ${land} has no place ${digit}`)
  return place
}

/** All maps. Those that look the same share their tiles, grids and places. */
export const places = {
  town: 9000,
  creek: 9001,
  bamboo: 9002,
  stronghold: 9003,
  geeseSlope: 9004,
  coldPool: 9005,
  swordTomb: 9006,
  boatRide: 9007,
  bossHome: 3006,
  bossLoft: 3007,
  voidRealm: 3003,
  bossDen: 3015,
  sportsCamp: 1001,
  sportsField: 1002,
  leagueCamp: 1004,
  leagueField: 1005,
  contestField: 1007,
  woodSea: 1008,
  dragonValley: 1009,
  starTerrace: 1010,
  tower: 7001,
  trial: 7002,
  duel: 7003,
  pavilion: 7004,
  academy: 7005,
  horseSlope: 7006,
} as const
export type Place = keyof typeof places

const maps: Record<Place, [name: string, land: LandName, minLevel: number]> = {
  bamboo: ['青竹林', 'wood', 1],
  town: ['望江镇', 'town', 1],
  creek: ['临溪村', 'village', 1],
  stronghold: ['铁面寨', 'stronghold', 10],
  geeseSlope: ['落雁坡', 'slope', 35],
  coldPool: ['寒潭洞', 'pool', 60],
  swordTomb: ['古剑冢', 'swords', 90],
  woodSea: ['瀚海林', 'pines', 130],
  dragonValley: ['龙脊谷', 'canyon', 180],
  starTerrace: ['天罡台', 'terrace', 240],
  boatRide: ['听潮湾', 'coast', 1],
  bossDen: ['首领巢穴', 'cave', opensAt(PANELTABTYPE.bossWorld)],
  bossHome: ['首领之家', 'cave', opensAt(PANELTABTYPE.bossHome)],
  bossLoft: ['首领之家二层', 'cave', 120],
  voidRealm: ['虚无境地', 'terrace', opensAt(PANELTABTYPE.bossXWJD)],
  sportsCamp: ['候战营', 'camp', 1],
  sportsField: ['争锋台', 'arena', 1],
  leagueCamp: ['联赛营地', 'camp', 1],
  leagueField: ['联赛战场', 'battlefield', 1],
  contestField: ['夺旗原', 'strongholds', 1],
  tower: ['万象塔', 'tower', 1],
  trial: ['试炼谷', 'wood', 1],
  duel: ['比武擂台', 'arena', 1],
  pavilion: ['藏剑阁', 'tower', 1],
  academy: ['帮派书院', 'academy', 1],
  horseSlope: ['野马坡', 'wood', 1],
}
export const landOf = (place: Place) => maps[place][1]
const landNames = [...new Set(Object.values(maps).map(([, land]) => land))]
/** Where roles arrive and rest in a land. */
export const arrivals = Object.fromEntries(landNames.map((land) => [land, marked(land, 0)])) as Record<LandName, Spot>
/** Places from which auto-fight reaches all bosses of a map. */
const midst: Partial<Record<Place, Spot>> = {
  bossDen: spot('cave', 15, 12),
  bossHome: spot('cave', 11, 12),
  bossLoft: spot('cave', 20, 12),
  voidRealm: spot('terrace', 19, 15),
}
/** Returns the places between which auto-fight moves. Without any, it stays near where it started. */
function patrols(place: Place) {
  const land = landOf(place)
  const rest = midst[place]
  const places = rest ? [arrivals[land], rest] : upTo(9, 5).flatMap((digit) => lands[land].spots[digit] ?? [])
  return places.length ? places : [arrivals[land]]
}

const [TOWN_TUNE, WILD_TUNE, CAVE_TUNE] = [1001, 1002, 1003]
const tunes: Partial<Record<LandName, number>> = {
  town: TOWN_TUNE,
  village: TOWN_TUNE,
  academy: TOWN_TUNE,
  camp: TOWN_TUNE,
  arena: TOWN_TUNE,
  pool: CAVE_TUNE,
  swords: CAVE_TUNE,
  cave: CAVE_TUNE,
  tower: CAVE_TUNE,
  terrace: CAVE_TUNE,
}

/** Of several maps that look alike, the world map can show only one. */
const onWorldMap: Place[] = [
  'town',
  'bamboo',
  'stronghold',
  'creek',
  'geeseSlope',
  'coldPool',
  'swordTomb',
  'woodSea',
  'dragonValley',
  'starTerrace',
]
/** Returns the middle of a landmark and the place of its title below. */
function worldMapPoints(place: Place) {
  if (!onWorldMap.includes(place)) return []
  const area = landmarkArea(landOf(place))
  const [x, bottom] = [Math.round(area.x + area.width / 2), worldSize.height - area.y - area.height]
  return [
    { x, y: Math.round(bottom + area.height / 2) },
    { x, y: Math.round(bottom) },
  ]
}

/**
 * Players return after 3 seconds at the earliest and after 30 automatically, or revive at once for the 20 ingots in the
 * settings.
 */
const choice = [
  [RELIVETYPE.back, 3, 30],
  [RELIVETYPE.inPlace, 0, 20],
]
const risesAlone = [[RELIVETYPE.back, 10, 10]]
/** On the spot and free, where there is no time to walk back. */
const risesOnTheSpot = [[RELIVETYPE.free, 5, 5]]
const revivals: Partial<Record<Place, number[][]>> = { pavilion: risesAlone, horseSlope: risesOnTheSpot }

/** Dungeons and battles. Players leave them instead of flying to a better place. */
// biome-ignore format: a list
const closed: readonly Place[] = [
  'tower', 'trial', 'duel', 'pavilion', 'academy', 'horseSlope', 'sportsField', 'leagueField', 'contestField',
]

// Fight modes. In battles and dungeons, players cannot choose whom they attack.
const PEACE = 0
const modes = [PEACE, 1, 2]
const SIDES = 3
const battles: readonly Place[] = ['sportsField', 'leagueField', 'contestField', 'duel', 'pavilion']
const dungeons: readonly Place[] = ['tower', 'trial', 'horseSlope', 'voidRealm']
function modesOf(place: Place) {
  if (battles.includes(place)) return [SIDES]
  return peaceful.includes(landOf(place)) || dungeons.includes(place) ? [PEACE] : modes
}
export const peaceful: LandName[] = ['town', 'village', 'academy', 'camp', 'coast']
/** Lands with the camps of two sides. */
export const battlefields: LandName[] = ['battlefield', 'strongholds']

/** The VIP level that a map needs, its price in ingots, and the VIP level from which on it is free. */
const fares: Partial<Record<Place, { needVipLvl: number; costYB: number; freeVipLvl: number }>> = {
  bossHome: { needVipLvl: 1, costYB: 10, freeVipLvl: 4 },
  bossLoft: { needVipLvl: 3, costYB: 30, freeVipLvl: 6 },
}

/** The picture behind a coast. */
export const SEA = 'sea'

const atSea = {
  background: { bgPicture: SEA, flipX: 0, bgPicture2: '', bgSwitchY: 0 },
  mapBgEffectType: MapBgEffecteType.MAPBG_DOUBLE_MOVING_EFFECT,
}

export const mapRows = rows(
  MapTemplateInfo,
  (Object.keys(maps) as Place[]).map((place) => {
    const [name, land, minLevel] = maps[place]
    return {
      mapId: places[place],
      tileFolder: land,
      gridFile: land,
      name,
      music: tunes[land] ?? WILD_TUNE,
      limits: { minLevel, maxLevel: topLevel, ...(fares[place] ?? { needVipLvl: 0, costYB: 0, freeVipLvl: 0 }) },
      afkPath: patrols(place),
      pkModes: modesOf(place),
      isShowWorldMap: onWorldMap.includes(place),
      worldMapPoints: worldMapPoints(place),
      reliveScript: revivals[place] ?? choice,
      isArea: true,
      isFlyInWorld: true,
      isAutoSend: closed.includes(place),
      selectTargetList: [TargetKind.boss, TargetKind.otherMonster, TargetKind.anyMonster],
      ...(place === 'boatRide' ? atSea : {}),
    }
  }),
)

/** Roads between two lands, with the digits that mark their ends. */
const ways: [Place, number, Place, number][] = [
  ['bamboo', 1, 'town', 2],
  ['town', 1, 'stronghold', 1],
  ['town', 3, 'creek', 1],
  ['creek', 2, 'geeseSlope', 1],
  ['geeseSlope', 2, 'coldPool', 1],
  ['coldPool', 2, 'swordTomb', 1],
  ['creek', 3, 'woodSea', 1],
  ['woodSea', 2, 'dragonValley', 1],
  ['dragonValley', 2, 'starTerrace', 1],
]
const gate = (id: number, from: Place, digit: number, to: Place) => ({
  id,
  mapId: places[from],
  targetMapId: places[to],
  pos: marked(landOf(from), digit),
})
/** A one-way path back that no map shows. Players find it when they follow the deer in the woods. */
const hiddenWay = {
  id: 101,
  mapId: places.woodSea,
  targetMapId: places.creek,
  pos: spot('pines', 36, 8),
  isHidden: true,
}
export const gates = rows(
  GateTemplateInfo,
  ways
    .flatMap(([here, end, there, otherEnd], i) => [
      gate(2 * i + 1, here, end, there),
      gate(2 * i + 2, there, otherEnd, here),
    ])
    .concat(hiddenWay),
)

/** The two banks of a stream that players can jump across. */
export const banks: readonly { land: LandName; ends: readonly [Spot, Spot] }[] = [
  { land: 'wood', ends: [spot('wood', 18, 14), spot('wood', 22, 14)] },
  { land: 'village', ends: [spot('village', 17, 9), spot('village', 21.5, 9)] },
  { land: 'pines', ends: [spot('pines', 14, 10), spot('pines', 17, 10)] },
]
const JUMP = 14
/** In both directions, on every map of the land. */
export const jumps = rows(
  JumpPointTemplateInfo,
  banks
    .flatMap(({ land, ends: [one, other] }) =>
      (Object.keys(maps) as Place[])
        .filter((place) => landOf(place) === land)
        .flatMap((place) => [
          { mapId: places[place], startPos: one, endPos: other },
          { mapId: places[place], startPos: other, endPos: one },
        ]),
    )
    .map((jump, i) => ({ ...jump, id: i + 1, jumpAction: JUMP })),
)

/** Effects on the ground or in the air, by cell. */
const glimmers: [place: Place, column: number, row: number, effect: string][] = [
  ['bamboo', 12, 13, 'fireflies'],
  ['bamboo', 27, 21, 'fireflies'],
  ['town', 28, 19, 'petals'],
  ['creek', 25, 8, 'petals'],
  ['creek', 20, 31, 'ripples'],
  ['geeseSlope', 29, 28, 'ripples'],
  ['coldPool', 14, 14, 'snow'],
  ['coldPool', 21, 24, 'snow'],
  ['woodSea', 24, 13, 'rain'],
  ['woodSea', 10, 12, 'fireflies'],
]
/** These effects move with the open sea, so their places are those in its picture. */
const BEHIND = 2
const offshore: [x: number, y: number, size: number, effect: string][] = [
  [240, 190, 0.9, 'gulls'],
  [760, 420, 1.1, 'gulls'],
  [1130, 130, 0.7, 'gulls'],
  [1430, 560, 1, 'gulls'],
  [520, 600, 1.2, 'ripples'],
  [990, 300, 1, 'ripples'],
]
const effectRow = (effect: string, place: Place, { x, y }: Spot, scale = 1, effectKind = 1) => ({
  effectId: effectFigures[effect] ?? 0,
  mapId: places[place],
  x,
  y,
  scaleX: scale,
  scaleY: scale,
  effectKind,
})
export const mapEffects = rows(
  MapEffectTemplateInfo,
  [
    ...glimmers.map(([place, column, row, effect]) => effectRow(effect, place, middle(column, row))),
    ...offshore.map(([x, y, size, effect]) => effectRow(effect, 'boatRide', { x, y }, size, BEHIND)),
  ].map((effect, i) => ({ ...effect, id: i + 1 })),
)
