import { zipSync } from 'fflate'
import { afterEach, expect, test, vi } from 'vitest'
import { TestClient } from '../../test/client'
import { app, gameData } from '../core/app'
import { FileTemplateInfo } from '../data/tables/FileTemplateInfo'
import { table, templateFile } from '../data/tables/templateFile'

const LOCAL = 'res/data/localVersion.txt'

let client: TestClient
afterEach(() => vi.restoreAllMocks())

/** Starts the client with the version file of an earlier run. */
async function start(local: string, isDownload = true) {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  client = await TestClient.start({ settings: { isDownload } })
  client.platform.files.writeText(LOCAL, local)
  const done = vi.fn()
  app.versionControl.init(done)
  return done
}
async function answer(path: string, content: Uint8Array | string | undefined) {
  await client.load()
  const download = client.platform.downloads.findLast(({ url }) => url.startsWith(`/res/data/${path}.zip`))
  const bytes = typeof content === 'string' ? new TextEncoder().encode(content) : content
  if (bytes) download?.arrive(zipSync({ [`${path}.txt`]: bytes }))
  else download?.break()
  await client.load()
}
/** Returns which of the files a to d are outdated. */
const outdated = () => ['a', 'b', 'c', 'd'].filter((path) => app.versionControl.fileIsInLocal(path)).join('')

test.each([
  {
    name: 'newer versions',
    local: '12:a,b',
    vs: [
      [11, 'd'],
      [13, 'bc'],
    ],
    version: 13,
    stale: 'abc',
  },
  { name: 'nothing new', local: '12:a', vs: [[12, 'c']], version: 12, stale: 'a' },
  {
    name: 'a new device',
    local: '',
    vs: [
      [1, 'a'],
      [2, 'b'],
    ],
    version: 2,
    stale: 'ab',
  },
  { name: 'an empty list', local: '5:', vs: [], version: 5, stale: '' },
  { name: 'a damaged list', local: 'a,b', vs: [[3, 'c']], version: 3, stale: 'c' },
] as const)('finds the outdated files: $name', async ({ local, vs, version, stale }) => {
  const done = await start(local)
  await answer('version', JSON.stringify({ vs: vs.map(([v, ps]) => ({ v, ps: [...ps] })) }))
  expect(done).toHaveBeenCalledOnce()
  expect(app.versionControl.getCurrentVersion()).toBe(version)
  expect(outdated()).toBe(stale)
})

test.each([
  ['damaged', '{"vs": [{"v": 13, "ps": ["c"]}, {"v": 14}]}'],
  ['no JSON', '<html>'],
])('a version file that is %s changes nothing, and the game continues', async (_, text) => {
  const done = await start('12:a')
  await answer('version', text)
  expect(done).toHaveBeenCalledOnce()
  expect(outdated()).toBe('a')
  expect(app.versionControl.getCurrentVersion()).toBe(12)
})

test('the game continues without the download server, and in builds that need none', async () => {
  const done = await start('12:a')
  for (let tries = 0; tries < 4; tries++) {
    expect(done).not.toHaveBeenCalled()
    await answer('version', undefined)
  }
  expect(done).toHaveBeenCalledOnce()
  client.dispose()
  expect(await start('12:a', false)).toHaveBeenCalledOnce()
  expect(client.platform.downloads).toEqual([])
})

test('stores downloaded files later, several at a time', async () => {
  await start('12:a,b,c')
  const { files } = client.platform
  client.tick(700)
  app.versionControl.setFileToLocal('d')
  client.tick(700)
  expect(files.readText(LOCAL)).toBe('12:a,b,c')
  app.versionControl.setFileToLocal('a')
  client.tick(100)
  app.versionControl.setFileToLocal('b')
  client.tick(499)
  expect(files.readText(LOCAL)).toBe('12:a,b,c')
  client.tick()
  expect(files.readText(LOCAL)).toBe('12:c')
  app.versionControl.clearAllFile()
  client.tick(600)
  expect(files.readText(LOCAL)).toBe('12:')
})

test.each([
  ['rejects packs that do not match the version file', { 'new.zip': [3, 'abc'] }, false],
  ['accepts packs if the version file contains no checksums', null, true],
])('%s', async (_, seals, isAccepted) => {
  await start('')
  await answer('version', JSON.stringify({ vs: [], seals }))
  const arrived = vi.fn()
  app.loadManager.preload('new.txt', arrived)
  await client.load()
  for (let tries = 0; tries < 4; tries++) {
    client.platform.downloads.at(-1)?.arrive(zipSync({ 'new.txt': new Uint8Array(9) }))
    await client.load()
  }
  expect(arrived).toHaveBeenCalledWith('new.txt', isAccepted)
  expect(client.platform.files.exists('new.txt')).toBe(isAccepted)
})

test('the list of all files contains the files for tasks and levels', async () => {
  await start('')
  await answer('version', '{"vs": []}')
  const rows = [
    { path: 'a', level: 3, taskId: 0, delTaskId: 0 },
    { path: 'b', level: 0, taskId: 7, delTaskId: 8 },
  ]
  await answer('files', templateFile([table(1, FileTemplateInfo, rows)]))
  const { fileTemplateList } = gameData.templates
  expect(fileTemplateList.allFiles).toEqual(['a', 'b'])
  expect(fileTemplateList.highestLevel).toBe(3)
  expect([fileTemplateList.getListByLevel(3), fileTemplateList.getListByTaskId(7)]).toEqual([['a'], ['b']])
  expect([fileTemplateList.getListByDelTaskId(8), fileTemplateList.getListByLevel(7)]).toEqual([['b'], []])
})

test('ignores a damaged list of all files', async () => {
  await start('')
  await answer('version', '{"vs": []}')
  await answer('files', new Uint8Array([0, 0, 0, 0, 1, 1]))
  expect(console.warn).toHaveBeenCalledWith(expect.stringContaining('files.txt'))
  expect(gameData.templates.fileTemplateList.allFiles).toEqual([])
})
