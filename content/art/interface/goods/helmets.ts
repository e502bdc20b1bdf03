import { color } from '../../palette'
import { each, twice, wash } from '../../picture'
import { cord, crease, type DrawnGoods, gleam, gold, part, type Stuff, shaded, silk } from './kit'
import { at, suits, type Tier } from './tiers'

const red = silk(color.vermilion)

/** Seen from the side, with horsehair on top and small plates down to the shoulders. */
const warHelmet = ({ rank, cloth, plate, trim, row, badge, flare }: Tier) =>
  part('M1-25Q-5-37-18-34Q-33-31-34-12Q-28-19-23-17Q-24-12-21-8Q-14-20 1-21z', red) +
  crease('M-6-28Q-22-29-27-18M-4-25Q-16-25-21-14', red, 1.6) +
  part('M-20-1Q-23 13-33 23Q-15 35 7 30Q13 15 11-1z', cloth) +
  each([7, 14, 21], (y) => row(y, -22 - y / 4, 8)) +
  part('M-29 18L-33 23Q-15 35 7 30L9 24Q-11 28-29 18z', trim, 1.8) +
  part('M3 0H20Q25 13 17 27Q9 29 2 23Q7 11 3 0z', plate) +
  crease('M8 20Q13 23 17 20M9 11Q14 14 20 11', plate) +
  part('M-24 0Q-25-25 0-25T23 0z', plate) +
  crease('M-8-23Q-17-16-17-3M0-24V-6M8-23Q16-16 16-3', plate, 1.8) +
  shaded('M9-23Q24-18 23 0H11Q17-13 9-23z', plate, 0.3) +
  part('M-4-30Q0-36 4-30L6-22Q0-25-6-22z', gold, 1.8) +
  part('M-25-5Q0-13 23-6L31 3Q30 8 25 6Q2-3-25 5z', trim) +
  (rank > 1 ? at(-1, 6, flare, -98, 1.05) : '') +
  at(5, 3, badge, 0, 1.1) +
  gleam('M-20-9Q-18-17-11-21', 2.4, 0.85)

const hollow: Stuff = { base: '#2b1a14', fill: '#2b1a14' }
/** An iron mask hides the face. */
const heavyHelmet = ({ cloth, plate, trim, row, badge, flare }: Tier) =>
  twice(at(18, -9, flare, 24)) +
  part('M-24 4H24L30 26Q0 36-30 26z', cloth) +
  row(25, -25, -15) +
  row(25, 15, 25) +
  part('M-5-23Q-15-27-12-36Q-7-33-4-34Q0-38 6-36Q10-34 15-35Q14-25 5-23z', red) +
  crease('M-6-30L-2-25M1-32V-26M9-31L4-25', red, 1.4) +
  part('M-23 4Q-24-26 0-26T23 4L18 24Q9 33 0 33T-18 24z', plate) +
  shaded('M12-23Q25-17 23 4L18 24Q10 32 2 33Q18 6 12-23z', plate, 0.3) +
  twice(part('M3 11L18 5Q18 14 11 15Q5 16 3 11z', hollow, 1.4)) +
  part('M-3 8H3L5 18Q0 21-5 18z', trim, 1.6) +
  part('M-11 22Q0 18 11 22Q9 29 0 29T-11 22z', hollow, 1.4) +
  wash('M-9 21.5L-6 27L-3 20.5zM9 21.5L6 27L3 20.5z', '#fff4dc') +
  part('M-26-3Q0-13 26-3L25 5L4 4L0 8L-4 4L-25 5z', trim) +
  at(0, -9, badge, 0, 1.15) +
  gleam('M-17-9Q-17-18-9-22', 2.8, 0.85)

const feather = 'M-3 0Q-10-14-3-27Q7-17 4 0z'
/** Two long pheasant plumes, and wings at the temples. */
const featherCrown = ({ rank, cloth, plate, trim, row, badge }: Tier) =>
  twice(
    part('M4-4Q3-27 15-32Q27-37 35-24Q32-27 28-26L30-22Q24-26 20-22L22-18Q14-18 11-3z', trim, 1.9) +
      crease('M7-6Q9-25 19-28Q27-31 33-26M10-18L6-21M14-24L11-29M21-28L20-32', trim, 1.4) +
      each([82, 58, 34].slice(rank > 1 ? 0 : 1), (turn, i) =>
        at(
          15,
          9,
          part(feather, i % 2 ? trim : plate, 1.8) + crease('M0-5L-1-20', i % 2 ? trim : plate, 1.2),
          turn,
          0.85,
        ),
      ) +
      cord('M19 17Q24 24 20 33', color.vermilion, 2.2),
  ) +
  part('M-20 15Q-21-8 0-10T20 15Q0 7-20 15z', cloth) +
  row(2, -13, 13) +
  part('M-23 11Q0 0 23 11L21 25Q0 14-21 25z', plate) +
  part('M-23 11Q0 0 23 11L22.5 15Q0 4-22.5 15zM-21.5 21Q0 10 21.5 21L21 26Q0 15-21 26z', trim, 1.6) +
  part('M-10 15Q-12 3-6-1L0-14L6-1Q12 3 10 15Q0 22-10 15z', trim, 1.9) +
  at(0, 8, badge, 0, 1.05) +
  gleam('M-16 3Q-14-2-10-4', 2.2, 0.8)

export const helmets: DrawnGoods = suits(500, warHelmet, heavyHelmet, featherCrown)
