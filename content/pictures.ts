import { readFileSync } from 'node:fs'
import { lookFrames, rowFrames, rowPictures } from './art/interface/fromTables'
import { draw, hasRecipe } from './art/interface/recipes'
import { functionPictures } from './art/interface/signs/functions'
import type { Piece } from './Backlog'
import { filesIn, hashOf, type IncrementalBuild, stampOf } from './IncrementalBuild'
import { densities, named, printPicture, printSheet, together } from './printing'

const SKIN = 'res/GameUI/outPic'
const ICONS = 'res/imgs/icons'
const LISTS = 'content/pictures'
/** The paths of sheets that are not among the icons. */
const places: Record<string, string> = {
  luaGameUI0: `${SKIN}/luaGameUI0`,
  luaGameUI1: `${SKIN}/luaGameUI1`,
  mainScreen: `${SKIN}/mainScreen`,
  skillPack: `${SKIN}/plist/skillPack`,
  face: `${SKIN}/face`,
}

/** Returns all names that a pattern stands for: two for "a{1,2}.png", five for "b{08-12}.png". */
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

/** Reads the lists of pictures, and adds function icons and the pictures of table rows. */
function readLists() {
  const lists = new Map(filesIn(LISTS, '.txt').map((file) => [file.slice(LISTS.length + 1, -4), readList(file)]))
  lists.get('luaGameUI1')?.push(...functionPictures, ...rowFrames.keys())
  lists.get('loose')?.push(...rowPictures.keys())
  lists.set('4', [...lookFrames.keys()])
  const early = new Set(lists.get('mainScreen'))
  lists.set('luaGameUI1', lists.get('luaGameUI1')?.filter((name) => !early.has(name)) ?? [])
  return lists
}
const rowPicture = (name: string) => rowFrames.get(name) ?? lookFrames.get(name) ?? rowPictures.get(name)
const drawn = (name: string) => rowPicture(name)?.draw() ?? draw(name)
/** Whether there is a drawing for a picture. A parcel replaces those without one. */
export const isDrawn = (name: string) => rowPicture(name) !== undefined || hasRecipe(name)
export const listedPictures = () => new Set([...readLists().values()].flat())

/** Makes the sheets of the interface, with one and with two pixels per point. `frames` are the pictures in layouts. */
export async function makePictures(build: IncrementalBuild, frames: readonly string[]) {
  const lists = readLists()
  addFrames(build, lists, frames)
  const { loose: _, page = [], ...sheets } = Object.fromEntries(lists)
  const printPage = page.flatMap((name) =>
    densities.map((density) => () => printPicture(build, `${SKIN}/${name}`, drawn(name), density)),
  )
  const printSheets = Object.entries(sheets).map(([list, names]) => () => {
    const pictures = names.map((name) => [name, drawn(name)] as const)
    const place = places[list]
    return printSheet(build, place ?? `${ICONS}/${list}`, pictures, { busy: !place })
  })
  await together([...printPage, ...printSheets])
}

/** Returns the pictures that windows load as single files. */
export function loosePieces(): Piece[] {
  const sources = stampOf([['content/art'], ['content', 'printing.ts']])
  return (readLists().get('loose') ?? []).flatMap((name) => {
    const path = `${SKIN}/${name}`
    const stamp = hashOf([sources, JSON.stringify(rowPictures.get(name)?.values ?? '')])
    return densities.map(
      (density): Piece => ({
        files: [named(path, density)],
        stamp,
        draw: (maker) => printPicture(maker, path, drawn(name), density),
      }),
    )
  })
}

/** Adds pictures that no list contains to the sheet of all windows, so that windows have no holes. */
export function addFrames(
  { faults }: Pick<IncrementalBuild, 'faults'>,
  lists: Map<string, string[]>,
  frames: readonly string[],
) {
  const loose = new Set(lists.get('loose'))
  const known = new Set([...lists.values()].flat())
  for (const frame of frames) {
    if (loose.has(frame)) faults.push(`${frame} is a file of its own: a window loads it, and a layout cannot name it`)
    if (known.has(frame)) continue
    lists.get('luaGameUI1')?.push(frame)
    if (!isDrawn(frame)) console.warn(`A layout shows ${frame}, but content/art does not draw it`)
  }
}
