import { zipSync } from 'fflate'
import { beforeEach, expect, test } from 'vitest'
import { createHeadlessPlatform, type HeadlessPlatform } from '../headless/createHeadlessPlatform'
import { setPlatform } from '../Platform'
import { fetchFiles, type Seal } from './fetchFiles'
import { unpack } from './unpack'

let platform: HeadlessPlatform
beforeEach(() => {
  platform = createHeadlessPlatform()
  setPlatform(platform)
})

const bytes = (text: string) => new TextEncoder().encode(text)
const good = zipSync({ 'a.png': bytes('picture'), 'sub/b.txt': bytes('text') })
const digest = '2d711642b726b04401627ca9fbac32f5c8530fb1903cc4db02258717921a4881'

/** Each time that the file is asked for, the next of these comes; nothing is a broken connection. */
async function fetch(path: string, arrivals: (Uint8Array | undefined)[], seal?: Seal) {
  const files = fetchFiles({ address: '/', path, seal })
  files.catch(() => {})
  for (const [i, arrival] of arrivals.entries()) {
    await new Promise(setImmediate)
    if (arrival) platform.downloads[i]?.arrive(arrival)
    else platform.downloads[i]?.break()
  }
  return files
}

test('a pack is unpacked into its own folder, other files stay as they are', async () => {
  const files = await fetch('res/map/a.zip', [good])
  expect([...files]).toEqual([
    ['res/map/a.png', bytes('picture')],
    ['res/map/sub/b.txt', bytes('text')],
  ])
  platform = createHeadlessPlatform()
  setPlatform(platform)
  expect([...(await fetch('res/a.mp3', [bytes('sound')]))]).toEqual([['res/a.mp3', bytes('sound')]])
})

test.each([
  { name: 'broken connection', arrival: undefined },
  { name: 'pack that breaks off', arrival: good.subarray(0, good.length - 30) },
  { name: 'page in place of the pack', arrival: bytes('<html>') },
])('after a $name it is tried again', async ({ arrival }) => {
  expect((await fetch('a.zip', [arrival, arrival, arrival, good])).size).toBe(2)
})

test('only what the server has announced counts', async () => {
  const seal = [1, digest.replace('2', '3')] as const
  await expect(fetch('a.txt', [bytes('x'), bytes('x'), bytes('x'), bytes('x')], seal)).rejects.toThrow('announced')
  platform = createHeadlessPlatform()
  setPlatform(platform)
  expect((await fetch('a.txt', [bytes('xx'), bytes('y'), bytes('x')], [1, digest])).size).toBe(1)
})

test.each(['../a.js', 'a/../../b', '/etc/a', 'C:\\a', 'a\\..\\b', './a', 'a//b', '..'])(
  'a pack with the file %s is refused whole',
  async (name) => {
    await expect(unpack(zipSync({ 'a.png': bytes('picture'), [name]: bytes('evil') }))).rejects.toThrow('leads out')
  },
)

test('a pack that swells up is refused before it is unpacked', async () => {
  const bomb = zipSync({ a: new Uint8Array(600_000), b: new Uint8Array(600_000) })
  await expect(unpack(bomb, 1_000_000)).rejects.toThrow('more than')
  expect((await unpack(bomb, 1_200_000)).size).toBe(2)
})
