import { darker, lighter } from '../palette'
import { around, brush, d, dot, down, each, oval, rect, times, wash } from '../picture'
import { between, inked, outline, shadow, type Thing } from './thing'

/** A boulder with its top and one side in the light. */
const rock =
  (paint: string, size = 1, more = ''): Thing =>
  (chance) => {
    const wide = between(chance, 24, 36) * size
    const high = between(chance, 24, 44) * size
    const top = between(chance, -0.3, 0.3) * wide
    const crest = d`${top + wide * 0.4} ${-high * 0.92}`
    const shoulder = d`${wide * 0.94} ${-high * 0.4}`
    const left = d`${-wide * 0.9} ${-high * 0.5}L${top - wide * 0.35} ${-high}`
    const ridge = d`${wide * 0.36} ${-high * 0.42}`
    return (
      shadow(wide * 1.1) +
      inked(
        d`M${-wide} 2L${left}L${crest}L${shoulder}L${wide} 2Q0 ${8 * size} ${-wide} 2z`,
        down(lighter(paint, 0.25), darker(paint, 0.2)),
      ) +
      wash(d`M${crest}L${shoulder}L${wide} 2L${wide * 0.3} 5L${ridge}z`, `${darker(paint, 0.5)}50`) +
      wash(d`M${left}L${crest}L${ridge}L${-wide * 0.3} ${-high * 0.36}z`, `${lighter(paint, 0.7)}48`) +
      more
    )
  }
/** Splinters of stone or ice, close together. Some shine. */
const splinters =
  (paint: string, high: number, shine = ''): Thing =>
  (chance) =>
    (shine && dot(0, -high * 0.5, high * 1.1, around(`${shine}70`, `${shine}28`, `${shine}00`))) +
    shadow(30) +
    each([-17, 15, -3], (x, i) => {
      const wide = between(chance, 9, 13)
      const top = -high * (i > 1 ? 1 : 0.6) * between(chance, 0.75, 1.15)
      const tip = d`${x * 1.5} ${top}`
      const edge = d`${x * 1.5 + wide * 0.5} ${top * 0.72}L${x + wide} 2`
      return (
        inked(
          d`M${x - wide} 2L${x * 1.5 - wide * 0.3} ${top * 0.8}L${tip}L${edge}z`,
          down(lighter(paint, 0.45), darker(paint, 0.2)),
        ) + wash(d`M${tip}L${edge}H${x + wide * 0.2}z`, `${darker(paint, 0.5)}60`)
      )
    })

