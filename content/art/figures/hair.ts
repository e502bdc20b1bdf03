import { color, darker, lighter } from '../palette'
import { brush, d, dot, down, each, lit, oval, rimmed, rod, shape, twice, wash } from '../picture'
import { iron } from './weapons'

/** The head of a small figure around (0, 0), some 21 in radius. It looks to the right: towards the viewer or away. */
export interface Head {
  front: boolean
  hair: string
  skin: string
  iris: string
  /** The colors of ribbons and cloths, of hems and metal, and of the robe. */
  sash: string
  trim: string
  robe: string
  /** How far the wind carries tails and ribbons. */
  flow: number
  asleep: boolean
  beard?: Beard | undefined
  /** If true, the face frowns, whatever is on the head. */
  stern?: boolean | undefined
}
const { ink, gold, goldLight, vermilion, steel, jade, cream } = color

const edge = (base: string) => rimmed(base, 1.5)

/** Hair over the forehead, with a lock before each ear. */
const fringes = {
  parted:
    'M-21-1Q-23-23.5 0-24Q23-23.5 23-1Q23 7 19.6 12Q20.4 3 18.4-2.4Q10-5.4 5.4-14Q1-5-8.6-2.4Q-12.4 1-12.4 10Q-13.6 14.6-17.4 14.4Q-21.4 9-21-1z',
  swept:
    'M-21-1Q-23-23.5 0-24Q23-23.5 23-1Q22.6 6 20 11Q20.2 4 18.8-1.4Q14-2 13.4-8Q9-2.4 1.6-1.6Q3-5 2.6-8Q-3-1.6-10.4-.6Q-13 3-12.6 10Q-14 15-18 14Q-21.4 8-21-1z',
  straight:
    'M-21-1Q-23-23.5 0-24Q23-23.5 23-1Q23.4 8 20.6 14Q18.4 8 18.8-2.6Q14-1 12-5Q7 0 3.6-4.6Q-1 .6-5-3.4Q-8 .4-11.6-1Q-11 10-14 15.6Q-20.4 14-21-1z',
  up: 'M-20.6 1Q-23-23.5 0-24Q23-23.5 22.6 1Q22 6 19.8 8.6Q20.6-4 15-9Q7-13 1.6-11.4Q-9-10-12.6 1Q-12.6 6-14.4 9.6Q-20 8-20.6 1z',
  wild: 'M-21 2q-7-3-6-8 3 1 4 0-6-8-1-13 2 3 5 2-1-9 7-11 1 3 4 3 4-6 12-3 0 3 2 4 8-2 11 4-3 1-2 3 8 4 6 12-3-1-3 1 3 7-1 14Q20 2 17-4q-4 0-6-5-4 7-9 7 1-4 0-7-5 7-12 8-3 4-2 12-7 1-9-9z',
}
const beards = {
  short:
    'M-12 8.6Q-4 12 3 10.4Q6 8.8 9.4 10.2Q15 11 19.2 7.4Q20 18 12 23Q5 27-3 23.4Q-11 18-12 8.6zM3.6 14.6q2 1.6 4.4 0-2.2-2-4.4 0z',
  long: 'M-12 8.6Q-4 12 3 10.4Q6 8.8 9.4 10.2Q15 11 19.2 7.4Q20 18 14 25Q10 38 5 42Q-1 36-4 25Q-11 18-12 8.6zM3.6 14.6q2 1.6 4.4 0-2.2-2-4.4 0z',
  goatee: 'M5.6 12.4Q0 10.6-4 15Q1 14.4 5.6 14Q10 14.4 14 14.6Q10.6 10.8 5.6 12.4zM3 19.6h6l-2.6 12z',
}

export type Beard = keyof typeof beards

export interface Style {
  fringe?: keyof typeof fringes
  /** Drawn behind the head. */
  fall?: (head: Head) => string
  /** Drawn on top of the head. */
  top?: (head: Head) => string
  /** Drawn over the face. */
  mask?: (head: Head) => string
  stern?: boolean
}
const ribbon = ({ flow, sash }: Head, y = -24) =>
  shape(d`M-4 ${y}q-12 ${flow / 3 - 2}-19 ${6 - flow / 2}l3 2-2 4q10-5 19-7z`, sash)
const knot = (head: Head) =>
  oval(-1, -28.4, 8, 7, lit(head.hair), edge(head.hair)) + brush('M-7-23.6q6 3 12 0', head.sash, 3.6)
