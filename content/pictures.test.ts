import { existsSync, readFileSync } from 'node:fs'
import sharp from 'sharp'
import { expect, test, vi } from 'vitest'
import type { FileList } from '../src/platform/browser/BrowserFiles'
import type { SheetDescription, SheetFrame } from '../src/platform/engine/SheetDescription'
import { parcel } from './art/interface/goods/kit'
import { draw } from './art/interface/recipes'
import { filesIn } from './IncrementalBuild'
import { addFrames, expand, isDrawn, listedPictures } from './pictures'
import { icons } from './tables/screen'

test.each([
  ['a.png', ['a.png']],
  ['a{1,x}.png', ['a1.png', 'ax.png']],
  ['a{08-10}_{1-2}.png', ['a08_1.png', 'a08_2.png', 'a09_1.png', 'a09_2.png', 'a10_1.png', 'a10_2.png']],
])('%s stands for %j', (line, names) => expect(expand(line)).toEqual(names))

/** Finds the pictures that code and layouts mention. */
const named = { code: /'((?!res\/)\w+\/[\w/.]+\.(?:png|jpg))'/g, layout: /outPic: '([^']+)'/g }
test('every picture that code or a layout mentions is drawn', () => {
  const drawn = listedPictures()
  const isThere = (name: string) => drawn.has(name) || existsSync(`dist/content/res/GameUI/outPic/${name}`)
  const missing = filesIn('src', '.ts')
    .filter((file) => !file.endsWith('.test.ts'))
    .flatMap((file) => {
      const names = [...readFileSync(file, 'utf8').matchAll(named[file.endsWith('.layout.ts') ? 'layout' : 'code'])]
      return names
        .map(([, name = '']) => name)
        .filter((name) => !isThere(name))
        .map((name) => `${name} in ${file}`)
    })
  expect(missing).toEqual([])
})

test('the first sheet has all pictures that players see before they enter the game', () => {
  const frames = JSON.parse(readFileSync('dist/content/res/GameUI/outPic/luaGameUI0.plist', 'utf8')).frames
  const panels = [
    'dialogs/AlertPanel.layout',
    'inputs/InputLabelController',
    'overlays/LoadingPanel.layout',
    'overlays/LoginWaitingPanel',
  ]
  const files = [...filesIn('src/start', '.ts'), ...panels.map((panel) => `src/ui/${panel}.ts`)]
  const missing = files
    .filter((file) => !/effects|test|gallery/.test(file))
    .flatMap((file) =>
      [...readFileSync(file, 'utf8').matchAll(/'((?:bar|\w+New)\/\w+\.png)'/g)].map(([, name = '']) => name),
    )
    .filter((name) => !(name in frames))
  expect(missing).toEqual([])
})

test('every listed picture has its own drawing', () => {
  expect([...listedPictures()].filter((name) => !isDrawn(name))).toEqual([])
})
test('every function icon has a picture', () => {
  const drawn = listedPictures()
  expect(icons.map(({ icon }) => icon).filter((name) => !drawn.has(name))).toEqual([])
})
test("a layout's picture that is neither listed nor drawn yet shows a parcel, and the build warns", () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const lists = new Map([
    ['luaGameUI1', ['iconNew/known.png']],
    ['loose', []],
  ])
  addFrames({ faults: [] }, lists, ['iconNew/known.png', 'iconNew/notYet.png'])
  expect(lists.get('luaGameUI1')).toEqual(['iconNew/known.png', 'iconNew/notYet.png'])
  expect(warn.mock.calls.flat()).toEqual([expect.stringContaining('iconNew/notYet.png')])
  for (const name of ['iconNew/notYet.png', 'goods/999999.png']) expect(draw(name).body).toContain(parcel())
})

const built: FileList = JSON.parse(readFileSync('dist/content/files.json', 'utf8'))
test('no two files have names that differ only in case, which Windows and macOS ignore', () => {
  const names = Object.keys(built).map((file) => file.toLowerCase())
  expect(names.filter((name, i) => names.indexOf(name) < i)).toEqual([])
})

const sheets = Object.keys(built).filter((file) => built[file]?.[0] && file.endsWith('.plist'))
test.each(sheets)('the frames of %s do not overlap and are inside its picture', async (path) => {
  const file = `dist/content/${path}`
  const { frames, pixelsPerPoint }: SheetDescription = JSON.parse(readFileSync(file, 'utf8'))
  const { width = 0, height = 0 } = await sharp(file.replace('.plist', '.png')).metadata()
  // Identical pictures share a place.
  const places = [...new Map(Object.values(frames).map((frame) => [`${frame.x} ${frame.y}`, frame])).values()]
  const outside = places.filter(
    (f) => (f.x + f.width) * pixelsPerPoint > width || (f.y + f.height) * pixelsPerPoint > height,
  )
  const overlap = (a: SheetFrame, b: SheetFrame) =>
    a !== b && a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height
  expect([outside, places.filter((a) => places.some((b) => overlap(a, b)))]).toEqual([[], []])
})
