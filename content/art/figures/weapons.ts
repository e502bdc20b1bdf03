import { color, lighter } from '../palette'
import { brush, dot, down, each, lit, move, oval, rimmed, rod, shape, turned, wash } from '../picture'
import type { Grip } from './pose'

const { gold, goldLight, goldDeep, vermilion, wood, steel, lacquer, jade, cream } = color
export const iron = down('#f2f6f6', '#b9c8ce', '#84969f')
export const gilt = down('#fbe9b6', gold, goldDeep)

export interface Weapon {
  /** From the hand to the tip. */
  reach: number
  grip: Grip
  /** Where the other hand holds it, if it does. */
  second?: (pull: number) => number | undefined
  /** How far below its middle it is held. */
  under?: number
  draw: (pull: number) => string
}
// Weapons lie along x, with the grip at 0.

const stick = (from: number, to: number, paint: string = wood, width = 3) =>
  rod(`M${from} 0H${to}`, paint, width) + brush(`M${from + 2} -0.8H${to - 2}`, lighter(paint, 0.4), 0.9, 0.8)
const blade = (path: string, middle = '') => shape(path, iron, steel) + (middle && brush(middle, '#ffffff', 1.2, 0.9))
const hilt = brush('M-8 0q-6 3-5 11', vermilion, 2.2) + brush('M-7 0H4', lacquer, 4.2) + shape('M4-6h4V6H4z', gold)
const tassel = (x: number, paint: string) =>
  shape(`M${x - 4}-3.4h7v6.8q-1 9-9 9 3-4 1-8z`, paint) + brush(`M${x - 3}-3.4h6`, goldLight, 1.6)

const hafted = (draw: () => string, reach = 66): Weapon => ({
  reach,
  grip: 'pole',
  second: () => 15,
  draw: (pull) =>
    draw() + (pull < 0 ? wash(`M${reach}-7L${reach + 46} 0L${reach} 7L${reach + 14} 0z`, '#ffffffb8') : ''),
})
const held = (reach: number, draw: () => string): Weapon => ({ reach, grip: 'blade', draw })

const nock = (pull: number) => -5 - 24 * Math.max(0, pull)
const archery = (limbs: string, string: string, feathers: string): Weapon => ({
  reach: 30,
  grip: 'bow',
  // The hand stays at the cheek after the shot.
  second: (pull) => (pull ? nock(Math.abs(pull)) : undefined),
  draw: (pull) =>
    brush(`M-6-30L${nock(pull)} 0L-6 30`, string, 1.4) +
    limbs +
    (pull > 0
      ? brush(`M${nock(pull)} 0H34`, wood, 2.4) +
        blade('M33-3.6L43 0L33 3.6z') +
        brush(`M${nock(pull)} 0h6`, feathers, 5)
      : pull < 0
        ? wash('M24-6L70 0L24 6L38 0z', '#ffffffb8')
        : ''),
})
const stave = 'M-6-30q6-3 10 4 9 14 4 26 5 12-4 26-4 7-10 4'
const wooden = (path: string, paint: string) => rod(path, paint, 4.2) + brush(path, lighter(paint, 0.5), 1, 0.7)

const flash =
  shape('m0-9 12 4 8-13 2 14 20-4-14 9 16 8-22-3-2 12-8-12L0 9z', '#ffd86b', '#d9772b') +
  dot(12, 0, 6, '#fff8dc') +
  dot(40, -14, 7, '#e9e2d6b0') +
  dot(54, -4, 9, '#e9e2d690')
const gun = (barrel: string, mouth = 44): Weapon => ({
  reach: 44,
  grip: 'cannon',
  second: () => 17,
  under: 7,
  draw: (pull) => barrel + (pull < 0 ? move(mouth, 0, flash, -pull) : ''),
})
const rings = (places: number[], half: number) =>
  each(places, (x) => shape(`M${x}${-half}h5v${2 * half}h-5z`, gilt, gold))