const tail = ({ hair, flow }: Head) =>
  shape(
    d`M-6-25Q${-24 - flow} -22 ${-25 - flow} ${4 - flow}Q${-25 - flow} 14 ${-32 - flow * 1.6} ${24 - flow}Q${-18 - flow} ${22 - flow} ${-14 - flow / 2} 8Q-12-4-2-15z`,
    lit(hair, 0.15, 0.1),
    hair,
  )
const loose = ({ hair, flow, front }: Head) =>
  shape(
    front
      ? d`M-20-4Q-25 20 ${-22 - flow} 44Q-10 ${49 - flow / 2} 2 46Q14 44 19 20L18 0z`
      : d`M-21-6Q-25 18 ${-20 - flow} 44Q${-6 - flow / 2} 50 10 45Q18 24 14 0z`,
    lit(hair, 0.12, 0.1),
    hair,
  )
/** Horns like those of a buffalo. */
const horns = (paint: string, base: string) =>
  twice(shape('M10-13Q33-8 36-35Q27-22 11-22z', paint, base) + brush('M20-14l3-7M27-17l-1-7', base, 1.4, 0.8))
/** A straw hat of this width and height. */
const straw = (wide: number, high: number, paint = '#e0bd7a') =>
  shape(
    d`M${-wide} -4Q${-wide * 0.5} ${-18} 0 ${-high}Q${wide * 0.5} -18 ${wide} -5Q${wide * 0.6} 3 0 3Q${-wide * 0.6} 3 ${-wide} -4z`,
    down(lighter(paint, 0.3), paint, darker(paint, 0.2)),
    darker(paint, 0.1),
  ) +
  brush(
    d`M0 ${-high + 2}L${-wide * 0.62} -1M0 ${-high + 2}L${-wide * 0.2} 2M0 ${-high + 2}L${wide * 0.24} 2M0 ${-high + 2}L${wide * 0.66} -2`,
    darker(paint, 0.35),
    1.1,
    0.7,
  )
const helm = ({ trim, front }: Head) =>
  shape(`M-23.5-2Q-25-25 0-27Q25-25 24-3Q${front ? '12-12 2-11Q-12-10' : '4 4'}-23.5-2z`, iron, steel) +
  shape(
    front
      ? 'M-23-4Q-24 12-17 17L-12 13Q-15 4-12-6zM22.6-5Q24 8 21 14L18 11Q20 2 18-7z'
      : 'M-23-4Q-25 14-16 20Q0 24 13 18L15-2Q0 4-23-4z',
    iron,
    steel,
  ) +
  brush(front ? 'M-22.6-5Q-10-12 2-12T23-6' : 'M-22.6-4Q0 3 22-5', trim, 3)

