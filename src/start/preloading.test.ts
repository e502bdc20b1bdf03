import { createCanvas } from '@napi-rs/canvas'
import { zipSync } from 'fflate'
import { afterEach, expect, test, vi } from 'vitest'
import { places } from '../../content/tables/places'
import { TestClient } from '../../test/client'
import { app, gameData } from '../core/app'
import { startDownloadPackages } from '../core/loading/startDownloadPackages'
import { sumOf } from '../core/utils/lists'
import { MODULETYPE } from '../data/types/ModuleType'
import { PANELTABTYPE } from '../data/types/PanelTabType'
import type { EngineNode } from '../platform/engine/EngineNode'
import { NxSprite } from '../ui/display/NxSprite'
import { windowPictures } from './windowPictures'

let client: TestClient
afterEach(() => vi.restoreAllMocks())
async function start(isDownload = true) {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  client = await TestClient.start({ settings: { isDownload } })
}
const asked = () => client.platform.downloads.map(({ url }) => url.replace(/^\/|\?.*/g, ''))

test('counts down the delay of three files at a time', async () => {
  await start()
  const loaded: string[] = []
  const load = (path: string, delay: number) =>
    app.preloadManager.load(path, (arrived, success) => loaded.push(`${arrived} ${success}`), { delay })
  for (const path of ['a.mp3', 'b.mp3', 'c.mp3', 'd.mp3']) load(path, 50)
  // Restarts the delay of this file. Both callbacks are called.
  await client.load(30)
  load('c.mp3', 50)
  await client.load(35)
  expect(asked()).toEqual(['a.mp3', 'b.mp3'])
  await client.load(30)
  expect(asked()).toEqual(['a.mp3', 'b.mp3', 'c.mp3'])
  client.platform.downloads[2]?.arrive(new Uint8Array(1))
  await client.load(70)
  expect(loaded).toEqual(['c.mp3 true', 'c.mp3 true'])
  expect(asked()).toHaveLength(4)
  load('c.mp3', 0)
  expect(loaded).toHaveLength(3)
})

test('loads the sounds of the interface that exist', async () => {
  await start(false)
  const there = [2001, 2004, 2105].map((id) => app.resourcePaths.getSoundPath(id))
  vi.spyOn(client.platform.files, 'exists').mockImplementation((path) => there.includes(path))
  const load = vi.spyOn(app.loadManager, 'loadSound')
  app.preloadManager.preloadSounds()
  await client.load(1)
  expect(load.mock.calls.map(([path]) => path)).toEqual(there.slice(2))
  await client.load(2)
  expect(load.mock.calls.map(([path]) => path)).toEqual(there.toReversed())
})

test('loads the sheets for the first windows one after the other', async () => {
  await start(false)
  const { files } = client.platform
  const picture = createCanvas(4, 4).toBuffer('image/png')
  const sheets = ['skillIcon', 'sceneSkillIcon', 'buffIcon', 'sceneIcon'].map((name) => `res/imgs/icons/${name}`)
  for (const sheet of sheets) {
    files.put(`${sheet}.png`, picture)
    files.put(`${sheet}.plist`, '{"pixelsPerPoint": 1, "frames": {}}')
  }
  const loaded = () => files.reads.filter((path) => sheets.some((sheet) => path === `${sheet}.png`)).length
  app.sheetPreloader.startPreload()
  const counts: number[] = []
  for (let i = 0; i < 50; i++) {
    await client.load(1)
    counts.push(loaded())
  }
  // There are ten ticks between two sheets.
  expect(counts.indexOf(4)).toBeGreaterThanOrEqual(30)
  // Another role enters. Everything is already loaded.
  app.sheetPreloader.startPreload()
  await client.load(50)
  expect(loaded()).toBe(4)
})

test('files that are only needed later do not delay a map that the player waits for', async () => {
  await start(false)
  const { files } = client.platform
  const early = () => files.reads.filter((path) => /icons|music|face/.test(path))
  app.statusOverlays.showLoadingPanel()
  app.sheetPreloader.startPreload()
  app.preloadManager.preloadSounds()
  await client.load(60)
  expect(early()).toEqual([])
  app.statusOverlays.hideLoadingPanel()
  await client.load(60)
  expect(early()).toEqual(expect.arrayContaining(['res/imgs/icons/skillIcon.png', 'res/music/2004.mp3']))
})