export const weapons = {
  // For the spear, from plain to legendary
  spear: hafted(() => stick(-34, 50) + tassel(48, vermilion) + blade('M50-3.4Q56-5 69 0Q56 5 50 3.4z', 'M53 0h12')),
  /** Its blade winds like a snake. */
  serpentSpear: hafted(
    () =>
      stick(-34, 46, '#4f7f78') +
      rings([-34, 40], 3.4) +
      tassel(46, '#5fb4c4') +
      blade('M48-4Q54-8 58-3T66-4T76 0Q70 3 66 2T58 4T48 4z', 'M51 0Q56-3 60 0T70 0') +
      dot(47, 0, 3, jade, rimmed(jade, 1.3)),
    70,
  ),
  dragonSpear: hafted(
    () =>
      stick(-36, 46, '#c9d3d6') +
      rings([-36, -12, 26], 3.4) +
      tassel(46, '#fbf6ec') +
      blade('M50-3.6Q60-7 76 0Q60 7 50 3.6z', 'M54 0h17') +
      shape('M42-3Q44-13 58-13Q52-9 54-3.6zM42 3Q44 13 58 13Q52 9 54 3.6z', gilt, gold) +
      dot(47, 0, 3.4, jade, rimmed(gold, 1.6)),
    70,
  ),
  overlord: hafted(
    () =>
      stick(-38, 48, '#5a2a26', 3.6) +
      rings([-38, -14, 24], 4) +
      tassel(42, '#f2a63a') +
      blade('M50-4Q62-6 82 0Q62 6 50 4z', 'M54 0h22') +
      each([-1, 1], (side) =>
        move(0, 0, blade('M46-3Q44-18 60-23Q76-22 80-13Q66-14 62-3z', 'M52-12Q58-19 70-18'), 1, side),
      ) +
      shape('M42-6h10v12H42z', gilt, gold) +
      dot(47, 0, 3, jade),
    76,
  ),

  // Hand cannons
  cannon: gun(
    shape('m-26-5 14-3V8l-12-2z', color.lacquerLight) +
      shape('M-14-9.5 30-9V9l-44 .5z', down('#eab573', '#c98a45', '#8f5a2c'), '#c98a45') +
      rings([-10, 8], 11) +
      shape('M27-12q13-5 17 3l-4 3V6l4 3q-4 8-17 3z', down('#f3c987', '#e0a24e', '#a56a30'), '#e0a24e') +
      oval(41, 0, 2.4, 6, '#2b1a14'),
  ),
  /** Iron, and round like its bombs. */
  thunderCannon: gun(
    shape('m-28-4 14-4V9l-12-2z', '#4a3a34') +
      shape(
        'M-16 0Q-14-15 6-15Q24-15 28-8V8Q24 15 6 15Q-14 15-16 0z',
        down('#98a4aa', '#66757d', '#3d4950'),
        '#66757d',
      ) +
      brush('M-6-11h.1M6-12h.1M18-11h.1M-6 11h.1M6 12h.1M18 11h.1M0 0h.1M12 0h.1', '#d6dfe2', 3.4) +
      shape('M26-13h14v26H26z', down('#b5bfc4', '#7c8b93', '#4f5d65'), '#7c8b93') +
      oval(40, 0, 3.4, 10, '#1d1614') +
      brush('M-2-14q-2-8 6-9', '#c98a45', 2) +
      dot(4, -23, 2.4, '#ffb347'),
  ),
  redCannon: gun(
    shape('m-30-4 14-4V9l-12-2z', '#5a2a22') +
      shape('M-18-9 36-7V7l-54 2z', down('#e8705a', '#b8392c', '#6a1d16'), '#b8392c') +
      rings([-16, 2, 20], 10.4) +
      shape('M34-10Q44-17 56-13L50-5V5L56 13Q44 17 34 10z', gilt, gold) +
      oval(52, 0, 3, 8, '#2b1a14') +
      brush('M42-9h.1', vermilion, 4) +
      shape('M-22-9q2-8 10-8l-2 8z', gilt, gold),
    54,
  ),
  /** A crow full of powder, its beak before the mouth. */
  crowCannon: gun(
    shape('M-8-6Q-24-34-46-30Q-36-24-38-16Q-30-18-28-10Q-20-12-10 0z', down('#7a4a3a', '#3a2a2e'), '#3a2a2e') +
      shape('M-20-2l-18-4 6 6-8 5 20 2z', '#e2592b', '#a8391c') +
      shape('M-22 0Q-16-12 8-12Q30-12 36-2Q30 11 6 12Q-16 11-22 0z', down('#5f4a52', '#3a2a2e', '#221619'), '#3a2a2e') +
      rings([-6, 12], 11.4) +
      shape('M30-8Q44-12 58 0Q46 0 44 3Q36 9 28 7z', gilt, gold) +
      dot(30, -4, 3.4, '#ffd86b', rimmed(vermilion, 1.6)) +
      dot(31, -4, 1.4, lacquer) +
      shape('M-4-4Q-20-22-38-8Q-28-6-28 0Q-16-4-4 6z', down('#a5543a', '#5a2f2c'), '#4a2a26'),
    58,
  ),

  // Bows
  bow: archery(wooden(stave, '#b5623a') + brush('M7-5v10', cream, 5), '#fff8e6', vermilion),
  moonBow: archery(
    shape('M-10-36Q22-26 22 0Q22 26-10 36Q8 20 8 0Q8-20-10-36z', down('#ffffff', '#b9cfe8', '#7f9cc6'), '#7f9cc6') +
      brush('M2-22Q14-12 14 0T2 22', '#ffffff', 1.6) +
      dot(15, 0, 5, '#fff6d0', rimmed(gold, 1.6)),
    '#e6f4ff',
    '#7f9cc6',
  ),
  sunBow: archery(
    wooden('M-8-34q10 0 12 12 6 10 2 22 4 12-2 22-2 12-12 12', gold) +
      each([-26, -15, 15, 26], (y) => shape(`M5 ${y - 4}l10 ${y / 6}-8 7z`, '#f08a3c')) +
      each([0, 60, 120, 180, 240, 300], (turn) => move(8, 0, turned(turn, shape('M5-3L12 0L5 3z', '#f2b53a')))) +
      dot(8, 0, 6, down('#fff1b0', '#f2913a'), rimmed('#c9602a', 1.6)),
    '#fff1b0',
    '#f08a3c',
  ),
  /** A dragon's head at either end. */
  dragonBow: archery(
    wooden('M-6-38q14 2 12 16-3 10 6 14 3 8 0 16-9 4-6 14 2 14-12 16', jade) +
      each([-1, 1], (side) =>
        move(
          -6,
          side * 38,
          shape('M-1-3Q4-10 12-8L18-3L11 0L14 3L4 4Q-2 3-1-3zM3-7L-1-14L8-9z', gilt, gold) + dot(8, -4, 1.3, vermilion),
          1,
          -side,
        ),
      ) +
      shape('M6-8h8v16H6z', gilt, gold) +
      dot(10, 0, 3, vermilion, rimmed(gold, 1.4)),
    '#d8fff0',
    gold,
  ),

  // Weapons of other people
  sword: held(52, () => blade('m8-2.6 38 .4L54 0l-8 2.2-38 .4z', 'M10-.4H46') + hilt),
  sabre: held(50, () => blade('M7-3q23-6 43-6l5 8Q34 5 7 3z', 'M12-1.6Q32-4 48-5.4') + hilt),
  axe: held(
    50,
    () =>
      stick(-14, 46) +
      blade('M28-3q-4-14 4-20 18 6 18 21 0 11-9 17Q40 4 28 3z', 'M37-20q12 6 12 18 0 9-7 14') +
      rings([26], 4),
  ),
  club: held(
    50,
    () =>
      stick(-10, 22) +
      shape('M20-5q20-7 32-3 6 8 0 16-12 4-32-3z', down('#a99884', '#7a6a5a'), '#7a6a5a') +
      brush('M28-6h.1M38-8h.1M48-7h.1M28 6h.1M38 8h.1M48 7h.1M33 0h.1M44 0h.1', '#f7eedd', 4),
  ),
  fan: held(
    24,
    () =>
      shape('M0 0L15-17Q29 0 15 17z', cream) +
      brush('m2 0 15-11M2 0 21-5M2 0 21 5M2 0l15 11', color.textSoft, 1) +
      brush('M15-17Q29 0 15 17', color.indigo, 2.4),
  ),
  hammer: held(
    44,
    () => stick(-12, 38) + shape('M28-11h16V11H28z', iron, steel) + brush('M31-8v16', '#ffffff', 1.6, 0.8),
  ),
  /** On a chain. */
  anchor: held(
    58,
    () =>
      stick(-12, 40, '#66757d', 5) +
      rod('M44-22Q70-16 60 0Q70 16 44 22', '#7c8b93', 7) +
      shape('M40-30l14 6-12 10zM40 30l14-6-12-10z', iron, steel) +
      rod('M22-12V12', '#98a4aa', 4.6) +
      dot(-16, 0, 5, 'none', 'stroke="#4f5d65" stroke-width="3"'),
  ),
  trident: hafted(
    () =>
      stick(-34, 46, '#7a5a44') +
      blade('M44-3V-10Q58-12 68-9Q58-6 54-3L72 0L54 3Q58 6 68 9Q58 12 44 10z') +
      rings([40], 4),
  ),
  halberd: hafted(
    () =>
      stick(-34, 48) +
      blade('M48-3.4L68 0L48 3.4z') +
      blade('M40-3Q38-16 52-18Q58-8 54-3z', 'M44-8Q46-14 52-14') +
      tassel(42, vermilion),
  ),
  staff: hafted(() => stick(-38, 56, '#b5834e', 4) + rings([-38, 51], 4), 58),
  /** A writing brush for huge letters. */
  brush: hafted(
    () =>
      stick(-36, 40, '#c9a25a', 5) +
      rings([34], 6) +
      shape('M40-7Q54-13 62-8Q68-2 78 2Q66 9 56 9Q46 10 40 7z', down('#fbf6ec', '#d9cdb5'), '#b9a98f') +
      wash('M60-8.4Q68-2 78 2Q66 9 57 8.6Q62 0 60-8.4z', lacquer),
    74,
  ),

  // Tools
  broom: hafted(
    () =>
      stick(-30, 40, '#b5834e') +
      shape('M38-3L62-11Q66 0 62 11L38 3z', down('#e3c987', '#b0955a'), '#9c8048') +
      brush('M44-4v8', vermilion, 2),
    60,
  ),
  hoe: hafted(() => stick(-30, 50, '#a97a4a') + shape('M46-2h8l2 18H44z', iron, steel), 52),
  rod: held(70, () => stick(-10, 70, '#7f9a5a', 1.6) + brush('M70 0q4 14 0 30', '#fffaf0', 1)),
  parasol: {
    reach: 44,
    grip: 'pole',
    draw: () =>
      stick(-14, 40, '#8b5a3c') +
      shape(
        'M34-32Q52-24 52 0T34 32Q30 24 32 16Q28 8 31 0Q28-8 32-16Q30-24 34-32z',
        down('#f0a49a', '#d9685c', '#a8453c'),
        '#b8503f',
      ) +
      brush('M52 0L32-16M52 0L32 16M52 0H31', '#fbe3da', 1.2),
  },
  bomb: {
    reach: 20,
    grip: 'throw',
    draw: (pull) =>
      pull < -0.9
        ? move(96, 20, flash, 1.7)
        : move(
            4 - 90 * pull,
            112 * pull * (1 + pull),
            dot(4, 0, 9, down('#8f9aa0', '#4a555b', '#2b3338'), rimmed('#2b3338')) +
              brush('M8-7q1-6 7-6', '#c9a25a', 2) +
              dot(16, -14, 4.6, '#ffb34780') +
              dot(16, -14, 2.2, '#fff1b0') +
              dot(1, -3, 1.8, '#ffffffa0'),
          ),
  },
  fists: { reach: 20, grip: 'fist', draw: () => '' },
} satisfies Record<string, Weapon>
export type WeaponName = keyof typeof weapons
export const weaponOf = (name: WeaponName): Weapon => weapons[name]

