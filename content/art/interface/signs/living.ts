import { kinds } from '../../creatures/beasts'
import { head } from '../../creatures/muzzles'
import { color } from '../../palette'
import { each, move } from '../../picture'
import { ball, gleam, part, silk } from '../goods/kit'
import { type headIcon, portraits } from '../heads'
import { shoulders } from '../portrait'
import { plus } from './things'

const beast = (name: keyof typeof kinds, _scale: number) => head(kinds[name].head, kinds[name], 'front', false)
export const horse = () => move(0, 0, beast('horse', 1))
export const tiger = () => move(0, 0, beast('tiger', 1))
const bust = ({ robe, trim, ...face }: Parameters<typeof headIcon>[0]) => move(0, 3, shoulders(face, robe, trim), 0.25)
export const role = () =>
  bust({
    hair: '#3a2a2b',
    front: 'swept',
    back: 'tail',
    pin: 'crown',
    brow: 'calm',
    robe: color.indigo,
    trim: color.goldLight,
  })
export const partner = () => bust(portraits.child)

export const fellow = (x: number, y: number, robe: string) =>
  move(
    x,
    y,
    part('M-15 24Q-15 6 0 6T15 24z', silk(robe)) +
      ball(0, -4, 11, { base: '#b0805a', fill: color.skin }) +
      part('M-11-4Q-12-17 0-17T11-4Q4-9-2-10Q-7-9-11-4z', silk('#4a3534'), 1.9) +
      ball(0, -19, 4, silk('#4a3534'), 1.9) +
      gleam('M-9 15Q-8 11-5 10', 1.8, 0.6),
  )
export const fellows = () =>
  each(
    [
      [-16, -4, '#4a7fb0'],
      [16, -4, '#5f9b6a'],
      [0, 7, color.vermilion],
    ] as const,
    ([x, y, robe]) => fellow(x, y, robe),
  )
/** Somebody who would like to be a friend. */
export const newFriend = () =>
  fellow(-6, 4, '#5f9b6a') + move(17, 12, ball(0, 2, 15, silk(color.vermilion)) + move(0, 0.6, plus, 0.7), 0.8)
