import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { topLevel } from '../../content/tables/levels'
import { places } from '../../content/tables/places'
import { TestClient } from '../../test/client'
import { app, gameData } from '../core/app'
import { startDownloadPackages } from '../core/loading/startDownloadPackages'
import { EVENTTYPE } from '../data/types/EventType'
import { FlyToMapRequest } from '../net/scene/mapMessages'

const packs = [`map${places.coldPool}`, `map${places.woodSea}`]
const CONFIRM = /^确 认/

let client: TestClient
/** Ends the last download, with an error if one is given. */
let finish: (error?: Error) => void
const asked: (readonly string[])[] = []

beforeEach(async () => {
  asked.length = 0
  client = await TestClient.onMap(places.town, { level: 5 }, undefined, { settings: { sdkId: 1 } })
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  vi.spyOn(app.scene.expansionPacks, 'download').mockImplementation((names) => {
    asked.push(names)
    return new Promise((resolve, reject) => {
      finish = (error) => {
        if (error) return reject(error)
        void client.platform.files.write(new Map(names.map((name) => [`res/${name}/complete`, new Uint8Array()])))
        resolve()
      }
    })
  })
})
afterEach(() => vi.restoreAllMocks())

async function settle(seconds: number, error?: Error) {
  finish(error)
  await new Promise(setImmediate)
  client.seconds(seconds)
}
function reach(level: number) {
  gameData.selfPlayerInfo.level = level
  gameData.selfPlayerInfo.announce(EVENTTYPE.playerInfo_levelUpdate)
  client.tick(2)
}
const notices = () => client.texts.filter((text) => CONFIRM.test(text)).length

it('downloads packs for later one by one, five seconds apart', async () => {
  reach(6)
  client.seconds(4)
  expect(asked).toEqual([])
  client.seconds(2)
  await settle(6)
  await settle(6)
  expect(asked).toEqual(packs.map((name) => [name]))
})

it('downloads the packs of the level once, keeps the player waiting and then brings him to the town', async () => {
  const clear = vi.spyOn(app.scene, 'clearUpdateView')
  reach(topLevel)
  reach(topLevel)
  expect(notices()).toBe(1)
  client.seconds(6)
  reach(topLevel)
  expect([notices(), asked]).toEqual([0, [packs]])

  await settle(1, new Error('The network is gone'))
  expect(clear).toHaveBeenCalledTimes(1)
  reach(topLevel)
  client.seconds(6)
  await settle(4)
  expect(asked).toHaveLength(2)
  expect(client.sent(FlyToMapRequest)[0]).toEqual({ mapId: places.town })
  expect(clear).toHaveBeenCalledTimes(2)
})

it('packs that another part of the game requests bring the player to the town too, and are not downloaded twice', async () => {
  const clear = vi.spyOn(app.scene, 'clearUpdateView')
  void startDownloadPackages(packs, true)
  await settle(4)
  expect(client.sent(FlyToMapRequest)).toEqual([{ mapId: places.town }])
  expect(clear).toHaveBeenCalledTimes(1)
  reach(topLevel)
  client.seconds(12)
  expect([notices(), asked]).toEqual([0, [packs]])
})
