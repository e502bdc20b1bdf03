import type { Look } from '../figures/figure'
import { people } from '../figures/folk'
import { actions } from '../figures/pose'
import { color } from '../palette'
import { dot, down, move, sin, times } from '../picture'
import { animal, kinds } from './beasts'
import { birds, fowl } from './birds'
import { brutes } from './brutes'
import { crawlers } from './crawlers'
import { finds } from './finds'
import { giants } from './giants'
import { haunted } from './haunted'
import { humanBosses } from './humanBosses'
import { type Creature, person } from './living'
import { monuments } from './monuments'
import { snakes } from './serpents'
import { spirits, sprite } from './spirits'
import { wonders } from './wonders'

const { gold, vermilion } = color

/** A small companion on a cloud. */
const spirit =
  (look: Look): Creature =>
  (view, action, index) => {
    const hover = 8 + 2 * sin((index / actions[action].count) * 360)
    const cloud = times(5, (i) => dot(i * 10 - 20, -4 - (i % 2) * 4, 8 + (i % 2) * 3, down('#ffffff', '#d5e6e6')))
    const drawn = person({ ...look, size: 0.66 })(view, action, index)
    return {
      ...drawn,
      body: move(drawn.width / 2, drawn.height / 2 - hover * 0.4, cloud) + move(0, -hover - 2, drawn.body),
    }
  }
const each = <T>(table: Record<string, T>, draw: (value: T) => Creature) =>
  Object.fromEntries(Object.entries(table).map(([name, value]) => [name, draw(value)]))

export const creatures: Record<string, Creature> = {
  ...each(kinds, animal),
  ...each(birds, fowl),
  ...snakes,
  ...each({ ...spirits, ...haunted }, sprite),
  ...brutes,
  ...crawlers,
  ...each(people, person),
  ...humanBosses,
  ...giants,
  ...wonders,
  ...finds,
  ...monuments,
  spiritBoy: spirit({ robe: '#e7b9b4', trim: gold, sash: vermilion, head: 'loops', weapon: 'spear' }),
  spiritGirl: spirit({ robe: '#bfe0d6', trim: '#fbf3e0', sash: color.plum, head: 'tail', weapon: 'fan', long: true }),
}
