import { color, darker, lighter } from '../palette'
import { across, brush, d, dot, down, each, lit, move, oval, rect, times, turned, twice, wash } from '../picture'
import { roof } from './buildings'
import { between, inked, outline, pick, posts, shadow, slab, type Thing } from './thing'

const { gold, goldLight, vermilion, indigo, steel } = color
const timber = '#9c6f48'

const log = (x: number, y: number, high: number, paint = timber) =>
  inked(d`M${x - 5.4} ${y}V${y - high}l5.4-10 5.4 10V${y}z`, across(lighter(paint, 0.3), paint, darker(paint, 0.3)))
/** A tent of a camp, in the color of its side. */
const tent = (paint: string) => () =>
  shadow(74) +
  inked('M-70 4Q-40-40-10-88H10Q40-40 70 4z', down(lighter(paint, 0.3), darker(paint, 0.12))) +
  wash('M0-88H10Q40-40 70 4H34Q20-40 0-88z', `${darker(paint, 0.5)}40`) +
  inked('M-20 4Q-8-30 0-62 8-30 20 4z', '#4d372e') +
  inked('M-20 4Q-8-30 0-62-12-24-30 4z', lighter(paint, 0.5)) +
  brush('M-52-20Q0-6 52-20', goldLight, 3.4) +
  brush('M-70 4l-12 6M70 4l12 6M0-88v-22', '#6b4630', 3) +
  inked('M1-110l26 7-26 8z', paint)
const flag = (paint: string) => () =>
  shadow(14) +
  posts([0], -164, 0, '#6b4630', 5) +
  dot(0, -168, 5, gold, outline) +
  inked('M2-158q22 8 46 0 6 2 4 8-8 32 0 62-26 8-50-2z', lit(paint, 0.15, 0.2)) +
  brush('M10-152q18 5 36 0m-36 60q18 5 36 2', goldLight, 2.4) +
  dot(26, -122, 12, goldLight, outline) +
  brush('M19-122q7-9 14 0-7 9-14 0', paint, 3)
const tower = (paint: string) => () =>
  shadow(56) +
  brush('M-34 0-26-130M34 0 26-130M-16-8-14-130M16-8 14-130', '#7a4f36', 7) +
  brush('M-32-30 28-90M32-30-28-90', timber, 4) +
  slab(-44, -140, 88, 12, timber) +
  slab(-40, -164, 80, 26, '#b98353') +
  brush('M-20-164v26M0-164v26M20-164v26', '#7a4f36', 2) +
  posts([-34, 34], -206, -164, '#7a4f36', 5) +
  roof(-202, 104, 34, paint) +
  brush(`M-6-8V-130M6-8V-130${times(9, (i) => `M-6 ${-18 - i * 13}h12`)}`, '#6b4630', 2.6)
const weapons = (x: number, tip: string) => brush(`M${x} -4L${x * 0.9}-74`, '#8b5a3c', 3) + move(x * 0.9, -74, tip)
/** The iron face of the bandits. */
const mask = (size: number) =>
  move(
    0,
    0,
    inked('M-26-20Q0-36 26-20 30 8 0 30-30 8-26-20z', down('#a9b0b6', '#5f676f')) +
      inked('M-18-6q8-6 14 2-8 6-14-2zm36 0q-8-6-14 2 8 6 14-2z', '#1d1210') +
      brush('M0-26V12M-10 16Q0 10 10 16', '#3f464d', 2.4),
    size,
  )
const gate =
  (sign: string, cloth: string): Thing =>
  () =>
    shadow(120) +
    times(7, (i) => log(i * 11 - 122, 2, 110) + log(i * 11 + 56, 2, 110)) +
    brush('M-128-84H-50M50-84H128M-128-30H-50M50-30H128', '#5f4230', 5) +
    slab(-60, -136, 120, 30, '#7a4f36') +
    brush('M-60-122H60', '#5f4230', 2) +
    move(0, -120, sign) +
    each([-54, 54], (x) => slab(x - 6, -136, 12, 138, '#8b5a3c')) +
    twice(inked('M70-112q20 6 34 0v40q-16 6-34 0z', cloth) + dot(87, -92, 7, goldLight))

