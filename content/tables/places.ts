import { GateTemplateInfo } from '../../src/data/tables/GateTemplateInfo'
import { JumpPointTemplateInfo } from '../../src/data/tables/JumpPointTemplateInfo'
import { MapEffectTemplateInfo } from '../../src/data/tables/MapEffectTemplateInfo'
import { MapTemplateInfo } from '../../src/data/tables/MapTemplateInfo'
import { RELIVETYPE } from '../../src/data/types/ReliveType'
import { lands } from '../art/lands'
import { cellSize } from '../art/terrain'
import { effectFigures } from './figures'
import { topLevel } from './levels'
import { rows } from './rows'

type LandName = keyof typeof lands

/** The middle of a cell of a land's grid. Nobody stands in water, on cliffs or in the void. */
export function spot(land: LandName, column: number, row: number) {
  const sign = lands[land].ground[row]?.[column] ?? ' '
  if ('~^ '.includes(sign)) throw new Error(`Nobody can stand in column ${column} of row ${row} of the ${land}`)
  return { x: (column + 0.5) * cellSize, y: (row + 0.5) * cellSize }
}

/** Maps that look the same share their tiles, their grid and their places. */
export const places = {
  town: 9000,
  creek: 9001,
  bamboo: 9002,
  stronghold: 9003,
  geeseSlope: 9004,
  coldPool: 9005,
  swordTomb: 9006,
  bossHome: 3006,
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
} as const
export type Place = keyof typeof places

const maps: Record<Place, [name: string, land: LandName, minLevel: number]> = {
  bamboo: ['青竹林', 'wood', 1],
  town: ['望江镇', 'village', 1],
  creek: ['临溪村', 'village', 1],
  stronghold: ['铁面寨', 'cave', 10],
  geeseSlope: ['落雁坡', 'wood', 35],
  coldPool: ['寒潭洞', 'cave', 60],
  swordTomb: ['古剑冢', 'cave', 90],
  woodSea: ['瀚海林', 'wood', 130],
  dragonValley: ['龙脊谷', 'wood', 180],
  starTerrace: ['天罡台', 'cave', 240],
  bossDen: ['首领巢穴', 'cave', 50],
  bossHome: ['首领之家', 'cave', 60],
  voidRealm: ['虚无境地', 'cave', 60],
  sportsCamp: ['候战营', 'village', 1],
  sportsField: ['争锋台', 'cave', 1],
  leagueCamp: ['联赛营地', 'village', 1],
  leagueField: ['联赛战场', 'wood', 1],
  contestField: ['夺旗原', 'wood', 1],
  tower: ['万象塔', 'cave', 1],
  trial: ['试炼谷', 'wood', 1],
  duel: ['比武擂台', 'village', 1],
  pavilion: ['藏剑阁', 'cave', 1],
  academy: ['帮派书院', 'village', 1],
}
export const landOf = (place: Place) => maps[place][1]
/** Where a role comes to, and rests, on a land. */
export const arrivals: Record<LandName, { x: number; y: number }> = {
  village: spot('village', 10, 7),
  wood: spot('wood', 7, 15),
  cave: spot('cave', 15, 12),
  world: spot('world', 1, 1),
}
const patrols: Record<LandName, [column: number, row: number][]> = {
  village: [
    [10, 7],
    [20, 7],
    [28, 7],
  ],
  wood: [
    [6, 13],
    [8, 9],
    [17, 10],
    [22, 10],
  ],
  cave: [
    [8, 6],
    [15, 8],
    [22, 6],
    [15, 4],
  ],
  world: [],
}
const music: Record<LandName, number> = { village: 1001, wood: 1002, cave: 1003, world: 1001 }

/** On the painted world map, by cell: only one of the maps that look alike can be there. */
const onWorldMap: Partial<Record<Place, [column: number, row: number]>> = {
  town: [17, 7],
  bamboo: [5, 4],
  stronghold: [4, 11],
}
const worldMap = { width: 1050, height: 590, columns: 32 }
function worldMapPoints(place: Place) {
  const [column, row] = onWorldMap[place] ?? []
  if (column === undefined || row === undefined) return []
  const cell = worldMap.width / worldMap.columns
  const x = Math.round((column + 0.5) * cell)
  const y = Math.round(worldMap.height - (row + 0.5) * cell)
  return [
    { x, y },
    { x, y: y - 60 },
  ]
}