/** Hairstyles and headgear, by name. */
export const styles = {
  knot: { fringe: 'up', fall: ribbon, top: knot },
  tail: { fringe: 'swept', fall: (head) => ribbon(head) + tail(head), top: knot },
  loops: {
    fringe: 'straight',
    fall: (head) => each([-16, 15], (x) => oval(x, -19, 8, 8.6, lit(head.hair), edge(head.hair))),
    top: (head) => each([-15, 14], (x) => dot(x * 0.82, -13.6, 2.8, head.sash, edge(head.sash))),
  },
  long: {
    fringe: 'parted',
    fall: loose,
    top: (head) =>
      oval(-4, -24, 9, 5.6, lit(head.hair), edge(head.hair)) +
      each([-13, -8.6], (x, i) => dot(x, -17 - i * 3.6, 3.2, i ? '#ffe9e2' : '#f0a09a', edge('#c96a64'))),
  },
  loose: { fringe: 'parted', fall: loose, top: knot },
  braid: {
    fringe: 'straight',
    top: ({ hair, flow, sash }) =>
      each([0, 1, 2, 3], (i) =>
        oval(-16 - i * (1 + flow / 8), 14 + i * 7.4 - flow / 2, 5.4 - i * 0.7, 5, hair, edge(hair)),
      ) + dot(-20 - flow / 2, 42 - flow / 2, 3, sash, edge(sash)),
  },
  wild: {
    fringe: 'wild',
    fall: (head) => ribbon(head, 4),
    top: ({ sash }) => rod('M-20.6-4Q0-13 22-5', sash, 3.4),
    stern: true,
  },
  hat: { fringe: 'parted', top: () => straw(36, 34) },
  wrap: {
    fringe: 'parted',
    fall: (head) => ribbon(head, 6),
    top: ({ front, sash }) =>
      shape(`M-23-3Q-20-26 0-27Q21-26 24-6Q${front ? '3-15' : '2-5'}-23-3z`, lit(sash), sash) +
      brush(front ? 'M-19-11Q0-21 21-12' : 'M-19-10Q0-15 20-12', darker(sash, 0.3), 1.6, 0.7),
    stern: true,
  },
  hood: {
    fringe: 'up',
    fall: (head) => ribbon({ ...head, sash: darker(head.robe, 0.2) }, 4),
    top: ({ front, robe }) =>
      shape(
        front
          ? 'M-22.6 6Q-26-25 0-26Q25-25 23.4 5L19.6 9Q21-3 15-6Q2-9-10-4Q-14 2-12 11L-17 16Q-22 12-22.6 6z'
          : 'M-22.4-1Q-23-26-.5-26Q22-25 22-4Q21 12 13 18Q-2 24-14.4 18Q-22 11-22.4-1z',
        lit(darker(robe, 0.2)),
        darker(robe, 0.2),
      ),
    mask: ({ robe }) =>
      shape('M-13.4 10Q4 5.6 20 8.8Q18.6 20 5 22Q-10 21-13.4 10z', darker(robe, 0.12)) +
      brush('M-9 13Q4 9.4 18 12', darker(robe, 0.4), 1.3, 0.7),
    stern: true,
  },
  bald: { stern: true },
  monk: { top: ({ front }) => (front ? brush('M-4-17h.1M4-18.6h.1M12-17h.1M0-12h.1M8-12h.1', '#c98f70', 2.6) : '') },
  band: {
    fringe: 'swept',
    fall: (head) => ribbon(head, 0),
    top: ({ sash, front }) => rod(front ? 'M-21-6Q0-14 22.4-7' : 'M-22-6Q0-1 21-8', sash, 3.6),
  },
  crown: {
    fringe: 'up',
    fall: ribbon,
    top: (head) =>
      knot(head) +
      shape('M-10-22q-2-9 3-13l3 4 4-7 4 7 3-4q4 6 2 13-9-4-19 0z', down(goldLight, gold), gold) +
      dot(0, -27, 2.2, vermilion, edge(vermilion)),
  },
  cap: {
    fringe: 'up',
    fall: (head) => ribbon({ ...head, sash: darker(head.trim, 0.1) }, -8),
    top: ({ trim, front }) =>
      shape(`M-20-9L-16-32Q0-37 17-32L21-11Q${front ? '4-19' : '2-6'}-20-9z`, lit('#3f4955'), '#3f4955') +
      shape('M-3-24h8v8h-8z', jade) +
      brush('M-16-30Q0-35 17-30', trim, 1.6),
  },
  helmet: {
    fall: ({ flow }) => shape(d`M0-30Q${-12 - flow} -40 ${-20 - flow} ${-28 - flow}Q-8-30 0-24z`, vermilion),
    top: (head) => helm(head) + shape('M-4-26h8l-4-12z', gold),
  },
  plumes: {
    fringe: 'up',
    fall: ({ flow }) =>
      each([-1, 1], (side) => {
        const path = d`M${side * 7} -26C${side * 10} -54 ${side * 26 - 8 - flow} -68 ${side * 50 - 14 - 2 * flow} -42`
        return (
          rod(path, '#d08a44', 3) +
          `<path d="${path}" fill="none" stroke="#f7e7c0" stroke-width="3" stroke-dasharray="1.6 4.6"/>`
        )
      }),
    top: (head) =>
      helm(head) +
      shape('M-12-22q-4-12 4-15l4 5 5-9 5 9 4-5q8 5 3 15-12-5-25 0z', down(goldLight, gold), gold) +
      dot(1, -27, 3, vermilion, edge(vermilion)),
    stern: true,
  },
  veil: {
    fringe: 'parted',
    fall: ({ flow, front }) => (front ? wash(d`M-33-3Q-36 22 ${-30 - flow} 38Q0 46 32 36L33-3z`, '#fffaf080') : ''),
    top: ({ front, flow, trim }) =>
      (front
        ? wash(
            d`M-34-3Q-36 20 ${-31 - flow} 36L-14 40Q-20 14-14 0zM34-4Q36 18 33 34L21 38Q24 12 20 0z`,
            '#fffaf0c8',
            edge('#c9bfae'),
          )
        : shape(d`M-34-3Q-36 20 ${-31 - flow} 36Q0 45 32 34L34-4z`, '#fffaf0e0', '#c9bfae')) +
      straw(37, 28, '#efe2c4') +
      dot(0, -27, 3, trim, edge(trim)),
  },
  kerchief: {
    fringe: 'parted',
    fall: ({ sash, front }) => (front ? shape('M-19 2Q-27 10-24 18Q-16 16-13 8z', sash) : ''),
    top: ({ front, sash, trim }) =>
      shape(
        front
          ? 'M-22.6 3Q-25-26 0-27Q25-26 23.6 1Q16-14 2-15Q-14-14-22.6 3z'
          : 'M-22.6 3Q-25-26 0-27Q24-26 22-3Q10 8 6 22Q-4 18-22.6 3z',
        lit(sash),
        sash,
      ) + brush('M-14-16h.1M-4-21h.1M8-20h.1M16-13h.1', trim, 3),
  },
  fur: {
    fringe: 'straight',
    top: ({ front, robe }) =>
      shape(
        `M-25-1Q-28-27 0-29Q28-27 26-3Q${front ? '14-13 2-12Q-12-11' : '4 8'}-25-1z`,
        lit(darker(robe, 0.1)),
        robe,
      ) +
      each([-20, -12, -4, 4, 12, 20], (x) =>
        oval(x, -7 - (front ? 5 : -3) * (1 - (x / 22) ** 2), 5.6, 5, '#e9d9bd', edge('#a98f6e')),
      ),
  },
  tufts: {
    fringe: 'straight',
    top: (head) =>
      shape('M-4-21Q-9-34 0-40Q10-33 4-21z', lit(head.hair), head.hair) + brush('M-4.4-22.6h8.8', head.sash, 4),
  },
  bun: {
    fringe: 'parted',
    fall: (head) => oval(-16, -15, 9, 8, lit(head.hair), edge(head.hair)),
    top: (head) => brush('M-25-20L-4-11', gold, 2.4) + dot(-25, -20, 3, head.sash, edge(head.sash)),
  },
  horns: {
    fringe: 'wild',
    top: () => horns(down('#fffaf0', '#e3cda0', '#a98a5a'), '#7a5f3c'),
    mask: () => shape('M-3 16l2.4-6 3 5zM9 15l3-5 2 6z', '#fffaf0', '#8a7a66', 1.2),
    stern: true,
  },
  patch: {
    fringe: 'wild',
    top: ({ sash, front }) =>
      shape(`M-22.6-3Q-24-26 0-27Q24-26 23.6-4Q${front ? '3-15' : '2-5'}-22.6-3z`, lit(sash), sash) +
      (front
        ? shape('M6.4 2.4Q12-.6 17.6 2Q18 9 12 10Q6.6 9 6.4 2.4z', '#2f2320') +
          brush('M7 3L-14-7M17 2.6L22-2', '#2f2320', 1.6)
        : ''),
    stern: true,
  },
  captain: {
    fringe: 'wild',
    fall: ({ flow }) =>
      shape(
        d`M-4-30Q${-22 - flow} -58 ${-40 - flow} -44Q${-30 - flow} -42 ${-30 - flow} -34Q-18-38-6-24z`,
        down('#ff9a6a', vermilion),
        vermilion,
      ),
    top: ({ front }) =>
      shape('M-17-14Q-16-36 2-37 20-36 20-14z', lit('#3b3440'), '#3b3440') +
      shape(
        `M-37-16Q-30-30-14-22 2-17 18-22 34-30 38-16 30-${front ? 3 : 6} 2-${front ? 5 : 3}-30-${front ? 3 : 6}-37-16z`,
        lit('#3b3440', 0.3),
        '#3b3440',
      ) +
      brush('M-36-17Q-30-28-14-21 2-16 18-21 33-28 37-17', gold, 2.6) +
      (front ? dot(2, -13, 4.4, cream, rimmed(gold, 1.8)) + dot(2, -13, 1.6, vermilion) : ''),
    stern: true,
  },
  /** Iron, with a slit for each eye. */
  ironMask: {
    fringe: 'wild',
    top: () => horns(iron, steel),
    mask: () =>
      shape(
        'M-15-8Q3-14 21-8 23 10 15 18L5 26-5 18Q-15 12-15-8z',
        down('#eef2f3', '#a5b1b8', '#66757d'),
        '#3f4d55',
        2.4,
      ) +
      wash('M-10 1Q-2 0 3 6-4 10-9 7zM10 6Q14 0 19 1 20 6 17 8z', '#1d1210') +
      brush('M-3 5h.1M13.6 5h.1', '#ff6a4a', 2.8) +
      brush('M6.6-10V10M-1 15H13M2 15v4m3-4v5m3-5v4', '#3f4d55', 1.7) +
      brush('M-11-4h.1M17-4h.1M-9 13h.1M16 13h.1', '#ffffff', 2),
    stern: true,
  },
} satisfies Record<string, Style>
export type HeadStyle = keyof typeof styles

