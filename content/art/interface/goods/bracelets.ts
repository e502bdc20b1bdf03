import { darker } from '../../palette'
import { brush, each, turned, twice, wash } from '../../picture'
import { ball, crease, crystal, type DrawnGoods, gem, gleam, gold, part, type Stuff, silk, spark } from './kit'
import { at, cloud, coldIron, dragonHide, driedCane, flame, rawIron, thunder, tiers } from './tiers'

const [leaves = '', , , , , fire = '', fin = ''] = tiers.map(({ flare }) => flare)
const [, , , , bolt = '', , , star = ''] = tiers.map(({ badge }) => badge)

const HOOP = 'M-12.7 20.4A24 24 0 1 1 12.7 20.4'
/** Open below, between two `ends`, of which the right one is drawn; what is `worked` lies at its top. */
const bangle = (of: Stuff, ends: string, worked = '') =>
  at(
    0,
    -1,
    brush(HOOP, darker(of.base, 0.62), 16.4) +
      brush(HOOP, of.fill, 12) +
      brush('M24-14A27.7 27.7 0 0 1 15 23.3', darker(of.base, 0.55), 4, 0.35) +
      worked +
      gleam('M-26-4A26 26 0 0 1-10-24', 2.6, 0.85),
  ) + twice(at(12.5, 18, ends))
const along = (turns: number[], drawing: string) => each(turns, (turn) => turned(turn, at(0, -24, drawing)))
const both = (...turns: number[]) => turns.flatMap((turn) => [-turn, turn])

const puff = 'M-8 5Q-14 0-8-5Q-6-11 1-9Q9-10 9-4Q14 1 8 5z'
const curled = part(puff, cloud, 1.9) + brush('M5 0Q0 4-3 0T2-5', '#6f9ccc', 1.8)

export const bracelets: DrawnGoods = {
  600: () =>
    bangle(
      driedCane,
      at(3, 3, leaves, 160, 0.8) + ball(-1, 0, 7.5, driedCane) + gleam('M-5-1Q-4-4-1-4', 1.7),
      along(
        both(18, 58, 98),
        part('M-2.4-7.5H2.4V7.5H-2.4z', silk('#3f7f3c'), 1.6) + brush('M-.5-4V3', '#dcf2b4', 1.4),
      ),
    ),
  601: () =>
    bangle(
      rawIron,
      ball(-1, 1, 8.5, rawIron) + gleam('M-5-1Q-4-4-1-4', 1.8),
      along(
        [-110, -95, -80, -65, -50, -35, -20, -5, 10, 25, 40, 55, 70, 85, 100, 115],
        crease('M-3-5Q3-2 2 5', rawIron, 2.2),
      ),
    ),
  602: () =>
    bangle(
      coldIron,
      at(4, -3, crystal(0, 0, 17, 5, '#8fd3f2', 215) + crystal(0, 0, 16, 4.5, '#6fbbe8', 170)),
      along([-24, 24, 0], at(0, 5, crystal(0, 0, 17, 5, '#7cc4ea'))),
    ) + spark(21, -20, 7),
  603: () =>
    bangle(
      silk('#5f93cc'),
      at(1, 2, curled, -20, 1.05),
      along(both(36, 78), brush('M-6 2q3-6 6-2t6-2', '#ffffff', 2.2)) + at(0, -23, curled, 0, 1.15),
    ),
  604: () =>
    bangle(
      thunder,
      at(-1, 3, part('M6-13L-9 1H-2L-6 12L9-3H3L8-13z', { base: '#b3621a', fill: '#ffe37a' }, 2), 20),
      along(both(42, 80), brush('M-8 2L-3-3L2 3L8-2', '#ffd257', 2.4)) + at(0, -22, bolt, 0, 1.35),
    ),
  605: () =>
    bangle(
      flame,
      at(2, -2, fire, 200, 0.9),
      along([-46, 46, -16, 16], at(0, -3, fire, 0, 0.45)) +
        along(both(75, 105), brush('M-5 0H5', '#fff3b8', 2.2)) +
        ball(0, -22, 7.5, gem('#c8361f')),
    ),
  606: () =>
    bangle(
      dragonHide,
      part('M8-12Q17-14 19-5L12-2z', gold, 1.8) +
        part('M9-10Q13-1 8 5Q3 10-6 9L-8 5L-3 3L-9 0Q-8-5-2-5Q0-11 9-10z', gold) +
        wash('M0-4l5 0l-3 3z', '#2b1a14'),
      along([...both(20, 40, 60, 80), 0], at(0, -5, part('M-5 1L0-7L5 1z', gold, 1.7))) +
        along(both(10, 30, 50, 70, 90), brush('M-5-1Q0 7 5-1', '#0f4a46', 1.8, 0.8)),
    ) + ball(0, 23, 5.5, gem('#d9483b')),
  607: () =>
    bangle(
      silk('#2b4f9c'),
      at(0, 1, star, 0, 1.1),
      along(both(48, 74, 100), spark(0, 0, 5)) + twice(at(6, -24, fin, 50, 0.6)) + at(0, -22, star, 0, 1.4),
    ),
}
