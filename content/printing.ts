import { readFileSync } from 'node:fs'
import { availableParallelism } from 'node:os'
import type { SheetDescription } from '../src/platform/engine/SheetDescription'
import { highResolutionName } from '../src/platform/Files'
import { encoded, pages } from './art/pages'
import { type Picture, svg } from './art/picture'
import type { Maker } from './IncrementalBuild'

/** The code that affects all files, whatever their drawings are. */
const tools = ['content/printing.ts', 'content/art/pages.ts', 'content/art/picture.ts'].map((file) =>
  readFileSync(file),
)
/** Pixels per point, for normal and for sharp screens. */
export const densities = [1, 2]
export const named = (path: string, pixelsPerPoint: number) => (pixelsPerPoint > 1 ? highResolutionName(path) : path)

/**
 * Draws many pictures into one file, and writes another one with their places. `trimmed` cuts off empty borders, `busy`
 * compresses more.
 */
export async function printSheet(
  maker: Maker,
  path: string,
  pictures: readonly (readonly [name: string, picture: Picture])[],
  { at = densities, trimmed = false, busy = false } = {},
) {
  const parts = [...tools, String(busy), ...pictures.flatMap(([name, picture]) => [name, JSON.stringify(picture)])]
  await maker.product(path, parts, async () => {
    const [sheet, ...more] = await pages(pictures, { trimmed })
    if (!sheet || more.length) throw new Error(`The pictures do not fit into the sheet ${path}: start another list`)
    const files: Record<string, Uint8Array | string> = {}
    for (const pixelsPerPoint of at) {
      const description: SheetDescription = { pixelsPerPoint, frames: sheet.frames }
      files[named(`${path}.png`, pixelsPerPoint)] = await encoded(sheet.page, pixelsPerPoint, busy)
      files[named(`${path}.plist`, pixelsPerPoint)] = JSON.stringify(description)
    }
    return files
  })
}

/** Draws a picture into a file of its own. */
export async function printPicture(maker: Maker, path: string, picture: Picture, pixelsPerPoint: number) {
  const file = named(path, pixelsPerPoint)
  await maker.product(file, [...tools, svg(picture)], async () => ({ [file]: await encoded(picture, pixelsPerPoint) }))
}

/** Runs the work on all cores, in this order. */
export async function together(work: (() => Promise<void>)[]) {
  const hand = async () => {
    for (let next = work.shift(); next; next = work.shift()) await next()
  }
  await Promise.all(Array.from({ length: availableParallelism() }, hand))
}
