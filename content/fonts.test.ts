import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { parse } from 'opentype.js'
import subsetFont from 'subset-font'
import { expect, test } from 'vitest'

const whole = '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-400-normal.woff2'
const codes = (from: number, to: number) => String.fromCharCode(...Array(to).keys()).slice(from)

/** All characters that are not Chinese. */
const western = codes(0x20, 0x3000) + codes(0xfb00, 0xfff0)

/** Returns the widths of these characters, by their codes. Leaves out those that the font lacks. */
async function widthsIn(file: string, characters = western) {
  const { buffer, byteOffset, length } = await subsetFont(readFileSync(file), characters, { targetFormat: 'sfnt' })
  const { tables, glyphs } = parse(buffer.slice(byteOffset, byteOffset + length))
  const places: Record<string, number> = tables.cmap?.glyphIndexMap
  return Object.entries(places).map(([code, place]) => [code, glyphs.get(place).advanceWidth])
}

test('the first part of the font contains all characters with individual widths', async () => {
  const widths = await widthsIn('dist/content/res/fonts/start.woff2')
  expect(widths.length).toBeGreaterThan(200)
  expect(widths).toEqual(await widthsIn(createRequire(import.meta.url).resolve(whole)))
})

test('the font contains all characters of the game', async () => {
  const characters = readFileSync('dist/content/res/fonts/game.txt', 'utf8')
  const widths = await widthsIn('dist/content/res/fonts/game.woff2', characters)
  const known = new Set(widths.map(([code]) => Number(code)))
  expect([...characters].filter((character) => !known.has(character.charCodeAt(0)))).toEqual([])
})
