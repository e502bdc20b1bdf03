import { createCanvas } from '@napi-rs/canvas'
import { beforeEach, expect, test, vi } from 'vitest'
import { takeFaults } from '../../../test/tripwires'
import type { AppContext } from '../../app/AppContext'
import type { GameData } from '../../app/GameData'
import { engineLoader } from '../../platform/engine/EngineLoader'
import type { SheetDescription } from '../../platform/engine/SheetDescription'
import { spriteFrameCache } from '../../platform/engine/SpriteFrameCache'
import { textureCache } from '../../platform/engine/TextureCache'
import { createHeadlessPlatform, type HeadlessPlatform } from '../../platform/headless/createHeadlessPlatform'
import { setPlatform } from '../../platform/Platform'
import { app, setApp, setGameData } from '../app'
import { FrameTicker } from '../FrameTicker'
import { clearReports } from '../log'
import { ServerTimeInfo } from '../ServerTimeInfo'
import { PackageResourceLoader } from './PackageResourceLoader'
import type { ResourceLoader } from './ResourceLoader'

const picture = (width: number, height: number) => createCanvas(width, height).toBuffer('image/png')
const place = { x: 0, y: 0, width: 8, height: 8, left: 0, top: 0, sourceWidth: 8, sourceHeight: 8 }
const sheet: SheetDescription = { pixelsPerPoint: 1, frames: { 'sword.png': place } }

let platform: HeadlessPlatform
let loader: ResourceLoader
let warn: ReturnType<typeof vi.spyOn>

beforeEach(() => {
  platform = createHeadlessPlatform()
  setPlatform(platform)
  platform.files.put('a.png', picture(30, 20))
  platform.files.put('b.jpg', createCanvas(40, 10).toBuffer('image/jpeg'))
  platform.files.put('goods.png', picture(16, 16))
  platform.files.put('goods.plist', JSON.stringify(sheet))
  const serverTime = new ServerTimeInfo()
  setGameData({ serverTime } as GameData)
  setApp({ ticker: new FrameTicker() } as unknown as AppContext)
  serverTime.start()
  loader = start(new PackageResourceLoader())
  clearReports()
  warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  return () => {
    loader.clear()
    warn.mockRestore()
  }
})

function start<T extends ResourceLoader>(loader: T) {
  loader.start()
  return loader
}

/** Runs one step of the loader, which takes two frames, and waits for the files that it reads. */
async function step(milliseconds = 32) {
  for (let frame = 0; frame < 2; frame++) {
    platform.clock.advance(milliseconds / 2)
    app.ticker.tick(milliseconds / 2000)
  }
  await new Promise(setImmediate)
}

test('starts as many loads per second on slow pages as on fast ones', async () => {
  await step()
  for (const path of ['a.png', 'b.jpg', 'goods.png']) loader.loadImage(path, undefined, {})
  platform.clock.advance(100)
  app.ticker.tick(0.1)
  await new Promise(setImmediate)
  expect(platform.files.reads).toEqual(['a.png', 'b.jpg', 'goods.png'])
})

test('reads a picture once and calls its owners back, the newest first', async () => {
  const calls: string[] = []
  const first = {}
  const second = {}
  const late = {}
  loader.loadImage('a.png', () => calls.push('first'), first)
  loader.loadImage('a.png', () => calls.push('second'), second)
  loader.loadImage('a.png', () => calls.push('first again'), first)
  expect(calls).toEqual([])
  await step()
  expect(calls).toEqual(['second', 'first'])
  expect(textureCache.get('a.png')).toMatchObject({ width: 30, height: 20 })
  loader.loadImage('a.png', (entry) => calls.push(entry.path), late)
  expect(calls).toEqual(['second', 'first', 'a.png'])
  expect(platform.files.reads).toEqual(['a.png'])
})

test('starts one load per step, those with `toFront` before the others', async () => {
  loader.loadImage('a.png', undefined, loader)
  loader.loadImage('b.jpg', undefined, loader)
  loader.loadPlist('goods.png', undefined, loader, undefined, true)
  await step()
  expect(spriteFrameCache.get('sword.png')?.width).toBe(8)
  expect(textureCache.get('a.png')).toBeUndefined()
  await step()
  await step()
  expect(textureCache.get('b.jpg')).toMatchObject({ width: 40, height: 10 })
})

