import { createHash } from 'node:crypto'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { HeadlessStore } from '../headless/HeadlessStore'
import { BrowserFiles } from './BrowserFiles'
import { versionedName } from './versionedName'

const hashOf = (content: string) => createHash('sha1').update(content).digest('hex').slice(0, 10)

/** Simulates a server with these files and no others. Its file list can differ from them. */
function serve(served: Record<string, string>, list = served, listName = 'files.1.json') {
  const entries = Object.entries(list).map(([path, content]) => [path, [content.length, hashOf(content)]])
  const page = `fetch('./${listName}')`
  const answers: Record<string, string> = {
    '/index.html': page,
    [`/${listName}`]: JSON.stringify(Object.fromEntries(entries)),
  }
  for (const [path, content] of Object.entries(served))
    answers[`/${versionedName(path, hashOf(list[path] ?? content))}`] = content
  vi.stubGlobal('fetch', async (url: string) => {
    const answer = answers[url]
    return new Response(answer, { status: answer === undefined ? 404 : 200 })
  })
  return page
}
async function open(served: Record<string, string>, { isHighResolution = false, list = served } = {}) {
  vi.stubGlobal('document', { documentElement: { outerHTML: serve(served, list) } })
  vi.stubGlobal('location', { href: '/index.html' })
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  return BrowserFiles.open('/', new HeadlessStore(), () => isHighResolution)
}
beforeEach(() => {
  // Skips the pauses between retries and the timeout for storage that does not respond.
  vi.stubGlobal('setTimeout', (run: () => void, milliseconds: number) => milliseconds <= 3000 && setImmediate(run))
})
afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})
const textOf = async (bytes: Promise<Uint8Array>) => new TextDecoder().decode(await bytes)

test('downloaded files replace shipped ones until they are removed', async () => {
  const files = await open({ 'res/a.txt': 'old' })
  expect(await textOf(files.read('res/a.txt'))).toBe('old')
  await files.write(
    new Map([
      ['res/a.txt', new TextEncoder().encode('new')],
      ['res/map1/b.txt', new Uint8Array(1)],
    ]),
  )
  expect(await textOf(files.read('res/a.txt'))).toBe('new')
  expect(['res', 'res/map1', 'res/map1/', 'res/map', 'map1'].map((path) => files.exists(path))).toEqual([
    true,
    true,
    true,
    false,
    false,
  ])
  files.remove('res/a.txt')
  files.remove('res/map1/b.txt')
  expect(await textOf(files.read('res/a.txt'))).toBe('old')
  expect(files.exists('res/map1')).toBe(false)
})

test('the client starts and downloads files even if storage never responds', async () => {
  vi.stubGlobal('indexedDB', { open: () => ({}) })
  const files = await open({})
  await files.write(new Map([['a.txt', new TextEncoder().encode('new')]]))
  expect(await textOf(files.read('a.txt'))).toBe('new')
})

test('stored files can still be read after the browser has refused to store others', async () => {
  const answer = (result?: unknown) => {
    const request = { result, onsuccess: () => {} }
    queueMicrotask(() => request.onsuccess())
    return request
  }
  const store = {
    getAllKeys: () => answer(['a.txt?']),
    get: () => answer(new TextEncoder().encode('stored')),
    delete: () => answer(),
    put: () => {
      throw new DOMException('The disk is full', 'QuotaExceededError')
    },
  }
  vi.stubGlobal('indexedDB', { open: () => answer({ transaction: () => ({ objectStore: () => store }) }) })
  const files = await open({})
  await files.write(new Map([['b.txt', new Uint8Array(1)]]))
  await new Promise(setImmediate)
  expect(await textOf(files.read('a.txt'))).toBe('stored')
})

test('rejects missing files and files with the wrong content', async () => {
  const files = await open({ 'a.txt': '<p>' }, { list: { 'a.txt': 'old', 'b.txt': 'lost' } })
  for (const path of ['a.txt', 'b.txt', 'c.txt']) await expect(files.read(path)).rejects.toThrow()
})

test('requests a file again after an error or an incomplete response', async () => {
  const files = await open({ 'a.txt': 'found' })
  const { fetch } = globalThis
  const broken = vi.fn(fetch).mockResolvedValueOnce(new Response('', { status: 502 }))
  vi.stubGlobal('fetch', broken.mockResolvedValueOnce(new Response('fou')))
  expect(await textOf(files.read('a.txt'))).toBe('found')
})

test('takes files that were requested early, and ignores missing ones', async () => {
  const files = await open({ 'a.txt': 'found' })
  files.fetchEarly(['a.txt', 'b.txt'])
  serve({})
  expect(await textOf(files.read('a.txt'))).toBe('found')
  await expect(files.read('a.txt')).rejects.toThrow()
})

test('reads newer versions if the host has replaced the files since the page was opened', async () => {
  const files = await open({ 'a.txt': 'old', 'b.txt': 'older' })
  const replaced = { 'a.txt': 'new', 'b.txt': 'newest' }
  serve(replaced, replaced, 'files.2.json')
  expect(await Promise.all(['a.txt', 'b.txt'].map((path) => textOf(files.read(path))))).toEqual(['new', 'newest'])
})

test('a high-resolution screen gets the @2x picture unless the plain one is newer', async () => {
  const shipped = { 'a.png': '1', 'a@2x.png': '2', 'b.png': '1' }
  expect((await open(shipped)).findHighResolution('a.png')).toBeUndefined()
  const files = await open(shipped, { isHighResolution: true })
  expect(files.findHighResolution('a.png')).toBe('a@2x.png')
  expect(files.findHighResolution('b.png')).toBeUndefined()
  await files.write(new Map([['a.png', new Uint8Array(1)]]))
  expect(files.findHighResolution('a.png')).toBeUndefined()
})

test('only a few files load at once, and the ground and windows overtake those that wait', async () => {
  const pictures = ['all.png', 'bag.png'].map((name) => `res/GameUI/outPic/${name}`)
  const names = ['1', '2', '3', '4', 'hero.png', ...pictures, 'res/imgs/map/ground.jpg']
  const list = Object.fromEntries([...names, 'res/GameUI/outPic/all.plist'].map((name) => [name, name]))
  const files = await open(list)
  const { fetch } = globalThis
  const requests: string[] = []
  const arrivals: (() => void)[] = []
  vi.stubGlobal('fetch', async (url: string) => {
    requests.push(url)
    await new Promise<void>((arrive) => arrivals.push(arrive))
    return fetch(url)
  })
  const reading = Promise.all(names.map((name) => files.read(name)))
  await expect.poll(() => arrivals).toHaveLength(4)
  for (const [i, next] of ['bag', 'ground', 'hero', 'all'].entries()) {
    arrivals[i]?.()
    await expect.poll(() => requests[4 + i]).toContain(next)
  }
  for (const arrive of arrivals) arrive()
  await reading
})