/** Returns what hangs down behind a person, and the head itself. */
export function headOf(style: HeadStyle, head: Head): [behind: string, head: string] {
  const { fringe, fall, top, mask, stern = head.stern }: Style = styles[style]
  const paint = lit(head.hair, 0.12, 0.1)
  const shade = darker(head.skin, 0.18)
  const shine = lighter(head.hair, 0.4)
  const crown = top?.(head) ?? ''
  const behind = fall?.(head) ?? ''
  const gloss = fringe
    ? brush('M-15.6-9Q-11-18 0-19.8', shine, 2.6, 0.45)
    : brush('M-12-13Q-7-18 2-18.6', '#ffffff', 3, 0.4)
  if (!head.front)
    return [
      '',
      shape('M-1-3Q21-6 20 6Q18 20 4 20.4z', head.skin) +
        shape(
          'M-22.4-1Q-23-24-.5-24Q21-23.6 21.6-6Q21 0 15.6 2.6Q17.4 13 9 19.4Q-4 22.6-14.4 17.6Q-22 11-22.4-1z',
          fringe ? paint : lit(head.skin),
          fringe ? head.hair : head.skin,
        ) +
        oval(14, 6.4, 3, 4, head.skin, edge(head.skin)) +
        gloss +
        behind +
        crown,
    ]
  const eye = (x: number, width: number) =>
    head.asleep
      ? brush(d`M${x - width - 0.6} 6q${width + 0.6} 3 ${2 * width + 1.2} 0`, ink, 1.7)
      : oval(x, 5.8, width, stern ? 3.6 : 4.4, ink) +
        oval(x + 0.2, 7.9, width * 0.66, 1.7, head.iris) +
        dot(x - 0.8, 4, 1.2, '#ffffff') +
        brush(
          stern
            ? d`M${x - width - 0.9} 2.8Q${x} 1.2 ${x + width + 1} 3.2`
            : d`M${x - width - 0.9} 4Q${x - 0.4} 0.4 ${x + width + 1} 3.2`,
          ink,
          1.5,
        )
  return [
    behind,
    (fringe ? shape('M-22-1Q-23-22 0-22.5Q22-22 22.6 0Q21 14 12 17H-10Q-21 14-22-1z', darker(head.hair, 0.2)) : '') +
      shape(
        fringe
          ? 'M-13.5-5Q-16.5 8-9.5 15Q-3 21 5.5 21Q14.5 20.5 18.6 12.5Q21.5 4 20-5Q18-16 3-17Q-11-16-13.5-5z'
          : 'M-21-3Q-22-23 1-23Q22-22 21-3Q22 5 18.6 12.5Q14.5 20.5 5.5 21Q-3 21-10 15.6Q-20 12-21-3z',
        lit(head.skin, 0.3, 0.04),
        head.skin,
      ) +
      oval(-14.6, 7, 3, 4, head.skin, edge(head.skin)) +
      (fringe ? wash('M-12-4Q2 4 19.6-4Q20-16 3-16Q-11-15-12-4z', `${shade}90`) : gloss) +
      oval(-5, 11.6, 3.4, 2, '#f08f7c70') +
      oval(15.6, 11.4, 2.6, 1.9, '#f08f7c70') +
      eye(-1.4, 2.8) +
      eye(11.8, 2.5) +
      brush(
        stern ? 'M-5.4-1.8L1.6 1M9 1L15.2-1.8' : 'M-5-1.4q3-1.6 6-.6M9.4-2q3-.8 5.4.6',
        darker(head.hair, 0.3),
        1.7,
      ) +
      brush('M5.4 11h.9', darker(head.skin, 0.34), 1.5) +
      brush(stern ? 'M3.6 15.4q2-.9 4.2 0' : 'M3.4 14.6q2.2 1.9 4.4 0', '#b5655a', 1.5) +
      (head.beard ? shape(beards[head.beard], lit(head.hair, 0.12, 0.1), head.hair) : '') +
      (mask?.(head) ?? '') +
      (fringe ? shape(fringes[fringe], paint, head.hair) + gloss : '') +
      crown,
  ]
}