test.each([
  { name: 'never', releaseType: 0, kept: 1e9 },
  { name: 'at once', releaseType: 1, kept: 0 },
  { name: 'ten seconds later', releaseType: 2, kept: 9_900 },
])('frees a sheet without owners: $name', async ({ releaseType, kept }) => {
  const [first, second] = [{}, {}]
  loader.loadPlist('goods.png', undefined, first, releaseType)
  loader.loadPlist('goods.png', undefined, second)
  await step()
  loader.releaseSheetQuote('goods.png', first)
  await step(20_000)
  expect(spriteFrameCache.get('sword.png')).toBeDefined()
  loader.releaseSheetQuote('goods.png', second)
  if (kept) await step(kept)
  expect(spriteFrameCache.get('sword.png')).toBeDefined()
  if (releaseType === 0) return
  await step(400)
  expect(spriteFrameCache.get('sword.png')).toBeUndefined()
  expect(textureCache.get('goods.png')).toBeUndefined()
  loader.loadPlist('goods.png', undefined, first)
  await step()
  expect(spriteFrameCache.get('sword.png')).toBeDefined()
})

test('shows a picture only on widgets that still wait for it', async () => {
  const widget = { loadPending: false, loadTexture: vi.fn() }
  const button = { loadPending: false, loadTextureNormal: vi.fn() }
  const sprite = { loadPending: false, setFrame: vi.fn() }
  const done = vi.fn()
  loader.loadWidgetTexture(widget, 'a.png', done)
  loader.loadWidgetTexture(button, 'a.png', done)
  loader.loadSheetFrame(sprite, 'goods.png', 'sword.png', done)
  loader.releaseWidgetQuote('a.png', widget)
  await step()
  await step()
  expect(widget.loadTexture).not.toHaveBeenCalled()
  expect(button.loadTextureNormal).toHaveBeenCalledWith('a.png')
  expect(sprite.setFrame).toHaveBeenCalledWith('sword.png')
  expect(done).toHaveBeenCalledTimes(2)
})

test('calls the other owners back even if one throws or another is removed', async () => {
  const calls: string[] = []
  const owners = ['a', 'b', 'c', 'd'].map((name) => ({ name }))
  const [, b] = owners
  for (const owner of owners) {
    const callback = () => {
      calls.push(owner.name)
      if (owner.name === 'd' && b) loader.releaseQuote('a.png', b)
      if (owner.name === 'c') throw new Error('own fault')
    }
    loader.loadImage('a.png', callback, owner)
  }
  await step()
  expect(calls).toEqual(['d', 'c', 'a'])
  expect(takeFaults()).toEqual([expect.stringContaining('own fault')])
})

test.each([
  { name: 'missing picture', path: 'no.png' },
  { name: 'damaged picture', path: 'bad.png', content: 'no picture' },
  { name: 'sheet without description', path: 'a.png' },
  { name: 'sheet with a damaged description', path: 'goods.png', plist: '{"frames":' },
  { name: 'sheet with an empty description', path: 'goods.png', plist: 'null' },
])('a $name is not cached and is reported once', async ({ path, content, plist }) => {
  if (content) platform.files.put(path, content)
  if (plist) platform.files.put('goods.plist', plist)
  const done = vi.fn()
  const load = () =>
    content || path === 'no.png' ? loader.loadImage(path, done, {}) : loader.loadPlist(path, done, {})
  load()
  await step()
  load()
  await step()
  expect(done).toHaveBeenCalledTimes(2)
  expect(warn).toHaveBeenCalledOnce()
  expect(textureCache.get(path)).toBeUndefined()
  expect(spriteFrameCache.get('sword.png')).toBeUndefined()
})

test('loads a failed picture again for its owners, and at once when a new owner requests it', async () => {
  const read = vi.spyOn(platform.files, 'read').mockRejectedValue(new Error('No connection'))
  const [sprite, other] = [0, 1].map(() => ({ loadPending: false, loadTexture: vi.fn() }))
  const shown = vi.fn(() => textureCache.get('a.png')?.width)
  loader.loadWidgetTexture(sprite, 'a.png', shown)
  for (let second = 0; second < 60; second++) await step(1000)
  expect(read.mock.calls.length).toBeLessThan(8)
  expect(shown.mock.results).toMatchObject([{ value: undefined }])
  read.mockRestore()
  loader.loadWidgetTexture(other, 'a.png')
  await step()
  expect(shown.mock.results).toMatchObject([{ value: undefined }, { value: 30 }])

  vi.spyOn(platform.files, 'read').mockRejectedValueOnce(new Error('No connection'))
  loader.loadWidgetTexture(sprite, 'b.jpg')
  await step()
  expect(textureCache.get('b.jpg')).toBeUndefined()
  await step(2000)
  await step()
  expect(textureCache.get('b.jpg')).toBeDefined()
})

