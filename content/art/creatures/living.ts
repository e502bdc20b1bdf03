import { figure, framed, type Layer, type Look } from '../figures/figure'
import { type Action, type Movement, movementOf, type View } from '../figures/pose'
import { each, inside, move, oval, type Picture, sin, turned } from '../picture'

export type Creature = (view: View, action: Action, index: number) => Picture
/** Draws something that stands on (0, 0) and heads to the right. */
export type Draw = (movement: Movement, view: View) => string

const order: Record<View, Layer[]> = {
  front: ['mount', 'back', 'cloak', 'body', 'weapon'],
  back: ['mount', 'body', 'weapon', 'cloak', 'back'],
}
/** A person with everything that he or she wears. */
export const person =
  (look: Look): Creature =>
  (view, action, index) => {
    const layers = order[view].map((layer) => figure(look, layer, view, action, index))
    return { ...(layers[0] as Picture), body: each(layers, ({ body }) => body) }
  }

const DEEP = 400
/** Cuts off everything below the water, and adds rings around the rest. */
export const wading = (drawing: string, depth: number) =>
  oval(0, 0, 38, 11, '#eef6f0a0') +
  move(0, -DEEP, `<g ${inside(DEEP)}>${move(0, DEEP + depth, drawing)}</g>`) +
  oval(0, 1, 26, 6, '#a5cbc890')

/** `depth` is how far the creature sinks when it swims. */
export const alive =
  (draw: Draw, size = 1, depth = 12): Creature =>
  (view, action, index) => {
    const movement = movementOf(action, index)
    const drawing = draw(movement, view)
    return framed(movement.wet ? wading(drawing, depth) : move(0, -movement.lift, drawing), 0, size)
  }

interface Spring {
  /** How high it hops along, and how high it hovers. */
  hop?: number
  float?: number
  /** How far it leaps forward in an attack. */
  reach?: number
  /** If true, it topples over instead of falling flat. */
  stiff?: boolean
}
/** Something small and springy. */
export const springy =
  (draw: Draw, { hop = 9, float = 0, reach = 16, stiff = false }: Spring = {}): Draw =>
  (movement, view) => {
    const wave = sin(movement.breath * 360)
    const up =
      (1 - movement.sunk) *
      (float + 0.25 * float * wave + (movement.stride === undefined ? 0 : hop * Math.abs(sin(movement.stride * 360))))
    const tall = 1 + 0.03 * wave + 0.12 * Math.max(0, movement.blow) + 0.1 * Math.min(0, movement.blow)
    const [flat, fall] = stiff ? [0, 84 * movement.sunk] : [movement.sunk, 0]
    const lean = 16 * movement.blow + (movement.stride === undefined ? 0 : 4) - fall
    return move(
      reach * movement.blow + 0.3 * fall,
      -up,
      turned(lean, move(0, 0, draw(movement, view), (2 - tall) * (1 + 0.25 * flat), tall * (1 - 0.55 * flat))),
    )
  }

/** A thing that never moves. It trembles when it is hit, and leaves only `ruin` in the end. */
export const solid =
  (draw: (movement: Movement) => string, ruin: string): Draw =>
  (movement) => {
    const shaken = Math.min(0, movement.blow)
    return movement.sunk > 0.5 ? ruin : move(5 * shaken, 0, turned(6 * shaken + 8 * movement.sunk, draw(movement)))
  }
