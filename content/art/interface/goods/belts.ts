import { darker } from '../../palette'
import { each, move, twice, wash } from '../../picture'
import { ball, crease, type DrawnGoods, gleam, jade, part, shaded, tassel } from './kit'
import { at, suits, type Tier } from './tiers'

/** A tiger that holds the belt in its teeth. */
const tiger = ({ rank, plate, trim, flare }: Tier) => {
  const of = rank === 3 ? trim : plate
  return (
    (rank ? twice(at(13, -9, flare, 52, 0.85) + at(17, 5, flare, 84, 0.7)) : '') +
    twice(ball(13, -13, 6.5, of, 2) + wash('M10-13a3 3 0 1 0 6 0a3 3 0 1 0-6 0z', '#3a2420')) +
    part('M-18-3Q-17-17 0-17T18-3Q21 7 13 12Q8 19 0 19T-13 12Q-21 7-18-3z', of) +
    shaded('M16-8Q22 7 13 12Q8 19 0 19Q14 10 16-8z', of, 0.3) +
    crease('M-5-13H5M-6-9H6M0-13V-5M-15-2L-11-1M15-2L11-1M-15 5L-11 4M15 5L11 4', of, 2) +
    wash(
      'M-12-5L-3-2Q-5 3-9 2Q-12 0-12-5zM12-5L3-2Q5 3 9 2Q12 0 12-5z',
      '#fff4c8',
      'stroke="#3a2420" stroke-width="1.4"',
    ) +
    wash('M-7.5-2h3v3h-3zM4.5-2h3v3h-3z', '#2b1a14') +
    part('M-9 6Q0 0 9 6Q10 14 0 14T-9 6z', { base: '#5a2a22', fill: '#7a2a22' }, 1.6) +
    wash('M-7 6.5L-4 12L-2 6zM7 6.5L4 12L2 6z', '#fffaf0') +
    part('M-4 1H4L0 5z', { base: '#3a2420', fill: '#4a2f28' }, 1) +
    gleam('M-13-7Q-11-13-6-14.5', 2.2)
  )
}
/** A closed belt with its hole in the middle. */
const loop = ({ cloth, trim }: Tier) =>
  part('M-32-8Q-32-25 0-25T32-8L30-3Q27-13 0-13T-30-3z', { ...cloth, fill: darker(cloth.base, 0.3) }) +
  part('M-33-10Q-31 3 0 3T33-10V9Q31 23 0 23T-33 9z', cloth) +
  shaded('M18 2Q31-1 33-10V9Q31 19 14 22z', cloth, 0.3) +
  part('M-33-10Q-31 3 0 3T33-10V-5Q31 8 0 8T-33-5zM-33 5Q-31 18 0 18T33 5V9Q31 23 0 23T-33 9z', trim, 1.6)
const tigerBelt = (tier: Tier) => at(0, -2, loop(tier)) + at(0, 6, tiger(tier), 0, 1.15)

/** Iron plates hang from it. */
const heavyBelt = ({ rank, cloth, plate, trim, row, badge, flare }: Tier) =>
  (rank ? twice(at(23, -13, flare, 12, 0.9)) : '') +
  twice(
    part('M9-4H31Q34 12 30 26L21 31L11 26z', plate) +
      part('M10 18L30 17L30 26L21 31L11 26z', trim, 1.8) +
      shaded('M25-4H31Q34 12 30 17L25 17z', plate, 0.25),
  ) +
  each([3, 11], (y) => row(y, -28, -12) + row(y, 12, 28)) +
  part('M-11 0H11L9 28L0 33L-9 28z', cloth) +
  part('M-10 20L0 23L10 20L9 28L0 33L-9 28z', trim, 1.8) +
  part('M-33-17Q0-9 33-17V-1Q0 8-33-1z', cloth) +
  part('M-33-17Q0-9 33-17V-12Q0-4-33-12zM-33-5Q0 4 33-5V0Q0 9-33 0z', trim, 1.6) +
  ball(0, -5, 13, plate) +
  at(0, -5, badge, 0, 1.15) +
  gleam('M-9-10Q-7-14-2-15.5M-29-14.5L-20-13', 2)

/** Brocade, tied in a bow. */
const sash = (tier: Tier) => {
  const { rank, cloth, trim, badge } = tier
  return (
    move(0, -14, loop(tier), 1, 0.68) +
    (rank ? twice(part('M3-2L26 15L33 6L9-8z', trim)) : '') +
    twice(
      part('M-2-2Q3 14 9 32L22 29Q16 12 7-5z', cloth) +
        part('M6.8 25L9 32L22 29L19.5 21.5z', trim, 1.7) +
        crease('M5 4Q10 14 13 24', cloth, 1.6) +
        part('M2-5Q9-17 20-15Q26-11 23-2Q18 5 2-2z', cloth) +
        crease('M7-6Q13-10 17-10M8-3Q13-2 16-1', cloth, 1.7),
    ) +
    part('M-7-11Q0-14 7-11Q10-4 7 3Q0 6-7 3Q-10-4-7-11z', trim) +
    (rank ? at(0, -4, badge, 0, 0.9) : '') +
    part('M-6 12a6 6 0 1 0 12 0a6 6 0 1 0-12 0zM-2 12a2 2 0 1 1 4 0a2 2 0 1 1-4 0z', jade, 1.8) +
    tassel(0, 20, 13) +
    gleam('M-19-10Q-15-12-11-9', 2, 0.7)
  )
}

export const belts: DrawnGoods = suits(200, tigerBelt, heavyBelt, sash)
