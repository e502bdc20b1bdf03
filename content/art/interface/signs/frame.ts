import { lettering } from '../../lettering'
import { around, move } from '../../picture'
import type { Draw } from '../goods/kit'
import { disc, picture, round } from '../parts'

const grounds = {
  cream: around('#fffaf0', '#f5e5c3', '#dfc28c'),
  /** For something active. */
  green: around('#f4ffd8', '#bfe08a', '#6fae4c'),
  /** For something inactive. */
  gray: around('#e6e2da', '#c4beb4', '#968f86'),
}

/** An item on a disc, with the name of its function below. */
export const functionIcon = (draw: Draw, words = '', ground: keyof typeof grounds = 'cream') =>
  picture(
    72,
    80,
    move(36, 33, disc(64, grounds[ground]) + move(0, words ? -4 : 0, draw(), 0.76)) +
      lettering(36, 67, words, Math.min(21, 68 / Math.max(1, words.length)), '#fff6e0', '#3a211a'),
  )
/** A thing on a round button of the main screen. */
export const roundSign = (size: number, draw: Draw) =>
  round(size, disc(size, grounds.cream) + move(0, 0, draw(), size / 90))
