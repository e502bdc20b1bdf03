import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { readArrivals } from '../../realm/readArrivals'
import { GridPathFinder } from '../../src/data/world/GridPathFinder'
import { readGridFile } from '../../src/data/world/gridFiles'
import { TILE } from '../../src/data/world/MapGridData'
import { CELL_SIZE } from '../../src/data/world/mapMeasures'
import { defaultCell } from '../../src/data/world/SceneMapValue'
import { TARGET_REACH } from '../../src/scene/infos/SceneInfo'
import { lands } from '../art/lands/lands'
import type { Spot } from '../art/picture'
import { distanceToLine } from './grids'
import { collects, npcs } from './inhabitants'
import { bosses, monsters } from './monsters'
import { gates, jumps, landOf, mapRows, type Place, places } from './places'

/** Distance from the upper edge of a map. Nearer to it, people are hidden by the bars of the main screen. */
const BELOW_BARS = 320
/** Distance from the left edge of a map. Nearer to it, people are hidden by lists. */
const BESIDE_LISTS = 400
const names = Object.keys(places) as Place[]
const arrivals = readArrivals()
const groundOf = (place: Place) => readGridFile(readFileSync(`dist/content/res/imgs/map/${landOf(place)}.txt`), false)
const distance = (a: Spot, b: Spot) => Math.hypot(a.x - b.x, a.y - b.y)
/** Returns the places where players meet people, monsters and finds. */
function inhabitantsOf(place: Place) {
  const all = new Map<string, Spot>()
  const mapId = places[place]
  for (const { name, homeMapId, targetPos } of monsters) if (homeMapId === mapId) all.set(name, targetPos as Spot)
  for (const { name, mapId: home, targetPos } of npcs) {
    const sides = home === mapId ? ([targetPos].flat() as Spot[]) : []
    for (const [i, side] of sides.entries()) all.set(`${name} ${i}`, side)
  }
  for (const { name, mapId: home, pos } of collects) if (home === mapId) all.set(name, pos as Spot)
  return all
}

test('auto-fight rests within reach of all bosses of a map, and no list on the screen covers one', () => {
  for (const { mapID, posList } of bosses) {
    const rest = mapRows.find(({ mapId }) => mapId === mapID)?.afkPath?.at(-1) as Spot
    for (const place of posList as Spot[]) {
      expect(distance(place, rest)).toBeLessThan(TARGET_REACH)
      expect(place.x).toBeGreaterThan(BESIDE_LISTS)
    }
  }
})

test('auto-fight rests where the sides of the guild league score', () => {
  const field = mapRows.find(({ mapId }) => mapId === places.leagueField)
  expect(arrivals[places.leagueField]).toMatchObject(field?.afkPath?.at(-1) ?? {})
})

test.each(names)('everyone and everything on the %s can be reached', (place) => {
  const mapId = places[place]
  const arrival = arrivals[mapId]
  if (!arrival) throw new Error('Nobody comes there')
  const all = new Map<string, unknown>([...Object.entries(lands[landOf(place)].spots), ...inhabitantsOf(place)])
  for (const { id, mapId: home, pos } of gates) if (home === mapId) all.set(`gate ${id}`, pos)
  for (const [from, spot] of Object.entries(arrival.from)) all.set(`from ${from}`, spot)
  for (const { id, mapId: home, endPos } of jumps) if (home === mapId) all.set(`jump ${id}`, endPos)

  const finder = new GridPathFinder()
  finder.loadData(groundOf(place).cells)
  const isReached = (spot: unknown) => {
    const { x, y } = spot as Spot
    const end = finder.findPath(arrival, { x, y })?.at(-1)
    return end?.x === x && end.y === y
  }
  expect([...all].filter(([, spot]) => !isReached(spot)).map(([name]) => name)).toEqual([])
})

test('nothing hides roles that arrive on a map', () => {
  const hidden = names.filter((place) => {
    const { x = 0, y = 0 } = arrivals[places[place]] ?? {}
    return groundOf(place).cells[Math.floor(y / CELL_SIZE)]?.[Math.floor(x / CELL_SIZE)]?.isMasked()
  })
  expect(hidden).toEqual([])
})

