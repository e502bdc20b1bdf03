import { readFileSync } from 'node:fs'
import { availableParallelism } from 'node:os'
import type { SheetDescription } from '../src/platform/engine/SheetDescription'
import { denseName } from '../src/platform/Files'
import { encoded, pages } from './art/pages'
import { type Picture, svg } from './art/picture'
import type { Maker } from './Workshop'

/** Everything but the drawings that decides how files come out. */
const tools = ['content/printing.ts', 'content/art/pages.ts', 'content/art/picture.ts'].map((file) =>
  readFileSync(file),
)
/** A picture at one, and at two pixels a point. */
export const named = (path: string, pixelsPerPoint: number) => (pixelsPerPoint > 1 ? denseName(path) : path)

/** Many pictures in one file, and where each lies. With `trimmed`, empty rims go. */
export async function printSheet(
  maker: Maker,
  path: string,
  pictures: readonly (readonly [name: string, picture: Picture])[],
  { densities = [1, 2], trimmed = false } = {},
) {
  const parts = [...tools, ...pictures.flatMap(([name, picture]) => [name, JSON.stringify(picture)])]
  await maker.product(path, parts, async () => {
    const [sheet, ...more] = await pages(pictures, { trimmed })
    if (!sheet || more.length) throw new Error(`${path} has room for fewer pictures: start another list`)
    const files: Record<string, Uint8Array | string> = {}
    for (const pixelsPerPoint of densities) {
      const description: SheetDescription = { pixelsPerPoint, frames: sheet.frames }
      files[named(`${path}.png`, pixelsPerPoint)] = await encoded(sheet.page, pixelsPerPoint)
      files[named(`${path}.plist`, pixelsPerPoint)] = JSON.stringify(description)
    }
    return files
  })
}

/** A picture with a file of its own. */
export async function printPicture(maker: Maker, path: string, picture: Picture) {
  await maker.product(path, [...tools, svg(picture)], async () => ({
    [path]: await encoded(picture, 1),
    [named(path, 2)]: await encoded(picture, 2),
  }))
}

/** Does it on all cores, in this order. */
export async function together(work: (() => Promise<void>)[]) {
  const hand = async () => {
    for (let next = work.shift(); next; next = work.shift()) await next()
  }
  await Promise.all(Array.from({ length: availableParallelism() }, hand))
}
