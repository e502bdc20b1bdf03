import { afterEach, expect, test, vi } from 'vitest'
import { HeadlessFiles } from '../headless/HeadlessFiles'
import { GrowingFont } from './GrowingFont'

vi.mock('@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-400-normal.woff2', () => ({
  default: '/whole',
}))
afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

test('loads the parts of the font in order and retries a part that failed', async () => {
  const shown = new Set<FontFace>()
  const sizes = () => Array.from(shown, (face) => Reflect.get(face, 'size'))
  class Face {
    size: number
    constructor(_name: string, { length }: Uint8Array) {
      this.size = length
    }
    load = async () => this
  }
  vi.stubGlobal('FontFace', Face)
  vi.stubGlobal('document', { fonts: shown })
  vi.stubGlobal('fetch', async () => new Response(new Uint8Array(3)))
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const files = new HeadlessFiles()
  files.put('res/fonts/start.woff2', new Uint8Array(1))
  files.put('res/fonts/game.woff2', new Uint8Array(2))
  files.put('res/fonts/game.txt', '江湖')
  const font = new GrowingFont(files)

  await font.grow('start')
  const read = vi.spyOn(files, 'read').mockRejectedValueOnce(new Error('The connection is lost'))
  expect([await font.grow('game'), sizes(), warn.mock.calls.length]).toEqual([false, [1], 1])
  // Calls wait for the one before. No font is loaded again, or for a text whose characters are there.
  const steps = [['game'], ['whole', '江湖 88'], ['whole', '江河'], ['game']] as const
  expect(await Promise.all(steps.map(([part, text]) => font.grow(part, text)))).toEqual([true, false, true, false])
  expect(sizes()).toEqual([3])
  // Players change a text with each key.
  expect(read.mock.calls.filter(([path]) => path === 'res/fonts/game.txt')).toHaveLength(1)
})
