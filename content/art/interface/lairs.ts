import { color } from '../palette'
import { across, down, each, lit, type Picture, rect, rim, wash } from '../picture'
import type { Drawn } from './drawn'
import { frames, pick, picture, seal, windowBoard } from './parts'
import { clouds, type Mood, moods } from './scenery'
import { backdrop } from './title'

const { gold, lacquer } = color

/** Bosses come out when the light is low. */
const moodOf = (name: string) => pick<Mood>(['night', 'dusk'], name)

/** A boss's lair, on bare rock before the moon. */
export function lair(name: string, isBelowTabs: boolean): Picture {
  /** At the feet of the boss. */
  const [width, height, foot] = isBelowTabs ? [984, 544, 231] : [984, 603, 340]
  const mood = moodOf(name)
  const { mist, rock } = moods[mood]
  return picture(
    width,
    height,
    backdrop(name, mood, width, height * 1.2, foot + 190, { x: 645, y: Math.max(136, foot - 130) }, 116) +
      clouds(name, width, foot - 50, 120, mist, 9) +
      wash(
        `M0 ${foot + 26}Q300 ${foot - 34} 645 ${foot - 18}T${width} ${foot + 22}V${height}H0z`,
        lit(rock, 0.35, 0.3),
      ) +
      rect(0, foot, width, height - foot, 0, down('#1d141100', '#1d141170')) +
      frames(width, height, [1, 3, 'none', rim(lacquer, 2)], [3, 2, 'none', rim(gold, 1.4)]),
  )
}
/** The lair as a row of a list, dark where the name is. */
export function lairStrip(name: string): Picture {
  const [width, height] = [296, 100]
  return picture(
    width,
    height,
    backdrop(name, moodOf(name), width, height, height * 0.94, { x: 236, y: 34 }, 13) +
      rect(0, 0, width, height, 0, down('#1d141130', '#1d1411c0')) +
      frames(width, height, [1, 3, 'none', rim(lacquer, 2)]),
  )
}

/** Other pictures of the boss window, without ".png". */
export const lairs: Drawn[] = [
  ['boss/rareFlag', () => seal('稀有')],
  ['boss/dropCellListBg', () => windowBoard(416, 400, 46)],
  [
    'boss/bossInfoBg',
    () =>
      picture(
        577,
        124,
        rect(0, 0, 577, 124, 0, across('#1d141100', '#1d1411b8', '#1d1411b8', '#1d141100')) +
          each([0, 122.6], (y) => rect(0, y, 577, 1.4, 0, across(`${gold}00`, gold, gold, `${gold}00`))),
      ),
  ],
]