const PEACE = 0
const EVERY_MODE = [0, 1, 2, 3]
const isPeaceful = (place: Place) => landOf(place) === 'village' && place !== 'duel'

export const mapRows = rows(
  MapTemplateInfo,
  (Object.keys(maps) as Place[]).map((place) => {
    const [name, land, minLevel] = maps[place]
    return {
      mapId: places[place],
      tileFolder: land,
      gridFile: land,
      name,
      music: music[land],
      limits: { minLevel, maxLevel: topLevel, needVipLvl: 1, costYB: 10, freeVipLvl: 4 },
      afkPath: patrols[land].map(([column, row]) => spot(land, column, row)),
      pkModes: isPeaceful(place) ? [PEACE] : EVERY_MODE,
      isShowWorldMap: place in onWorldMap,
      worldMapPoints: worldMapPoints(place),
      reliveScript: [
        [RELIVETYPE.back, 3, 30],
        [RELIVETYPE.inPlace, 0, 10],
      ],
      isArea: true,
      isFlyInWorld: true,
      selectTargetList: [2, 3, 4],
    }
  }),
)

const ways: [id: number, from: Place, column: number, row: number, to: Place][] = [
  [1, 'bamboo', 11, 16, 'town'],
  [2, 'town', 30, 6, 'bamboo'],
  [3, 'town', 9, 11, 'stronghold'],
  [4, 'stronghold', 15, 15, 'town'],
  [5, 'town', 20, 11, 'creek'],
  [6, 'creek', 9, 11, 'town'],
  [7, 'creek', 30, 6, 'geeseSlope'],
  [8, 'geeseSlope', 11, 16, 'creek'],
  [9, 'geeseSlope', 28, 9, 'coldPool'],
  [10, 'coldPool', 15, 15, 'geeseSlope'],
  [11, 'coldPool', 15, 2, 'swordTomb'],
  [12, 'swordTomb', 15, 15, 'coldPool'],
  [13, 'creek', 20, 11, 'woodSea'],
  [14, 'woodSea', 11, 16, 'creek'],
  [15, 'woodSea', 28, 9, 'dragonValley'],
  [16, 'dragonValley', 11, 16, 'woodSea'],
  [17, 'dragonValley', 28, 9, 'starTerrace'],
  [18, 'starTerrace', 15, 15, 'dragonValley'],
]
export const gates = rows(
  GateTemplateInfo,
  ways.map(([id, from, column, row, to]) => ({
    id,
    mapId: places[from],
    targetMapId: places[to],
    pos: spot(landOf(from), column, row),
  })),
)

/** Over the stream in the bamboo. */
export const jumps = rows(JumpPointTemplateInfo, [
  { id: 1, mapId: places.bamboo, startPos: spot('wood', 9, 10), endPos: spot('wood', 14, 10), jumpAction: 14 },
  { id: 2, mapId: places.bamboo, startPos: spot('wood', 14, 10), endPos: spot('wood', 9, 10), jumpAction: 14 },
])

const glimmers: [place: Place, column: number, row: number, effect: string][] = [
  ['bamboo', 7, 16, 'fire'],
  ['bamboo', 26, 6, 'buff'],
  ['town', 10, 5, 'buff'],
  ['stronghold', 15, 7, 'buff'],
  ['stronghold', 8, 4, 'fire'],
  ['stronghold', 22, 4, 'fire'],
]
export const mapEffects = rows(
  MapEffectTemplateInfo,
  glimmers.map(([place, column, row, effect], i) => ({
    id: i + 1,
    effectId: effectFigures[effect] ?? 0,
    mapId: places[place],
    ...spot(landOf(place), column, row),
    scaleX: 1,
    scaleY: 1,
    effectKind: 1,
  })),
)
