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

/** Responds to each attempt with the next arrival. `undefined` breaks the connection. */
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

test('unpacks a zip into its folder and leaves other files as they are', async () => {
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
  { name: 'truncated pack', arrival: good.subarray(0, good.length - 30) },
  { name: 'web page instead of the pack', arrival: bytes('<html>') },
])('tries again after a $name', async ({ arrival }) => {
  expect((await fetch('a.zip', [arrival, arrival, arrival, good])).size).toBe(2)
})

test('accepts only files with the announced size and hash', async () => {
  const seal = [1, digest.replace('2', '3')] as const
  await expect(fetch('a.txt', [bytes('x'), bytes('x'), bytes('x'), bytes('x')], seal)).rejects.toThrow('expected size')
  platform = createHeadlessPlatform()
  setPlatform(platform)
  expect((await fetch('a.txt', [bytes('xx'), bytes('y'), bytes('x')], [1, digest])).size).toBe(1)
})

test.each(['../a.js', 'a/../../b', '/etc/a', 'C:\\a', 'a\\..\\b', './a', 'a//b', '..'])(
  'rejects a pack that contains the path %s',
  async (name) => {
    await expect(unpack(zipSync({ 'a.png': bytes('picture'), [name]: bytes('evil') }))).rejects.toThrow(
      'outside of its folder',
    )
  },
)

test('rejects a zip bomb before unpacking it', async () => {
  const bomb = zipSync({ a: new Uint8Array(600_000), b: new Uint8Array(600_000) })
  await expect(unpack(bomb, 1_000_000)).rejects.toThrow('more than')
  expect((await unpack(bomb, 1_200_000)).size).toBe(2)
})