test.each(names)('on the %s, no path between people, monsters and finds leads through a gate', (place) => {
  const { from, ...arrival } = arrivals[places[place]] ?? { x: 0, y: 0, from: {} }
  const ends: [name: string, spot: Spot][] = [['arrival', arrival], ...Object.entries(from), ...inhabitantsOf(place)]
  const gatesHere = gates.filter(({ mapId }) => mapId === places[place]).map(({ pos }) => pos as Spot)
  const finder = new GridPathFinder()
  finder.loadData(groundOf(place).cells)
  const passes = ends.flatMap(([name, start]) =>
    ends.flatMap(([goal, end]) => {
      const path = [start, ...(finder.findPath({ ...start }, { ...end }) ?? [])]
      const isPassed = (gate: Spot) => path.some((to, i) => distanceToLine(gate, path[i - 1] ?? to, to) <= 150)
      return gatesHere.some(isPassed) ? `${name} → ${goal}` : []
    }),
  )
  expect(passes).toEqual([])
})

test('bosses stand where players see them', () => {
  const isSeen = (place: Place, { x, y }: Spot) => y > BELOW_BARS && !groundOf(place).getCellAt(x, y).isMasked()
  const lords = monsters
    .filter(({ type }) => type === 1)
    .map(({ name, homeMapId, targetPos }) => {
      const place = names.find((name) => places[name] === homeMapId) as Place
      return [name, isSeen(place, targetPos as Spot)]
    })
  expect(lords.filter(([, seen]) => !seen)).toEqual([])
})

test('every tile and every background that a grid names exists', () => {
  const files = new Set(Object.keys(JSON.parse(readFileSync('dist/content/files.json', 'utf8'))))
  const asked = names.flatMap((place) => {
    const { tileFolder, background } = mapRows.find(({ mapId }) => mapId === places[place]) ?? {}
    const tiles = groundOf(place).tileMask.flatMap((mask, row) =>
      mask.map((kind, column) => `${tileFolder}/${row}_${column}.${kind === TILE.png ? 'png' : 'jpg'}`),
    )
    return [...tiles, ...(background?.bgPicture ? [`${background.bgPicture}.jpg`] : [])]
  })
  expect(asked.filter((file) => !files.has(`res/imgs/map/${file}`))).toEqual([])
})

test('a jump starts at the water and is shorter than the way around it', () => {
  for (const { mapId, startPos, endPos } of jumps) {
    const place = names.find((name) => places[name] === mapId) as Place
    const { cells } = groundOf(place)
    const [start, end] = [startPos as Spot, endPos as Spot]
    const findPath = (ground: typeof cells) => {
      const finder = new GridPathFinder()
      finder.loadData(ground)
      return finder.findPath(start, end) ?? []
    }
    const isWet = ({ x, y }: Spot) => !!cells[Math.floor(y / CELL_SIZE)]?.[Math.floor(x / CELL_SIZE)]?.isJumpArea()
    expect(distance(findPath(cells).find(isWet) as Spot, start)).toBeLessThan(100)
    const round = findPath(cells.map((row) => row.map((cell) => (cell.isJumpArea() ? defaultCell : cell))))
    expect(round.length).toBeGreaterThan(2)
  }
})

test('grids mark where players are safe, swim and hide, and what they can take', () => {
  const cellsOf = (place: Place) =>
    groundOf(place)
      .cells.flat()
      .filter((cell) => cell.isStandable())
  const wood = cellsOf('bamboo')
  const islet = groundOf('geeseSlope').getCellAt(1880, 2070)
  expect([wood.some((cell) => cell.isInSwim()), wood.some((cell) => cell.isMasked())]).toEqual([true, true])
  expect([islet.isWalkableGround(), islet.isInSwim()]).toEqual([true, false])
  const areas = (place: Place) => [...new Set(cellsOf(place).map((cell) => cell.getOtherType()))].sort()
  expect(['town', 'bamboo', 'contestField', 'leagueField', 'duel'].map((place) => areas(place as Place))).toEqual([
    [9],
    [0, 9],
    [0, 1, 2, 3, 4, 5, 9],
    [0, 9],
    [0],
  ])
})
