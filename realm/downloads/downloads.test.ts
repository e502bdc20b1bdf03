import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { TemplateRegistry } from '../../src/data/tables/TemplateRegistry'
import { fill } from '../../src/data/tables/templateFile'
import { download } from '../../src/platform/browser/download'
import { fetchFiles } from '../../src/platform/downloads/fetchFiles'
import { unpack } from '../../src/platform/downloads/unpack'
import { createHeadlessPlatform } from '../../src/platform/headless/createHeadlessPlatform'
import { setPlatform } from '../../src/platform/Platform'
import type { Realm } from '../Realm'
import { TestRealm } from '../testing/TestRealm'
import { DownloadServer } from './DownloadServer'

let folder: string
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'content-'))
})
afterEach(() => rmSync(folder, { recursive: true }))

/** Writes files of these sizes. The hash is made up from the size. */
function build(files: Record<string, number>) {
  for (const [path, size] of Object.entries(files)) {
    mkdirSync(dirname(join(folder, path)), { recursive: true })
    writeFileSync(join(folder, path), new Uint8Array(size))
  }
  const list = Object.entries(files).map(([path, size]) => [path, [size, `hash of ${size}`]])
  writeFileSync(join(folder, 'files.json'), JSON.stringify(Object.fromEntries(list)))
}
const namesIn = async (pack?: Uint8Array) => pack && [...(await unpack(pack)).keys()]

test('a pack contains files that belong together', async () => {
  build({
    'res/face.png': 1,
    'res/face@2x.png': 2,
    'res/face.plist': 3,
    'res/facets.png': 4,
    'res/imgs/figures/fox_1.png': 5,
    'res/imgs/map/forest/1.png': 6,
  })
  const templates = new TemplateRegistry()
  fill(templates.mapTemplateList, [{ mapId: 9, tileFolder: 'forest' }])
  fill(templates.figureTemplateList, [{ resName: 'fox', _kuoZhanPkgPath: '2' }])
  const server = new DownloadServer({ templates } as Realm, folder)
  expect(await namesIn(server.makePack('res/face.zip'))).toEqual(['face.png', 'face@2x.png', 'face.plist'])
  expect(await namesIn(server.makePack('res/figure2.zip'))).toEqual(['imgs/figures/fox_1.png'])
  expect(await namesIn(server.makePack('res/map9.zip'))).toEqual(['imgs/map/forest/1.png'])
  // Packs are kept, so a second name for the same pack would use up memory.
  for (const path of ['res/fac.zip', 'face.zip', 'res/../files.zip', 'res/map09.zip'])
    expect(server.makePack(path)).toBeUndefined()
})

test('packs again only as long as files are missing', async () => {
  build({ 'res/face.png': 1, 'res/face.plist': 2 })
  rmSync(join(folder, 'res/face.png'))
  const server = new DownloadServer({ templates: new TemplateRegistry() } as Realm, folder)
  expect(await namesIn(server.makePack('res/face.zip'))).toEqual(['face.plist'])
  writeFileSync(join(folder, 'res/face.png'), 'drawn')
  const pack = server.makePack('res/face.zip')
  expect(await namesIn(pack)).toEqual(['face.png', 'face.plist'])
  expect(server.makePack('res/face.zip')).toBe(pack)
})

test('rebuilt files become the next version, with the right checksum', async () => {
  build({ 'res/a.txt': 1, 'res/b.txt': 1 })
  const server = new DownloadServer({ templates: new TemplateRegistry(), seconds: 5 } as Realm, folder)
  const versions = async () => {
    const files = await unpack(server.makePack('res/data/version.zip') ?? new Uint8Array())
    return JSON.parse(new TextDecoder().decode(files.get('version.txt')))
  }
  expect(await versions()).toEqual({ vs: [], seals: {} })
  build({ 'res/a.txt': 1, 'res/b.txt': 2, 'res/c.jpg': 3 })
  const { vs, seals } = await versions()
  expect(vs).toEqual([{ v: 5, ps: ['res/b.txt', 'res/c.jpg'] }])
  expect(seals['res/b.zip'][0]).toBe(server.makePack('res/b.zip')?.length)
  expect(seals['res/c.jpg'][0]).toBe(3)
})

test('a client downloads from the server', async () => {
  const host = await TestRealm.open()
  const address = `http://127.0.0.1:${host.port}/`
  setPlatform({ ...createHeadlessPlatform(), download })
  const files = await fetchFiles({ address, path: 'res/GameUI/ui.zip' })
  expect([...files.keys()]).toEqual(['res/GameUI/ui.data'])
  await expect(download(`${address}res/none.zip`)).rejects.toThrow('404')
})