/** Things in the left hand, which is at (0, 0). */
export const carried = {
  /** Rattan, with a tiger's face. */
  shield: () =>
    dot(3, 0, 16, down('#d9b36c', '#a97c3d'), rimmed('#8a6030', 2)) +
    dot(3, 0, 11, 'none', rimmed('#c99a55', 1.6)) +
    brush('M-3-4l5 2M9-4L4-2', lacquer, 2.4) +
    brush('M-2 6q5-4 10 0', vermilion, 2.4) +
    dot(3, 1, 2.4, gold, rimmed(gold, 1.2)),
  lantern: (flow: number) =>
    turned(
      -flow,
      brush('M0 0V7', wood, 2) +
        dot(0, 17, 18, '#ffdc8a50') +
        oval(0, 17, 9, 9.4, down('#ffe6a0', '#e2553f'), rimmed('#a8391c')) +
        shape('M-5 6.6H5v3H-5zM-5 25H5v3H-5z', gilt, gold, 1.2),
    ),
  gourd: () =>
    shape('M-3 0Q-8 4-4 9-12 13-9 22 0 29 9 22 12 13 4 9 8 4 3 0z', down('#f0c56a', '#c9823a'), '#a5602a') +
    brush('M-5 9.6H5', vermilion, 2.6) +
    shape('M-2.6-4h5v5h-5z', vermilion),
  basket: () =>
    brush('M-9 8Q0-10 9 8', '#8b5a3c', 2.4) +
    shape('M-13 7H13L10 20H-10z', lit('#d0a566'), '#9c7440') +
    brush('M-12 12H12M-5 8l1 11m9-11-1 11', '#9c7440', 1.3) +
    each([-7, 0, 7], (x, i) => dot(x, 5, 4.4, ['#e0705a', '#f0c25a', '#8fae62'][i] ?? gold, rimmed('#7a4a30', 1.2))),
  book: () =>
    shape('M-10-3L0-1 10-3V10L0 12-10 10z', cream, '#8a5a3a') +
    brush('M0-1V12M-7 1l5 1m4 0 5-1m-14 4 5 1m4 0 5-1', '#b99766', 1.2),
  bowl: () =>
    shape('M-9 0H9Q8 10 0 10-8 10-9 0z', lit('#e9eef0'), '#7f8f98') +
    wash('M-8 0Q0-7 8 0z', '#fffaf0', rimmed('#b9a98f', 1.2)) +
    brush('M3-2L12-12M5-1 14-11', '#8b5a3c', 1.5),
} satisfies Record<string, (flow: number) => string>
export type CarriedName = keyof typeof carried