export const rocks = {
  rock: rock('#b5b0a2'),
  redRock: rock('#c98462', 1.3),
  snowRock: rock('#9fb0c4', 1, oval(-3, -28, 17, 5, '#ffffff')),
  mossRock: rock('#98a292', 1.1, brush('M-20-24q10-6 20-3m-26 14q6-4 12-2', '#7f9f62', 7)),
  gardenRock: () =>
    shadow(34) +
    inked(
      'M-28 2q-8-20 2-30-8-18 8-28-2-18 14-22 10-14 20 2 14 8 4 24 12 14 2 28 8 14 0 26z',
      down('#d3d6d0', '#98a09c'),
    ) +
    each(
      [
        [-8, -22, 6],
        [10, -36, 7],
        [-4, -54, 5],
        [8, -14, 4],
      ],
      ([x, y, r]) => oval(x, y, r, r * 1.3, '#6f7a78', outline),
    ),
  spike: splinters('#8a8599', 66),
  ice: splinters('#a9d6ea', 76, '#bfefff'),
  gems: splinters('#7fd0d6', 54, '#8fe3e0'),
  reef: (chance) =>
    inked(
      d`M-44 2L-36-18-18 ${between(chance, -50, -34)} 0-30 14 ${between(chance, -64, -40)} 34-22 46 2Q0 12-44 2z`,
      down('#a9a59a', '#6f7578'),
    ) +
    brush('M-18-32l4 20M14-44l4 26', '#4f5558', 2, 0.6) +
    brush('M-56 6q12-10 22-2t24 4 24-2 40-2', '#ffffff', 6, 0.85),
  peaks: () =>
    inked(
      'M-74 2q22-36 34-72 6-8 12 4l14 32q12-50 24-78 8-10 16 6 12 40 24 62l8-14q6-6 12 6Q80-20 92 2z',
      down('#8fa79f', '#c9cdae'),
    ) +
    wash('M10-112q8-10 16 6l6 20-12-6-8 12-10-8zm-50 42q6-8 12 4l4 10-10-2-10 2z', '#fbf8ee') +
    brush('M16-74q4 30-4 64m-46-36q4 22-2 42m98-36q4 20 0 38', '#5f7f7a', 2, 0.6),
  vent: () =>
    inked('M-30 4q6-18 18-18h24q12 0 18 18-30 8-60 0z', '#a9674a') +
    oval(0, -12, 15, 5, '#f0a050') +
    oval(2, -34, 14, 16, '#ffffff38') +
    oval(10, -64, 18, 20, '#ffffff28'),
  /** A waterfall over the edge behind it. */
  fall: (chance) => {
    const threads = (count: number, longest: number) =>
      times(count, () => d`M${between(chance, -38, 38)} ${between(chance, -68, -44)}v${between(chance, 20, longest)}`)
    return (
      rect(-40, -70, 80, 74, 0, down('#c8dcd6', '#e9eee4')) +
      brush(threads(9, 60), '#86b8ba', 2, 0.5) +
      brush(threads(16, 44), '#ffffff', 3, 0.85) +
      times(9, (i) => dot(i * 11 - 44, 4 + ((i * 7) % 5), between(chance, 7, 12), '#ffffffd0'))
    )
  },
  fallIce: () =>
    rect(-40, -70, 80, 70, 0, down('#e9f7fc', '#a9d3e6')) +
    times(7, (i) =>
      inked(
        d`M${i * 12 - 42} -62q6 ${50 + ((i * 17) % 30)} 6 ${56 + ((i * 17) % 30)}q2-20 6 ${-56 - ((i * 17) % 30)}z`,
        down('#ffffff', '#9fcfe6'),
      ),
    ),
  floe: (chance) => {
    const wide = between(chance, 26, 46)
    return (
      inked(d`M${-wide} 0L${-wide * 0.6}-12L${wide * 0.2}-15L${wide}-5L${wide * 0.7} 9L${-wide * 0.4} 11z`, '#eaf6fc') +
      wash(
        d`M${-wide} 0L${-wide * 0.4} 11L${wide * 0.7} 9L${wide}-5v6L${wide * 0.72} 16L${-wide * 0.4} 18L${-wide} 7z`,
        '#9fcbe2',
      ) +
      brush(d`M${-wide * 0.4}-6l${wide * 0.5} 4l${wide * 0.2} 6`, '#b9dcec', 2)
    )
  },
  frozen: () =>
    dot(0, -80, 130, around('#c9f2ff80', '#9fdcff28', '#9fdcff00')) +
    shadow(76) +
    inked('M-58 4L-64-70L-40-136L-6-172L34-150L60-92L62-20L44 8Q0 18-58 4z', down('#dff4fc', '#8fc6e2')) +
    `<g opacity=".62">${inked('M-22-10V-74q-2-14 10-20-8-24 14-26 22 2 14 26 12 6 10 20V-10z', '#4a6d92') + dot(2, -112, 15, '#3f5878') + brush('M-14-66 16-30M26-130V-24', '#2f4a66', 4) + brush('M18-58h16', '#2f4a66', 4)}</g>` +
    wash('M-58 4L-64-70L-40-136L-30-60L-34 8zM34-150L60-92L62-20L40-60z', '#ffffff60') +
    brush('M-34-120-20-60M-6-160 20-100 12-50M44-100 30-20', '#ffffff', 2.4, 0.8) +
    inked('M-84 8l10-34 14 30zM66 8l12-44 12 42z', '#b9e2f2'),
} satisfies Record<string, Thing>
