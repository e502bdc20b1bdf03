import { color } from '../../palette'
import { brush, dot, inside, move, rim, times, turned } from '../../picture'
import type { Drawn } from '../drawn'
import { crease, type Draw, framedGood, gleam, gold, paper, part, silk } from '../goods/kit'
import { star } from '../signs/things'
import { beastTalents } from './beasts'

/** Each lesson has its color. */
const covers = '#c9762c #a8281c #6f8a3a #8a2f5a #2f7a4a #d0a02a #3f86b5 #2f8f8a #4a5fb0 #c84a78'.split(' ')
const LEVELS = 3

/** A book bound with thread. */
const volume = (cover: string) =>
  part('M-22-26H26V32H-22z', paper) +
  crease('M25-21V31M-19 30H24', paper, 1.2) +
  part('M-25-31H22V28H-25z', silk(cover)) +
  brush('M-20-31V28M-25-20H-20M-25-8H-20M-25 4H-20M-25 16H-20', color.cream, 1.4) +
  gleam('M-16-27H4', 1.8, 0.6)

/** A partner's skill, with as many books as its level. */
const lesson = (cover: string, level: number, draw: Draw) =>
  move(
    1 - level,
    level - 1,
    times(level, (i) => {
      const behind = level - 1 - i
      return move(behind * 5, -behind * 2, turned(behind * 12 - 5, volume(cover)), 0.94)
    }) +
      turned(
        -5,
        dot(1, -7, 17, '#fff6dc') +
          move(1, -7, `<g ${inside(36)}>${draw()}</g>`, 0.46) +
          dot(1, -7, 17, 'none', rim('#5a3416', 3.4)) +
          dot(1, -7, 17, 'none', rim(gold.base, 1.6)) +
          times(level, (i) => move(1 + (i - (level - 1) / 2) * 12, 18, star(), 0.19)),
      ),
  )

const drawn = (i: number, level: number) => lesson(covers[i] ?? '', level, beastTalents[i + 1] ?? star)
/** The books of partners' skills, skill by skill, and the one that flies into the bag. */
export const lessonBooks: Drawn[] = [
  ...covers.flatMap((_, i) =>
    [1, 2, 3].map((level): Drawn => [`goods/${142_200 + i * LEVELS + level}`, () => framedGood(drawn(i, level))]),
  ),
  ['sceneIcon/142202', () => framedGood(drawn(0, 1), 52)],
]