export const camps = {
  palisade: () =>
    oval(8, 2, 30, 7, '#2c343038') +
    times(4, (i) => log(i * 11 - 16, 0, 62 + ((i * 7) % 3) * 3)) +
    brush('M-22-44h44M-22-16h44', '#6b4630', 4),
  palisadeDown: () =>
    times(4, (i) => log(0, i * 11 - 32, 62 + ((i * 7) % 3) * 3)) + rect(6, -38, 13, 42, 0, '#2c343028'),
  rail: () => posts([-20, 0, 20], -26, 2, '#8b5a3c', 5) + brush('M-22-20h44M-22-8h44', timber, 3.6),
  railDown: () =>
    posts([0], -62, -36, '#8b5a3c', 5) + brush('M0-60v44M0-48v44', timber, 3.6) + posts([0], -24, 2, '#8b5a3c', 5),
  barricade: () =>
    shadow(44) +
    each(
      [-30, -10, 10, 30],
      (x) =>
        brush(`M${x - 12} 2L${x + 12}-44M${x + 12} 2L${x - 12}-44`, timber, 4.6) +
        wash(`M${x + 8}-40l6-14 2 16zM${x - 8}-40l-6-14-2 16z`, '#e9d7ae'),
    ) +
    brush('M-44-20H44', '#7a4f36', 7),
  redTent: tent('#c9584a'),
  blueTent: tent('#5b82a8'),
  tent: tent('#cdb283'),
  redFlag: flag(vermilion),
  blueFlag: flag(indigo),
  blackFlag: flag('#4a3f4a'),
  watchtower: tower('#8a7a5a'),
  redTower: tower('#b0553f'),
  blueTower: tower('#56789c'),
  rack: () =>
    shadow(40) +
    weapons(-24, inked('M-4 0L0-18 4 0z', steel)) +
    weapons(-8, inked('M-3 0q-10-10 0-20 4 8 8 20z', steel)) +
    weapons(8, inked('M-4 0h8v-14l-4-8-4 8z', steel) + brush('M-8-2H8', vermilion, 3)) +
    weapons(24, inked('M-2 2Q14-2 10-18 0-16-4-4z', steel)) +
    posts([-34, 34], -56, 2) +
    brush('M-36-50H36M-36-20H36', timber, 5),
  dummy: () =>
    shadow(20) +
    posts([0], -70, 2, '#7a4f36', 6) +
    brush('M-26-46H26', timber, 6) +
    inked('M-11-24h22v-28h-22z', '#d9bf86') +
    dot(0, -64, 11, '#e3cc96', outline) +
    brush('M-11-30h22m-22-12h22M-4-66h.1M4-66h.1', '#8b5a3c', 2.4),
  catapult: () =>
    shadow(70) +
    brush('M-52-14H50', timber, 9) +
    brush('M-20-14 0-62 20-14', '#7a4f36', 7) +
    brush('M50-20-44-92', timber, 6) +
    inked('M-58-96q2 14 20 12l4-14z', '#8b5a3c') +
    dot(-46, -100, 9, '#8f8a80', outline) +
    slab(36, -30, 24, 20, '#7a6a5a') +
    each(
      [-40, 38],
      (x) =>
        dot(x, -6, 14, timber, outline) + dot(x, -6, 4, '#6b4630') + brush(`M${x - 12}-6h24m-12-12v24`, '#6b4630', 2),
    ),
  arrows: (chance) =>
    times(4, (i) =>
      move(
        i * 14 - 22,
        between(chance, -8, 8),
        turned(
          between(chance, -24, 24),
          brush('M0 2V-26', '#8b5a3c', 2.4) +
            wash('M-4-30L0-22 4-30V-38L0-32-4-38z', pick(chance, [vermilion, indigo, '#f3ead6'])),
        ),
      ),
    ),
  cage: () =>
    shadow(40) +
    slab(-30, -8, 60, 10, '#7a4f36') +
    rect(-28, -64, 56, 56, 0, '#3b2a2660') +
    brush('M-28-8V-64M-14-8V-64M0-8V-64M14-8V-64M28-8V-64', timber, 4) +
    slab(-32, -72, 64, 9, '#8b5a3c'),
  skulls: () =>
    shadow(16) +
    posts([0], -104, 2, '#6b4630', 6) +
    brush('M-16-62H16', '#6b4630', 4) +
    each(
      [
        [0, -104, 1.1],
        [-14, -66, 0.7],
        [14, -66, 0.7],
      ],
      ([x, y, s]) =>
        move(
          x,
          y,
          inked('M-11-6q0-14 11-14t11 14l-4 8v6H-7V2z', '#f0e6d0') +
            brush('M-5-6h.1M5-6h.1', '#3b2a26', 5.4) +
            brush('M-3 5v3m3-3v3m3-3v3', '#8a7a66', 1.2),
          s,
        ),
    ) +
    brush('M0-124q-14-2-16-14m16 14q14-2 16-14', '#e3d7bc', 4),
  bandits: () =>
    rect(-140, 0, 290, 12, 5, '#2c343038') +
    times(21, (i) => log(i * 13.4 - 134, 4, 84, '#94683f')) +
    brush('M-138-66H138M-138-20H138', '#5f4230', 5) +
    inked('M-34 4V-70H34V4z', '#3b2a26') +
    brush('M-34-70H34', '#6b4630', 9) +
    rect(-24, -60, 48, 64, 0, '#5a4032') +
    roof(-78, 320, 70, '#7d6a58') +
    roof(-140, 180, 44, '#6f5d4d') +
    move(0, -104, mask(1)) +
    brush('M-96-70q-4 20 0 40M96-70q-4 20 0 40', vermilion, 14) +
    twice(brush('M60-150l16-26m0 26-16-26', '#e3d7bc', 4)),
  banditGate: gate(mask(0.78), '#7a2f2a'),
  campGate: gate(dot(0, 0, 17, gold, outline) + brush('M-9-6 9 6M9-6-9 6', '#7a4f36', 4), indigo),
} satisfies Record<string, Thing>
