import { zipSync } from 'fflate'
import { beforeEach, expect, test, vi } from 'vitest'
import type { AppContext } from '../../app/AppContext'
import type { GameData } from '../../app/GameData'
import { NoSuchFile } from '../../platform/downloads/NoSuchFile'
import { createHeadlessPlatform, type HeadlessPlatform } from '../../platform/headless/createHeadlessPlatform'
import { setPlatform } from '../../platform/Platform'
import { app, gameData, setApp, setGameData } from '../app'
import { FrameTicker } from '../FrameTicker'
import { clearReports } from '../log'
import { ServerTimeInfo } from '../ServerTimeInfo'
import { DownloadManager } from './DownloadManager'

let platform: HeadlessPlatform
let loader: DownloadManager
let stale: Set<string>

beforeEach(() => {
  platform = createHeadlessPlatform({ content: 'nowhere' })
  setPlatform(platform)
  stale = new Set()
  const versionControl = {
    fileIsInLocal: (path: string) => stale.has(path),
    setFileToLocal: (path: string) => stale.delete(path),
    getSeal: () => undefined,
  }
  const serverTime = new ServerTimeInfo()
  setGameData({ serverTime, gameConfig: { downloadUrl: 'host/' } } as GameData)
  setApp({ ticker: new FrameTicker(), versionControl } as unknown as AppContext)
  loader = new DownloadManager()
  loader.start()
  clearReports()
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  return () => {
    loader.clear()
    warn.mockRestore()
  }
})

async function ticks(count: number) {
  for (let i = 0; i < count; i++) {
    await new Promise(setImmediate)
    platform.clock.advance(16)
    app.ticker.tick(0.016)
  }
  await new Promise(setImmediate)
}
/** The paths of all downloads so far, in order. */
const asked = () => platform.downloads.map(({ url }) => url.replace(/^host\/|\?0\.\d+$/g, ''))
async function arrive(path: string, files: Record<string, string> = {}) {
  const contents = Object.entries(files).map(([name, text]) => [name, new TextEncoder().encode(text)])
  platform.downloads[asked().lastIndexOf(path)]?.arrive(zipSync(Object.fromEntries(contents)))
  await ticks(2)
}
async function breakOff(path: string) {
  platform.downloads[asked().lastIndexOf(path)]?.break()
  await ticks(1)
}
const textOf = (data: unknown) => new TextDecoder().decode(data as Uint8Array)

test('downloads missing and outdated files before loading them', async () => {
  const loaded: string[] = []
  const load = (path: string) => loader.loadBinary(path, ({ data }) => loaded.push(textOf(data)), {})
  platform.files.put('res/here.txt', 'here')
  platform.files.put('res/old.txt', 'old')
  for (const path of ['res/old.txt', 'res/old.plist']) stale.add(path)
  load('res/here.txt')
  load('res/old.txt')
  load('res/missing.txt')
  await ticks(12)
  expect(asked()).toEqual(['res/old.zip', 'res/missing.zip'])
  await arrive('res/old.zip', { 'old.txt': 'new', 'old.plist': 'new' })
  await arrive('res/missing.zip', { 'missing.txt': 'found', 'beside.txt': 'too' })
  load('res/beside.txt')
  await ticks(2)
  expect(loaded).toEqual(['here', 'new', 'found', 'too'])
  expect(stale.size).toBe(0)
  expect(asked()).toHaveLength(2)
})

test('downloads three requested files at a time, and preloads one at a time after them', async () => {
  const preloaded = vi.fn()
  for (const path of ['l1.mp3', 'l2.mp3']) loader.preload(path, preloaded, 3)
  for (const path of ['t1.mp3', 't2.mp3']) loader.preload(path, preloaded, 2)
  for (const path of ['1.mp3', '2.mp3', '3.mp3', '4.mp3', 'l2.mp3']) loader.loadSound(path, undefined, {})
  const askAgain = () => loader.loadSound('1.mp3', undefined, {})
  await ticks(9)
  expect(asked()).toEqual([])
  askAgain()
  await ticks(1)
  expect(asked()).toEqual(['1.mp3'])
  askAgain()
  await ticks(100)
  expect(asked()).toEqual(['1.mp3', '2.mp3', '3.mp3'])
  for (const path of ['2.mp3', '1.mp3', '3.mp3']) await arrive(path)
  await ticks(100)
  expect(asked().slice(3)).toEqual(['4.mp3', 'l2.mp3'])
  for (const path of ['4.mp3', 'l2.mp3']) await arrive(path)
  for (const path of ['t1.mp3', 't2.mp3', 'l1.mp3']) {
    await ticks(100)
    expect(asked().slice(5).at(-1)).toBe(path)
    await arrive(path)
  }
  expect(preloaded.mock.calls.map(([path]) => path)).toEqual(['l2.mp3', 't1.mp3', 't2.mp3', 'l1.mp3'])
})

