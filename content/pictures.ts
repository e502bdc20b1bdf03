import { readFileSync } from 'node:fs'
import { lookFrames, rowFrames, rowPictures } from './art/interface/fromTables'
import { draw, hasRecipe } from './art/interface/recipes'
import { functionPictures } from './art/interface/signs/functions'
import type { Piece } from './Backlog'
import { densities, named, printPicture, printSheet, together } from './printing'
import { filesIn, hashOf, stampOf, type Workshop } from './Workshop'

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

/** The lists, the function icons, and what the rows of the tables ask for. */
function readLists() {
  const lists = new Map(filesIn(LISTS, '.txt').map((file) => [file.slice(LISTS.length + 1, -4), readList(file)]))
  lists.get('luaGameUI1')?.push(...functionPictures, ...rowFrames.keys())
  lists.get('loose')?.push(...rowPictures.keys())
  lists.set('4', [...lookFrames.keys()])
  return lists
}
const rowPicture = (name: string) => rowFrames.get(name) ?? lookFrames.get(name) ?? rowPictures.get(name)
const drawn = (name: string) => rowPicture(name)?.draw() ?? draw(name)
/** Whether somebody says how it looks; if not, a parcel stands for it. */
export const isDrawn = (name: string) => rowPicture(name) !== undefined || hasRecipe(name)
export const listedPictures = () => new Set([...readLists().values()].flat())

/** The sheets of the interface, at one and at two pixels a point; `frames` are those that layouts show. */
export async function makePictures(workshop: Workshop, frames: readonly string[]) {
  const lists = readLists()
  addFrames(workshop, lists, frames)
  const { loose: _, page = [], ...sheets } = Object.fromEntries(lists)
  const printPage = page.flatMap((name) =>
    densities.map((density) => () => printPicture(workshop, `${SKIN}/${name}`, drawn(name), density)),
  )
  const printSheets = Object.entries(sheets).map(([list, names]) => () => {
    const pictures = names.map((name) => [name, drawn(name)] as const)
    const place = places[list]
    return printSheet(workshop, place ?? `${ICONS}/${list}`, pictures, { busy: !place })
  })
  await together([...printPage, ...printSheets])
}

/** Pictures that windows load one by one. */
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

/** What no list names comes into the first sheet, so that no window has holes. */
export function addFrames(
  { faults }: Pick<Workshop, 'faults'>,
  lists: Map<string, string[]>,
  frames: readonly string[],
) {
  const loose = new Set(lists.get('loose'))
  const known = new Set([...lists.values()].flat())
  for (const frame of frames) {
    if (loose.has(frame)) faults.push(`${frame} is a file of its own: a window loads it, and a layout cannot name it`)
    if (known.has(frame)) continue
    lists.get('luaGameUI0')?.push(frame)
    if (!isDrawn(frame)) console.warn(`Nothing says how to draw ${frame}, which a layout shows; see content/art`)
  }
}
