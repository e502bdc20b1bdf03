import type { View } from '../figures/pose'
import { move, type Picture } from '../picture'
import { arrows } from './arrows'
import { blows } from './blows'
import { board } from './board'
import { growth } from './growth'
import { gunpowder } from './gunpowder'
import type { Effect } from './motion'
import { states } from './states'
import { steps } from './steps'
import { strikes } from './strikes'
import { surroundings } from './surroundings'

export const effects: Record<string, Effect> = {
  ...strikes,
  ...gunpowder,
  ...arrows,
  ...blows,
  ...states,
  ...growth,
  ...surroundings,
  ...board,
  ...steps,
}

/**
 * The middle is the place on the ground, or the place that is hit. All effects point to the right. The width is for
 * those that fly.
 */
const box = { width: 1400, height: 640 }
export function effect(name: string, index: number, view: View = 'front'): Picture {
  const found = effects[name]
  if (!found) throw new Error(`No effect is called ${name}`)
  return { ...box, body: move(box.width / 2, box.height / 2, found.draw(index, view)) }
}

/**
 * Names the pictures as the client expects. `first` is the number before the first one, for sheets with several
 * effects.
 */
export const effectSheet = (resource: string, name: string, first = 0) =>
  Array.from({ length: effects[name]?.count ?? 0 }, (_, i) =>
    (['front', 'back'] as const).map((view, side): [string, Picture] => [
      `${resource}_${side * 2}${`${first + i + 1}`.padStart(3, '0')}.png`,
      effect(name, i, view),
    ]),
  ).flat()
