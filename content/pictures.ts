import { readFileSync } from 'node:fs'
import { availableParallelism } from 'node:os'
import type { SheetDescription } from '../src/platform/engine/SheetDescription'
import { denseName } from '../src/platform/Files'
import type { Layout } from '../src/ui/layout/layout'
import { rowFrames, rowPictures } from './art/interface/fromTables'
import { draw, hasRecipe } from './art/interface/recipes'
import { encoded, pages } from './art/pages'
import { svg } from './art/picture'
import { filesIn, type Workshop } from './Workshop'

const SKIN = 'res/GameUI/outPic'
const ICONS = 'res/imgs/icons'
const LISTS = 'content/pictures'
/** Sheets that do not lie among the icons. */
const places: Record<string, string> = {
  luaGameUI0: `${SKIN}/luaGameUI0`,
  luaGameUI1: `${SKIN}/luaGameUI1`,
  skillPack: `${SKIN}/plist/skillPack`,
  face: `${SKIN}/face`,
}

/** "a{1,2}.png" stands for two names, "b{08-12}.png" for five. */
export function expand(name: string): string[] {
  const [group = '', choices = ''] = /\{([^}]*)\}/.exec(name) ?? []
  if (!group) return [name]
  const [, first, last = ''] = /^(\d+)-(\d+)$/.exec(choices) ?? []
  const values = first
    ? Array.from({ length: +last - +first + 1 }, (_, i) => String(+first + i).padStart(first.length, '0'))
    : choices.split(',')
  return values.flatMap((value) => expand(name.replace(group, value)))
}
const readList = (file: string) =>
  readFileSync(file, 'utf8')
    .split('\n')
    .filter((line) => line && !line.startsWith('#'))
    .flatMap(expand)

/** Everything but the drawings that decides how files come out. */
const tools = ['content/pictures.ts', 'content/art/pages.ts', 'content/art/picture.ts'].map((file) =>
  readFileSync(file),
)

/** The lists, and what the rows of the tables ask for. */
function readLists() {
  const lists = new Map(filesIn(LISTS, '.txt').map((file) => [file.slice(LISTS.length + 1, -4), readList(file)]))
  lists.get('luaGameUI1')?.push(...rowFrames.keys())
  lists.get('loose')?.push(...rowPictures.keys())
  return lists
}
const drawn = (name: string) => (rowFrames.get(name) ?? rowPictures.get(name) ?? (() => draw(name)))()
export const listedPictures = () => new Set([...readLists().values()].flat())

/** All pictures of the interface, at one and at two pixels a point. */
export async function makePictures(workshop: Workshop, layouts: Layout[]) {
  const lists = readLists()
  addFrames(lists, layouts)
  const work: (() => Promise<void>)[] = []
  for (const [list, names] of lists) {
    if (list !== 'loose') work.unshift(() => makeSheet(workshop, places[list] ?? `${ICONS}/${list}`, names))
    // Paintings take longest, so they go first.
    else for (const name of names) work[isPainting(name) ? 'unshift' : 'push'](() => makeLoose(workshop, name))
  }
  const hand = async () => {
    for (let next = work.shift(); next; next = work.shift()) await next()
  }
  await Promise.all(Array.from({ length: availableParallelism() }, hand))
}

const isPainting = (name: string) => name.endsWith('.jpg')

/** What a layout shows and no list names comes into the first sheet, so that no window has holes. */
function addFrames(lists: Map<string, string[]>, layouts: Layout[]) {
  const known = new Set([...lists.values()].flat())
  for (const { name, nodes } of layouts) {
    for (const { frame } of Object.values(nodes)) {
      if (!frame || known.has(frame)) continue
      known.add(frame)
      lists.get('luaGameUI0')?.push(frame)
      if (!hasRecipe(frame)) console.warn(`${name}: nothing says how to draw ${frame}; see content/art`)
    }
  }
}

async function makeSheet(workshop: Workshop, path: string, names: string[]) {
  const pictures = names.map((name) => [name, drawn(name)] as const)
  const parts = [...tools, ...pictures.flatMap(([name, picture]) => [name, JSON.stringify(picture)])]
  await workshop.product(path, parts, async () => {
    const [sheet, ...more] = await pages(pictures)
    if (!sheet || more.length) throw new Error(`${path} has room for fewer pictures: start another list`)
    const files: Record<string, Uint8Array | string> = {}
    for (const pixelsPerPoint of [1, 2]) {
      const description: SheetDescription = { pixelsPerPoint, frames: sheet.frames }
      const named = (name: string) => (pixelsPerPoint > 1 ? denseName(name) : name)
      files[named(`${path}.png`)] = await encoded(sheet.page, pixelsPerPoint)
      files[named(`${path}.plist`)] = JSON.stringify(description)
    }
    return files
  })
}

async function makeLoose(workshop: Workshop, name: string) {
  const picture = drawn(name)
  const path = `${SKIN}/${name}`
  await workshop.product(path, [...tools, svg(picture)], async () => ({
    [path]: await encoded(picture, 1),
    [denseName(path)]: await encoded(picture, 2),
  }))
}
