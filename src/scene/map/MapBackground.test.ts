import { createCanvas } from '@napi-rs/canvas'
import { afterEach, beforeEach, expect, it } from 'vitest'
import { TestClient, type TestClientOptions } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { fill } from '../../data/tables/templateFile'
import { MapBgEffecteType } from '../../data/world/MapBgEffecteType'
import { TILE } from '../../data/world/MapGridData'
import type { SceneInfo } from '../infos/SceneInfo'
import { MapBackground } from './MapBackground'

const FOLDER = 'res/imgs/map/'
const bounds = { x: 0, y: 0, width: 2400, height: 2048 }
const picture = createCanvas(1001, 600).toBuffer('image/png')

class RoleList extends EventDispatcher {
  selfRole = Object.assign(new EventDispatcher(), { scenePos: { x: 0, y: 0 } })
}

let client: TestClient
let background: MapBackground
let roleList: RoleList
let hasGrid: boolean
async function start(options?: TestClientOptions) {
  client = await TestClient.start(options)
  const tileTypes: Record<string, number> = { '2_3': TILE.none, '2_2': TILE.png }
  const grid = {
    width: 2400,
    height: 2048,
    getTileType: (row: number, column: number) => tileTypes[`${row}_${column}`] ?? TILE.jpg,
  }
  hasGrid = true
  roleList = new RoleList()
  const mapDataManager = {
    get currentGrid() {
      return hasGrid ? grid : undefined
    },
  }
  const sceneInfo = { mapDataManager, roleList } as unknown as SceneInfo
  background = new MapBackground(app.layerManager.mapLayer, sceneInfo)
}
beforeEach(() => start())
afterEach(() => background.teardown())

/** Returns the files of the map that were read since the last call. */
async function load() {
  const { reads } = client.platform.files
  await client.load(30)
  return reads.splice(0).flatMap((path) => (path.startsWith(FOLDER) ? path.slice(FOLDER.length) : []))
}

function enter(mapId: number, folder: string) {
  for (let row = 0; row < 4; row++) {
    for (let column = 0; column < 5; column++) {
      for (const type of ['jpg', 'png'])
        client.platform.files.put(`${FOLDER}${folder}/${row}_${column}.${type}`, picture)
    }
  }
  gameData.previousMapResName = gameData.currentMapResName
  Object.assign(gameData, { currentMapId: mapId, currentMapResName: folder })
  background.clear()
}
/** Returns the rows and columns of the visible tiles. */
const shown = () => app.layerManager.mapLayer.children.map(({ x, y }) => `${-y / 512 - 0.5}_${x / 512 - 0.5}`).sort()

it('shows the tiles in the view, loads each once, the last requested first, and keeps them for the same ground', async () => {
  enter(1, 'hill')
  background.updateTiles(bounds, { x: 600, y: 700, width: 1280, height: 720 })
  expect(shown()).toEqual(['1_1', '1_2', '1_3', '2_1', '2_2', '2_3'])
  expect(await load()).toEqual(['hill/2_2.png', 'hill/2_1.jpg', 'hill/1_3.jpg', 'hill/1_2.jpg', 'hill/1_1.jpg'])
  background.updateTiles(bounds, { x: 512, y: 512, width: 1536, height: 1024 })
  background.updateTiles(bounds, { x: 1400, y: 1000, width: 1280, height: 720 })
  expect(shown()).toEqual(['1_2', '1_3', '1_4', '2_2', '2_3', '2_4', '3_2', '3_3', '3_4'])
  expect(await load()).toEqual(['hill/3_4.jpg', 'hill/3_3.jpg', 'hill/3_2.jpg', 'hill/2_4.jpg', 'hill/1_4.jpg'])

  enter(2, 'hill')
  expect(shown()).toHaveLength(9)
  gameData.refreshMapData = true
  enter(3, 'hill')
  expect(shown()).toEqual([])
  background.updateTiles(bounds, { x: 0, y: 0, width: 500, height: 500 })
  expect(await load()).toEqual(['hill/0_0.jpg'])
  enter(4, 'lake')
  expect(shown()).toEqual([])
})

it('loads the ground before waiting figures while the player waits for it', async () => {
  enter(1, 'hill')
  const figures = ['wolf', 'fox', 'bear'].map((name) => `res/imgs/figures/${name}.png`)
  for (const path of figures) app.loadManager.loadImage(path, undefined, background)
  background.isAwaited = true
  background.updateTiles(bounds, { x: 0, y: 0, width: 500, height: 500 })
  await client.load(30)
  const read = client.platform.files.reads.filter((path) => path.startsWith('res/imgs/'))
  expect(read.slice(0, 2)).toEqual([`${FOLDER}hill/0_0.jpg`, figures[0]])
})

