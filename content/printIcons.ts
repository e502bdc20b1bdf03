import { readFileSync } from 'node:fs'
import sharp from 'sharp'
import { pages } from './art/pages'
import { type Picture, svg } from './art/picture'
import { densities, named } from './printing'
import type { Maker } from './Workshop'

const tools = ['printIcons.ts', 'art/pages.ts', 'art/picture.ts'].map((file) => readFileSync(`content/${file}`))
/** Small, busy drawings hide what would show on boards, which windows stretch, so they are packed harder. */
const packing = { quality: 55, alphaQuality: 50, smartSubsample: true, effort: 6 }

/** A sheet of icons alone, of which every player loads many. */
export async function printIcons(
  maker: Maker,
  path: string,
  pictures: readonly (readonly [name: string, picture: Picture])[],
) {
  await maker.product(path, [...tools, JSON.stringify(pictures)], async () => {
    const [sheet, ...more] = await pages(pictures)
    if (!sheet || more.length) throw new Error(`${path} has room for fewer pictures: start another list`)
    const drawing = Buffer.from(svg(sheet.page))
    const files: Record<string, Uint8Array | string> = {}
    for (const pixelsPerPoint of densities) {
      const picture = sharp(drawing, { density: 72 * pixelsPerPoint, unlimited: true })
      files[named(`${path}.png`, pixelsPerPoint)] = await picture.webp(packing).toBuffer()
      files[named(`${path}.plist`, pixelsPerPoint)] = JSON.stringify({ pixelsPerPoint, frames: sheet.frames })
    }
    return files
  })
}
