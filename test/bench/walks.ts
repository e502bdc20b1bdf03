import '../../src/platform/headless/setup'
import { app } from '../../src/core/app'
import { row } from '../../src/data/tables/templateFile'
import { MAPTYPE } from '../../src/data/types/MapType'
import { MonstersEnterAnswer, SceneMonsterRecord } from '../../src/net/scene/monsterMessages'
import type { SceneModule } from '../../src/scene/SceneModule'
import { TestClient } from '../client'
import { type Figure, median, timeOf } from './figures'

const FEW = 50
const MANY = 500
const FRAMES = 301
/** A wolf. */
const TEMPLATE = 200101
/** Frames between two monsters that come into sight. */
const INTERVAL = 5

/**
 * Overwritten between two frames: a browser does other work there, which pushes the game's objects out of the
 * processor's cache.
 */
const elsewhere = new Float64Array(2 ** 22)

/** Measures a frame of the client without drawing it. */
export async function measureWalks(): Promise<Figure[]> {
  const client = await TestClient.onMap(MAPTYPE.BORN_MAP_ID)
  addWalkers(client, 0, FEW)
  const few = timeOfFrame(client)
  addWalkers(client, FEW, MANY)
  const many = timeOfFrame(client)
  client.dispose()
  return [{ name: 'A map on which 500 monsters walk, times one with 50', value: many / few, most: 10 }]
}

function timeOfFrame(client: TestClient) {
  const times = Array.from({ length: FRAMES }, (_, frame) => {
    elsewhere.fill(frame)
    return timeOf(() => client.tick())
  })
  return median(times)
}

/** Adds monsters that walk back and forth around the own role. */
function addWalkers(client: TestClient, from: number, to: number) {
  const { monsterList, roleList } = (app.sceneModule as SceneModule).sceneInfo
  const { x, y } = roleList.selfRole?.scenePos ?? { x: 0, y: 0 }
  const ids = Array.from({ length: to - from }, (_, i) => from + i + 1)
  const wolf = { templateId: TEMPLATE, maxHp: 9, hp: 9, speed: 2, x, y }
  client.receive(MonstersEnterAnswer, {
    monsters: ids.map((monsterId) => row(SceneMonsterRecord, { ...wolf, monsterId })),
  })
  for (const id of ids) {
    const monster = monsterList.getMonster(id)
    const goThere = () => monster?.walkPath([{ x: x + 100 + (id % 50), y: y + 50 }], goBack)
    const goBack = () => monster?.walkPath([{ x: x - 100, y: y - (id % 50) }], goThere)
    goThere()
  }
  client.tick(ids.length * INTERVAL)
}
