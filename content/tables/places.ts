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
import { places } from './placeIds'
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

// Maps that look the same share their tiles, grids and places.

export { places }
export type Place = keyof typeof places

interface MapRow {
  name: string
  land: LandName
  minLevel?: number
}
const maps = {
  bamboo: { name: '青竹林', land: 'wood' },
  town: { name: '望江镇', land: 'town' },
  creek: { name: '临溪村', land: 'village' },
  stronghold: { name: '铁面寨', land: 'stronghold', minLevel: 10 },
  geeseSlope: { name: '落雁坡', land: 'slope', minLevel: 35 },
  coldPool: { name: '寒潭洞', land: 'pool', minLevel: 60 },
  swordTomb: { name: '古剑冢', land: 'swords', minLevel: 90 },
  woodSea: { name: '瀚海林', land: 'pines', minLevel: 130 },
  dragonValley: { name: '龙脊谷', land: 'canyon', minLevel: 180 },
  starTerrace: { name: '天罡台', land: 'terrace', minLevel: 240 },
  boatRide: { name: '听潮湾', land: 'coast' },
  bossDen: { name: '首领巢穴', land: 'cave', minLevel: opensAt(PANELTABTYPE.bossWorld) },
  bossHome: { name: '首领之家', land: 'cave', minLevel: opensAt(PANELTABTYPE.bossHome) },
  bossLoft: { name: '首领之家二层', land: 'cave', minLevel: 120 },
  voidRealm: { name: '试剑隐地', land: 'terrace', minLevel: opensAt(PANELTABTYPE.bossXWJD) },
  sportsCamp: { name: '候战营', land: 'camp' },
  sportsField: { name: '争锋台', land: 'arena' },
  leagueCamp: { name: '联赛营地', land: 'camp' },
  leagueField: { name: '联赛战场', land: 'battlefield' },
  contestField: { name: '夺旗原', land: 'strongholds' },
  tower: { name: '万象塔', land: 'tower' },
  trial: { name: '试炼谷', land: 'wood' },
  duel: { name: '比武擂台', land: 'arena' },
  pavilion: { name: '藏剑阁', land: 'tower' },
  academy: { name: '帮派书院', land: 'academy' },
  horseSlope: { name: '野马坡', land: 'wood' },
} as const satisfies Record<Place, MapRow>
export type MapName = (typeof maps)[Place]['name']
export const landOf = (place: Place): LandName => maps[place].land
const landNames = [...new Set(Object.values(maps).map(({ land }) => land))]
/** Where roles arrive and rest in a land. */
export const arrivals = Object.fromEntries(landNames.map((land) => [land, marked(land, 0)])) as Record<LandName, Spot>
/** Places where auto-fight rests: within reach of all bosses of a map, or where the sides of the guild league score. */
const midst: Partial<Record<Place, Spot>> = {
  leagueField: arrivals.battlefield,
  bossDen: spot('cave', 15, 12),
  bossHome: spot('cave', 11, 12),
  bossLoft: spot('cave', 20, 12),
  voidRealm: spot('terrace', 19, 15),
}
/** Returns the places between which auto-fight moves. Without any, as in the town, it stays where it started. */
function patrols(place: Place) {
  if (place === 'town') return []
  const land = landOf(place)
  const rest = midst[place]
  const places = rest ? [arrivals[land], rest] : upTo(9, 5).flatMap((digit) => lands[land].spots[digit] ?? [])
  return places.length ? places : [arrivals[land]]
}

const TOWN_TUNE = 1001
const WILD_TUNE = 1002
const CAVE_TUNE = 1003
const BATTLE_TUNE = 1004
const tunes: Partial<Record<LandName, number>> = {
  town: TOWN_TUNE,
  village: TOWN_TUNE,
  academy: TOWN_TUNE,
  camp: TOWN_TUNE,
  pool: CAVE_TUNE,
  swords: CAVE_TUNE,
  cave: CAVE_TUNE,
  tower: CAVE_TUNE,
  terrace: CAVE_TUNE,
  stronghold: BATTLE_TUNE,
  strongholds: BATTLE_TUNE,
  battlefield: BATTLE_TUNE,
  arena: BATTLE_TUNE,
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
  const x = Math.round(area.x + area.width / 2)
  const bottom = worldSize.height - area.y - area.height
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
/** The only way on these maps: back to the start, after this many seconds. */
const returnsAfter = (seconds: number) => [[RELIVETYPE.back, seconds, seconds]]
const revivals: Partial<Record<Place, number[][]>> = { pavilion: returnsAfter(10), horseSlope: returnsAfter(5) }

/** Dungeons and battles. Players leave them instead of flying to a better place. */
// biome-ignore format: a list
const closed: readonly Place[] = [
  'tower', 'trial', 'duel', 'pavilion', 'academy', 'horseSlope', 'sportsField', 'leagueField', 'contestField',
]

// Fight modes. In battles and dungeons, players cannot choose whom they attack.
const PEACE = 0
const modes = [PEACE, 1, 2]
const BETWEEN_SIDES = 3
const battles: readonly Place[] = ['sportsField', 'leagueField', 'contestField', 'duel', 'pavilion']
const dungeons: readonly Place[] = ['tower', 'trial', 'horseSlope', 'voidRealm']
function modesOf(place: Place) {
  if (battles.includes(place)) return [BETWEEN_SIDES]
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
    const { name, land, minLevel = 1 }: MapRow = maps[place]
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
const ways: [from: Place, end: number, to: Place, end: number][] = [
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
const JUMP_ACTION = 14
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
    .map((jump, i) => ({ ...jump, id: i + 1, jumpAction: JUMP_ACTION })),
)

/** Effects on the ground or in the air, by cell. */
const placedEffects: { place: Place; at: [column: number, row: number]; effect: string }[] = [
  { place: 'bamboo', at: [12, 13], effect: 'fireflies' },
  { place: 'bamboo', at: [27, 21], effect: 'fireflies' },
  { place: 'town', at: [28, 19], effect: 'petals' },
  { place: 'creek', at: [25, 8], effect: 'petals' },
  { place: 'creek', at: [20, 31], effect: 'ripples' },
  { place: 'geeseSlope', at: [29, 28], effect: 'ripples' },
  { place: 'coldPool', at: [14, 14], effect: 'snow' },
  { place: 'coldPool', at: [21, 24], effect: 'snow' },
  { place: 'woodSea', at: [24, 13], effect: 'rain' },
  { place: 'woodSea', at: [10, 12], effect: 'fireflies' },
]
/** These effects move with the open sea, so their places are those in its picture. */
const DEPTH_BEHIND = 2
const offshore: (Spot & { size: number; effect: string })[] = [
  { x: 240, y: 190, size: 0.9, effect: 'gulls' },
  { x: 760, y: 420, size: 1.1, effect: 'gulls' },
  { x: 1130, y: 130, size: 0.7, effect: 'gulls' },
  { x: 1430, y: 560, size: 1, effect: 'gulls' },
  { x: 520, y: 600, size: 1.2, effect: 'ripples' },
  { x: 990, y: 300, size: 1, effect: 'ripples' },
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
    ...placedEffects.map(({ place, at, effect }) => effectRow(effect, place, middle(...at))),
    ...offshore.map(({ size, effect, ...spot }) => effectRow(effect, 'boatRide', spot, size, DEPTH_BEHIND)),
  ].map((effect, i) => ({ ...effect, id: i + 1 })),
)
