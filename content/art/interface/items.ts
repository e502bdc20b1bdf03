import { darker, lighter } from '../palette'
import { brush, down, glyph, move, type Picture, wash } from '../picture'

/** A glyph worked like enamel, with a gleam of a second colour. */
export function enamel(name: string, size: number, base: string, gleam = base): string {
  const path = glyph(name)
  const fill = move(0, 9, wash(path, down(lighter(gleam, 0.45), base, darker(base, 0.25))))
  return move(0, 0, brush(path, darker(base, 0.72), 34) + wash(path, lighter(base, 0.75)) + fill, size / 512)
}
export const icon = (size: number, chosen: string, base: string, gleam?: string): Picture => ({
  width: size,
  height: size,
  body: move(size * 0.06, size * 0.05, enamel(chosen, size * 0.88, base, gleam)),
})