test('pictures of an announced sheet have their size at once, and appear when the sheet is loaded', async () => {
  await engineLoader.announceSheet('goods.png', 'goods.plist')
  const sword = spriteFrameCache.get('sword.png')
  expect([sword?.width, sword?.source.resource]).toEqual([8, undefined])
  loader.loadPlist('goods.png', undefined, {})
  await step()
  await step()
  expect(sword?.source).toMatchObject({ resource: expect.anything(), uploadMethodId: 'image', width: 16 })
  expect(spriteFrameCache.get('sword.png')).toBe(sword)
})

test('an announced sheet that the host has replaced shows the right pictures', async () => {
  await engineLoader.announceSheet('goods.png', 'goods.plist')
  const { read } = platform.files
  const sheet = new TextDecoder().decode(await platform.files.read('goods.plist'))
  // The new description is only found after the old picture was missing.
  vi.spyOn(platform.files, 'read').mockImplementation(async (path) => {
    const bytes = await read.call(platform.files, path)
    if (path === 'goods.png') platform.files.put('goods.plist', sheet.replace('"x":0', '"x":3'))
    return bytes
  })
  loader.loadPlist('goods.png', undefined, {})
  await step()
  await step()
  expect(spriteFrameCache.get('sword.png')).toMatchObject({ frame: { x: 3 }, source: { width: 16 } })
})

test('passes bytes and texts to the callback, and requests a text again only after a failure', async () => {
  const calls: unknown[] = []
  platform.files.put('table.txt', new Uint8Array([1, 2]))
  loader.loadBinary('table.txt', ({ data }) => calls.push(data), {})
  loader.loadBinary('none.txt', ({ data }) => calls.push(data), {})
  await step()
  await step()
  expect(calls.splice(0)).toEqual([new Uint8Array([1, 2]), undefined])
  const ask = async (answer: (request: HeadlessPlatform['requests'][number]) => void) => {
    loader.loadText('/servers', ({ data, error }) => calls.push(data ?? error))
    await step()
    platform.requests.forEach(answer)
    await step()
  }
  await ask((request) => request.fail())
  await ask((request) => request.answer('', 500))
  await ask((request) => request.answer('list'))
  await ask((request) => request.answer('new list'))
  expect(calls).toEqual(['No connection', 'The server answered 500', 'list', 'list'])
  expect(platform.requests).toHaveLength(3)
})

test('a load that was released meanwhile does not replace the result of a newer one', async () => {
  const owner = {}
  let arrive = (_bytes: Uint8Array) => {}
  vi.spyOn(platform.files, 'read').mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)))
  loader.loadImage('a.png', undefined, owner, 1)
  await step()
  loader.releaseQuote('a.png', owner)
  await step()
  loader.loadImage('a.png', undefined, owner)
  await step()
  arrive(picture(1, 1))
  await step()
  expect(textureCache.get('a.png')?.width).toBe(30)
})

test.each([
  { url: '/pay', data: undefined, address: /^\/pay\?0\.\d+$/, body: undefined },
  { url: '/pay?a=1', data: { name: '李&', age: 3 }, address: /^\/pay\?a=1&0\.\d+$/, body: 'name=%E6%9D%8E%26&age=3' },
])('posts to $url', async ({ url, data, address, body }) => {
  const callback = vi.fn()
  loader.post(url, callback, data)
  loader.post(url, callback, data)
  const [first, second] = platform.requests
  expect(first?.url).toMatch(address)
  expect(first?.options).toEqual({ method: 'POST', headers: { 'Accept-Charset': 'utf-8' }, body })
  first?.answer('fine')
  second?.answer('broken', 500)
  await step()
  expect(callback.mock.calls).toEqual([[undefined, 'fine'], [`load ${url} failed!`]])
})