it('shows a small picture of the whole map below the tiles, unless it would cover the far background', async () => {
  const { mapLayer } = app.layerManager
  fill(gameData.templates.mapTemplateList, [{ mapId: 2, mapBgEffectType: MapBgEffecteType.MAPBG_STATIC }])
  client.platform.files.put('res/GameUI/outPic/worldMap/cityMaphill.jpg', picture)
  enter(1, 'hill')
  background.updateTiles(bounds, { x: 0, y: 0, width: 500, height: 500 })
  background.addMapBg(1)
  background.addOverview()
  await load()
  const [lowest, ...tiles] = mapLayer.drawnChildren
  const { x = 0, y = 0, width = 0, height = 0, scaleX = 0, scaleY = 0 } = lowest ?? {}
  expect([x, y, width * scaleX, height * scaleY, tiles.length]).toEqual([1200, -1024, 2400, 2048, 1])
  background.addMapBg(2)
  background.addOverview()
  expect(mapLayer.children).toEqual(tiles)
})

it('continues with the same ground after the other grid is loaded', async () => {
  enter(1, 'hill')
  background.updateTiles(bounds, { x: 0, y: 0, width: 500, height: 500 })
  hasGrid = false
  enter(2, 'hill')
  const loaded = [await load()]
  hasGrid = true
  loaded.push(await load())
  expect(loaded).toEqual([[], ['hill/0_0.jpg']])
})

it('changes the far background with the position of the own role', async () => {
  client.platform.files.put(`${FOLDER}sea.jpg`, picture)
  client.platform.files.put(`${FOLDER}sky.jpg`, picture)
  const land = { bgPicture: 'sea', flipX: 900, bgPicture2: 'sky', bgSwitchY: 800 }
  fill(gameData.templates.mapTemplateList, [
    { mapId: 1, background: land, mapBgEffectType: MapBgEffecteType.MAPBG_STATIC_CHANGE },
  ])
  enter(1, 'hill')
  background.addMapBg(1)
  expect(await load()).toEqual(['sea.jpg'])
  const sprite = app.layerManager.backgroundLayer.children[0]?.children[0]
  const goTo = async (x: number, y: number) => {
    Object.assign(roleList.selfRole.scenePos, { x, y })
    roleList.selfRole.announce(gameData.eventTypes.playerInfo_posUpdate)
    return [...(await load()), sprite?.scaleX]
  }
  expect(await goTo(900, 800)).toEqual([1])
  expect(await goTo(901, 801)).toEqual(['sky.jpg', -1])
  expect(await goTo(0, 801)).toEqual([1])
})

it.each([
  ['a still one on a tablet', 1280, 960, MapBgEffecteType.MAPBG_STATIC],
  ['a moving one on a tablet', 1280, 960, MapBgEffecteType.MAPBG_DOUBLE_MOVING_EFFECT],
  ['a moving one on a phone', 1558, 720, MapBgEffecteType.MAPBG_DOUBLE_MOVING_EFFECT_TOP],
])('fills the window with the far background: %s', async (_, width, height, mapBgEffectType) => {
  background.teardown()
  client.dispose()
  await start({ width, height })
  client.platform.files.put(`${FOLDER}sea.jpg`, picture)
  const land = { bgPicture: 'sea', flipX: 0, bgPicture2: '', bgSwitchY: 0 }
  fill(gameData.templates.mapTemplateList, [{ mapId: 1, background: land, mapBgEffectType }])
  enter(1, 'hill')
  background.addMapBg(1)
  await load()
  for (let i = 0; i < 1000; i++) {
    client.tick()
    const pictures = client.nodes.filter((node) => node.width === 1001)
    const corners = pictures.map((node) => [node.toWorld(), node.toWorld(node.width, node.height)] as const)
    corners.sort(([a], [b]) => a.x - b.x)
    // From left to right, each picture begins where the last one ended.
    let end = 0
    for (const [low, high] of corners) {
      expect(low.x).toBeLessThan(end + 0.001)
      expect([low.y < 0.001, high.y > height - 0.001]).toEqual([true, true])
      end = high.x
    }
    expect(end).toBeGreaterThan(width - 0.001)
  }
})