test('files that are only needed later do not wait forever for one that never arrives', async () => {
  await start(false)
  const { files } = client.platform
  const { read } = files
  vi.spyOn(files, 'read').mockImplementation((path) =>
    path === 'hangs.png' ? new Promise(() => {}) : read.call(files, path),
  )
  app.loadManager.loadImage('hangs.png', undefined, {})
  await client.load(2)
  app.preloadManager.preloadSounds()
  await client.load(600)
  expect(files.reads).not.toContain('res/music/2004.mp3')
  await client.load(1500)
  expect(files.reads).toContain('res/music/2004.mp3')
})

test('music and sounds do not wait until the pictures of all windows are loaded', async () => {
  await start(false)
  const { files } = client.platform
  const { read } = files
  const arrivals: (() => void)[] = []
  vi.spyOn(files, 'read').mockImplementation(async (path) => {
    await new Promise<void>((arrive) => arrivals.push(arrive))
    return read.call(files, path)
  })
  app.sheetPreloader.startPreload()
  await client.load(20)
  const play = vi.fn()
  app.preloadManager.whenIdle(play)
  for (const arrive of arrivals) arrive()
  await client.load(20)
  expect(play).toHaveBeenCalledOnce()
})

test('a new window has its background at once', async () => {
  await start(false)
  app.sheetPreloader.startPreload()
  app.eventBus.announce(gameData.eventTypes.common_mapArrived)
  await client.load(60)
  const ground = client.show(app.uiFactory.newNxSprite())
  ground.loadOutPic('ui_panelBg1.png')
  expect(ground.width).toBeGreaterThan(0)
})

test('windows with many small pictures have them when they first open', async () => {
  client = await TestClient.onMap(places.town, { level: 300 })
  app.sheetPreloader.startPreload()
  await client.load(12 * windowPictures().length)
  const { layerManager, moduleManager, panelManager } = app
  const awaitedIn = (node: EngineNode): number =>
    Number(node instanceof NxSprite && node.isAwaited) + sumOf(node.children, awaitedIn)
  const windows = [
    () => moduleManager.openModule(MODULETYPE.daily),
    () => moduleManager.openModule(MODULETYPE.boss),
    () => moduleManager.openModule(MODULETYPE.vip, [PANELTABTYPE.pay]),
    () => panelManager.showPanel('WorldMapPanel'),
  ]
  const late = windows.map((open) => {
    open()
    const count = awaitedIn(layerManager.panelLayer)
    layerManager.closeAllPanels()
    return count
  })
  // Each window has one or two large pictures of its own, which load separately.
  expect(Math.max(...late)).toBeLessThan(3)
})

test('downloads expansion packs one after the other, and continues with the missing one after an interruption', async () => {
  await start(false)
  const { platform, scene } = client
  const view = { isShown: false, percent: 0 }
  scene.showUpdateView = () => Object.assign(view, { isShown: true })
  scene.clearUpdateView = () => Object.assign(view, { isShown: false })
  scene.setProgress = (percent) => Object.assign(view, { percent })
  const { kuozhanUpdateAllComplete, kuozhan_singleFinish } = gameData.eventTypes
  const events: number[] = []
  for (const id of [kuozhanUpdateAllComplete, kuozhan_singleFinish]) {
    app.eventBus.addEventListener(id, ({ type }) => events.push(type), events)
  }
  const arrive = async (files: Record<string, Uint8Array>) => {
    platform.downloads.at(-1)?.arrive(zipSync(files))
    await client.load(1)
  }

  const first = startDownloadPackages(['map1', 'figure1'], true)
  await arrive({ 'imgs/map/a.jpg': new Uint8Array(1) })
  expect(view).toEqual({ isShown: true, percent: 50 })
  platform.downloads.at(-1)?.progress(1, 2)
  expect(view.percent).toBe(75)
  for (let tries = 0; tries < 4; tries++) {
    platform.downloads.at(-1)?.break()
    await client.load(1)
  }
  expect(await first).toBe(false)
  expect([view.isShown, events]).toEqual([false, []])
  expect(['res/map1', 'res/imgs/map/a.jpg', 'res/figure1'].map((path) => platform.files.exists(path))).toEqual([
    true,
    true,
    false,
  ])

  // One download in the background, and another one for the same pack before it arrives.
  const second = startDownloadPackages(['figure1'], false)
  const third = startDownloadPackages(['map1', 'figure1'], true)
  await arrive({ 'imgs/figures/a.png': new Uint8Array(1) })
  expect(await Promise.all([second, third])).toEqual([true, true])
  expect(events).toEqual([kuozhan_singleFinish, kuozhanUpdateAllComplete, kuozhan_singleFinish])
  expect(asked()).toEqual(['res/map1.zip', ...Array(5).fill('res/figure1.zip')])
  expect(await startDownloadPackages([], true)).toBe(true)
  expect(events).toHaveLength(3)
})
