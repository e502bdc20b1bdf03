import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { bytesOf } from '../../core/kinds'
import { fill } from '../../data/tables/templateFile'
import { gridFile } from '../../data/world/gridFiles'
import { MapDataManager } from './MapDataManager'

const PATH = 'res/imgs/map/valley.txt'
const cell = { gridType: 1, areaType: 0, otherType: 0 }
const valley = bytesOf(gridFile, { id: 1, width: 80, height: 40, cells: [[cell, cell]], tileMask: [[0]] })

let client: TestClient
let manager: MapDataManager
const announced = vi.fn()
beforeEach(async () => {
  client = await TestClient.start()
  fill(gameData.templates.mapTemplateList, [
    { mapId: 1, gridFile: 'valley' },
    { mapId: 2, gridFile: 'valley' },
    { mapId: 3, gridFile: 'hill' },
  ])
  Object.assign(gameData, { currentMapId: 1, currentMapDataName: 'valley' })
  manager = new MapDataManager()
  announced.mockClear()
  manager.addEventListener(gameData.eventTypes.sceneInfo_mapDataReady, ({ data }) => announced(data), client)
})
afterEach(() => manager.teardown())

async function seconds(count: number) {
  for (let i = 0; i < count * 4; i++) {
    client.seconds(0.25)
    await new Promise(setImmediate)
  }
}

it('loads a ground once for all maps that share it', async () => {
  client.platform.files.put(PATH, valley)
  manager.loadMapData(1)
  expect(manager.getMapTemplate(1)).toBeUndefined()
  await seconds(1)
  expect(manager.getMapTemplate(2)?.getCellAt(50, 10).isWalkableGround()).toBe(true)
  expect(manager.pathFinder.findPath({ x: 10, y: 10 }, { x: 70, y: 10 })).toHaveLength(2)
  manager.loadMapData(2)
  expect(announced.mock.calls).toEqual([['valley'], ['valley']])
  expect(client.platform.files.reads.filter((path) => path === PATH)).toHaveLength(1)
})

it.each([
  ['missing', undefined],
  ['damaged', valley.slice(0, 20)],
])('says that a file is %s, and retries as long as the own role waits for it', async (_, content) => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  app.statusOverlays.showLoadingPanel()
  if (content) client.platform.files.put(PATH, content)
  manager.loadMapData(1)
  await seconds(7)
  expect(warn).toHaveBeenCalledOnce()
  expect(announced).not.toHaveBeenCalled()
  expect(client.sees('地图加载失败，正在重试，请检查网络')).toHaveLength(1)

  client.platform.files.put(PATH, valley)
  await seconds(3)
  expect(announced).toHaveBeenCalledExactlyOnceWith('valley')

  manager.loadMapData(3)
  await seconds(7)
  const reads = client.platform.files.reads.filter((path) => path.includes('hill'))
  expect(reads).toHaveLength(1)
  warn.mockRestore()
})
