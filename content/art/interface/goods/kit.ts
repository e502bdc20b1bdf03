import { color, darker, lighter, mix } from '../../palette'
import {
  brush,
  cos,
  d,
  down,
  each,
  move,
  type Picture,
  rimmed,
  rod,
  shape,
  sin,
  times,
  turned,
  wash,
} from '../../picture'

const SIZE = 78
/** As thick as the outline of the figures that stand beside them. */
const OUTLINE = 2.2

/** Draws a good around (0, 0), up to 33 points to each side. */
export type Draw = () => string
/** Drawings by the number of their picture. */
export type DrawnGoods = Record<number, Draw>
/** An item in the size that a scene needs, around (0, 0). */
export const sized = (draw: Draw, size: number) => move(0, 0, draw(), size / 70)
/** Puts a drawing around (0, 0) into a picture. */
export const framedGood = (body: string, size = SIZE): Picture => ({
  width: size,
  height: size,
  body: move(size / 2, size / 2, body, size / SIZE),
})

// Materials

export interface Stuff {
  base: string
  fill: string
}
const stuff = (base: string, light = 0.4, deep = 0.3): Stuff => ({
  base,
  fill: down(lighter(base, light), base, darker(base, deep)),
})
export const iron: Stuff = { base: '#7d919b', fill: down('#f2f6f6', '#b3c3ca', '#71848e') }
export const bronze: Stuff = { base: '#a8692f', fill: down('#f0bd7c', '#c98743', '#8a5226') }
export const gold: Stuff = { base: '#b9802c', fill: down('#fff0b8', '#f0bf4d', '#c07f2a') }
export const silver: Stuff = { base: '#8b9aa6', fill: down('#ffffff', '#d3dde3', '#95a5b1') }
export const jade: Stuff = { base: '#4f9a78', fill: down('#d9f5dd', '#8fd0a8', '#4f9a78') }
export const porcelain: Stuff = { base: '#8fa3b5', fill: down('#ffffff', '#f1f4f3', '#bfcfdb') }
export const lacquer = stuff('#9c2f27', 0.3)
export const wood = stuff(color.wood, 0.35)
export const paper: Stuff = { base: '#b08a55', fill: down('#fffaec', '#f6e8c8', '#e2c994') }
export const leather = stuff('#8a5637', 0.3)
export const stone = stuff('#8d8a86', 0.35)
/** Soft, in any color. */
export const silk = (base: string) => stuff(base, 0.32, 0.22)
/** Deep at the top and bright below, as light gathers in it; for beads, drops and liquids. */
export const gem = (base: string): Stuff => ({ base, fill: down(darker(base, 0.2), base, lighter(base, 0.6)) })

/** One body with its outline. */
export const part = (path: string, { fill, base }: Stuff, width = OUTLINE) => shape(path, fill, base, width)
/** A ball with its outline. */
export const ball = (x: number, y: number, radius: number, of: Stuff, width = OUTLINE) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${of.fill}" ${rimmed(of.base, width)}/>`
/** A fold, a seam, an engraved line. */
export const crease = (path: string, { base }: Stuff, width = 1.5) => brush(path, darker(base, 0.35), width, 0.75)
/** The shaded side, away from the light at the upper left: a path inside the body. */
export const shaded = (path: string, { base }: Stuff, opacity = 0.35) =>
  wash(path, darker(base, 0.55), `fill-opacity="${opacity}"`)

// Light

/** A white line where the light is reflected. */
export const gleam = (path: string, width = 2.6, opacity = 0.85) => brush(path, '#ffffff', width, opacity)
/** A spark, for what is precious. */
export const spark = (x: number, y: number, size = 6) =>
  move(x, y, wash('M0-1Q.12-.12 1 0Q.12.12 0 1Q-.12.12-1 0Q-.12-.12 0-1z', '#ffffff'), size)

// Parts that many items share

/** A cord with a light strand. */
export const cord = (path: string, paint: string = color.vermilion, width = 2.4) =>
  rod(path, paint, width) + brush(path, lighter(paint, 0.45), width * 0.35, 0.8)
