import { kinds } from '../../creatures/beasts'
import { head } from '../../creatures/muzzles'
import { darker } from '../../palette'
import { around, dot, inside, move, type Picture, rim } from '../../picture'
import type { Draw } from '../goods/kit'
import { round } from '../parts'

/** Icons that belong together have the same background and ring. */
export interface Family {
  /** From the middle outwards. */
  sky: readonly [string, string, string]
  ring: string
}
/** Draws around (0, 0), up to 33 points to each side. */
export type Talents = Record<number, Draw>

export const medal = (size: number, { sky, ring }: Family, draw: Draw): Picture =>
  round(
    size,
    move(
      0,
      0,
      `<g ${inside(37)}>${dot(0, 0, 38, around(...sky))}${draw()}</g>` +
        dot(0, 0, 36.4, 'none', rim(darker(sky[2], 0.5), 5)) +
        dot(0, 0, 36.4, 'none', rim(ring, 2)),
      size / 78,
    ),
  )

/** The head of an animal. */
export const beast = (name: keyof typeof kinds, size = 1) =>
  move(0, 0, head(kinds[name].head, kinds[name], 'front', false), size)