test('tries a failed download four times and again later, until the waiting load gets its file', async () => {
  const first = vi.fn()
  const second = vi.fn()
  const preloaded = vi.fn()
  loader.loadBinary('a.txt', first, {})
  loader.preload('a.txt', preloaded)
  await ticks(10)
  for (let tries = 1; tries <= 4; tries++) {
    expect(asked()).toHaveLength(tries)
    await breakOff('a.zip')
  }
  await ticks(100)
  expect(asked()).toHaveLength(4)
  expect(preloaded).toHaveBeenCalledExactlyOnceWith('a.txt', false)
  expect(first).not.toHaveBeenCalled()

  // The download is retried by itself. A later request gets the file too.
  await ticks(35)
  loader.loadBinary('a.txt', second, {})
  await breakOff('a.zip')
  await arrive('a.zip', { 'a.txt': 'at last' })
  expect([first, second].map(({ mock }) => textOf(mock.calls[0]?.[0].data))).toEqual(['at last', 'at last'])
})

test('does not retry a file that the server lacks until it is requested again', async () => {
  const [first, second] = [vi.fn(), vi.fn()]
  loader.loadBinary('a.txt', first, {})
  await ticks(10)
  platform.downloads[0]?.break(new NoSuchFile())
  await ticks(1000)
  expect(asked()).toEqual(['a.zip'])
  loader.loadBinary('a.txt', second, {})
  await ticks(12)
  await arrive('a.zip', { 'a.txt': 'new' })
  expect(second).toHaveBeenCalledOnce()
})

test('reports a failure if the pack does not contain the requested file', async () => {
  const preloaded = vi.fn()
  loader.preload('a.txt', preloaded)
  await ticks(10)
  await arrive('a.zip', { 'b.txt': 'other' })
  expect(preloaded).toHaveBeenCalledWith('a.txt', false)
})

test('skips a download when the last owner has released the file', async () => {
  const [first, second] = [{}, {}]
  const callback = vi.fn()
  for (const path of ['a.mp3', 'b.mp3']) loader.loadSound(path, callback, first)
  loader.loadSound('b.mp3', callback, second)
  await ticks(5)
  for (const path of ['a.mp3', 'b.mp3']) loader.releaseQuote(path, first)
  await ticks(20)
  expect(asked()).toEqual(['b.mp3'])
  await arrive('b.mp3')
  expect(callback).toHaveBeenCalledOnce()
})

test('does not download a file that another pack has brought meanwhile', async () => {
  const callback = vi.fn()
  loader.preload('a.png', () => {})
  loader.preload('b.plist', callback)
  for (const path of ['1.mp3', '2.mp3']) loader.preload(path, () => {})
  await ticks(1)
  platform.files.put('b.plist', '{}')
  await ticks(20)
  expect(callback).toHaveBeenCalledWith('b.plist', true)
})

test('preloads the files for tasks and levels', async () => {
  const list = {
    highestLevel: 5,
    allFiles: ['1.mp3', '2.mp3', '3.mp3'],
    getListByTaskId: (id: number) => (id === 7 ? ['1.mp3'] : ['2.mp3']),
    getListByDelTaskId: (id: number) => (id === 8 ? ['1.mp3'] : []),
    getListByLevel: () => ['3.mp3'],
  }
  setGameData({ ...gameData, templates: { fileTemplateList: list } } as unknown as GameData)
  loader.doTaskPreload(7)
  loader.doTaskPreload(8)
  loader.doLevelPreload(5)
  await ticks(100)
  expect(asked()).toEqual(['2.mp3'])
  await arrive('2.mp3')
  await ticks(100)
  expect(asked()).toEqual(['2.mp3', '3.mp3'])
  await arrive('3.mp3')
  loader.doLevelPreload(6)
  await ticks(100)
  expect(asked()).toEqual(['2.mp3', '3.mp3', '1.mp3'])
})