/** Hangs down from (x, y), below a knot. */
export const tassel = (x: number, y: number, length = 18, paint: string = color.vermilion, sway = 0) => {
  const of = silk(paint)
  const wide = length * 0.27
  return move(
    x,
    y,
    turned(
      sway,
      part(
        d`M-3 4Q${-wide} ${length * 0.6} ${-wide} ${length}Q0 ${length + 3} ${wide} ${length}Q${wide} ${length * 0.6} 3 4z`,
        of,
        1.9,
      ) +
        crease(d`M-1 9L${-wide * 0.4} ${length - 1}M1 9L${wide * 0.4} ${length - 1}`, of, 1.2) +
        part('M-3.6 2.5h7.2v4.4h-7.2z', gold, 1.5) +
        part('M0-4.6L4.6 0L0 4.6L-4.6 0z', of, 1.8) +
        gleam('M-1.6-.4L0-2', 1.2),
    ),
  )
}
/** A red seal of a few cut strokes. */
export const seal = (x: number, y: number, size = 12, turn = 0) =>
  move(
    x,
    y,
    turned(
      turn,
      wash('M-5-4.6Q0-5.4 5-4.8L4.8 4.8Q0 5.3-4.9 4.9z', color.vermilion) +
        brush('M-3-2.6H3M0-2.6V3M-3 .2V3H3V.2', color.cream, 1.1),
    ),
    size / 10,
  )

/** How bright a side is that faces this way, from -1 to 1. */
const light = (angle: number) => cos(angle + 125)
const tinted = (base: string, amount: number) =>
  amount > 0 ? mix(base, '#ffffff', amount * 0.62) : mix(base, darker(base, 0.7), -amount * 0.75)
/** A cut stone: `sides` facets between its rim and its table; `tall` stretches it. */
export function cutGem(base: string, sides: number, radius: number, table = 0.56, tall = 1, start = 180 / sides) {
  const corner = (i: number, reach: number) => {
    const angle = start + (360 * i) / sides
    return { x: reach * cos(angle), y: reach * sin(angle) * tall }
  }
  const ring = (reach: number) => `M${times(sides, (i) => d`${i ? 'L' : ''}${corner(i, reach)}`)}z`
  const facets = times(sides, (i) => {
    const paint = tinted(base, light(start + (360 * (i + 0.5)) / sides))
    const [from, to] = [corner(i, radius), corner(i + 1, radius)]
    return wash(
      d`M${from}L${to}L${corner(i + 1, radius * table)}L${corner(i, radius * table)}z`,
      paint,
      `stroke="${paint}" stroke-width=".5"`,
    )
  })
  return (
    shape(ring(radius), base, base, OUTLINE * 2) +
    facets +
    wash(ring(radius * table), down(lighter(base, 0.5), base, darker(base, 0.12))) +
    brush(ring(radius * table), lighter(base, 0.75), 1.1, 0.7)
  )
}
/** A crystal that grows from (x, y), upwards by default. */
export const crystal = (x: number, y: number, long: number, wide: number, base: string, turn = 0) =>
  move(
    x,
    y,
    turned(
      turn,
      shape(
        d`M${-wide} 0L${-wide} ${-long * 0.7}L${-wide * 0.1} ${-long}L${wide} ${-long * 0.62}V0z`,
        base,
        base,
        OUTLINE,
      ) +
        each(
          [
            [d`M${-wide} 0L${-wide} ${-long * 0.7}L${-wide * 0.1} ${-long}L${-wide * 0.25} ${-long * 0.6}V0z`, 0.6],
            [d`M${wide} 0V${-long * 0.62}L${-wide * 0.1} ${-long}L${wide * 0.45} ${-long * 0.55}V0z`, -0.55],
          ] as const,
          ([side, amount]) => wash(side, tinted(base, amount)),
        ) +
        gleam(d`M${-wide * 0.62} ${-long * 0.2}V${-long * 0.62}`, 1.3),
    ),
  )

/** A parcel of plain cloth, for items that have no picture yet. */
export const parcel = () => {
  const linen = silk('#b8a88f')
  return (
    part('M-2-12Q-16-33-24-23Q-25-13-6-8zM2-12Q18-33 25-22Q25-12 6-8z', linen) +
    part('M-5-12Q-25-9-29 9Q-32 31 0 32T29 9Q25-9 5-12z', linen) +
    shaded('M12-9Q25 0 25 12Q25 29 0 31Q-14 31-20 27Q14 28 16 8Q17-1 8-10z', linen, 0.3) +
    crease('M-6-5Q-15 0-20 10M6-5Q14 1 16 8', linen, 1.8) +
    part('M-7-15Q0-19 7-15L8-6Q0-2-8-6z', linen, 2) +
    brush('M-6 7Q-6-1 1-1Q8 0 7 6Q6 10 1 12V15M1 22v.1', darker(linen.base, 0.55), 4.4) +
    gleam('M-24 7Q-22-2-15-6', 2.4, 0.75)
  )
}
