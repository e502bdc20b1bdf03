import { each, twice } from '../../picture'
import { ball, crease, type DrawnGoods, gleam, part, shaded } from './kit'
import { at, suits, type Tier } from './tiers'

const warRobe = ({ rank, cloth, plate, trim, row, badge, flare }: Tier) =>
  (rank ? twice(at(17, -20, flare, 46, 0.85)) : '') +
  twice(part('M11-28Q25-26 30-8L34 11L21 15L14-4z', cloth) + part('M31 1L34 11L21 15L18 6z', trim, 1.8)) +
  part('M-13-29Q0-22 13-29L17 0L26 29Q0 36-26 29L-17 0z', cloth) +
  shaded('M12-20L17 0L26 29Q14 33 4 33Q14 8 12-20z', cloth, 0.25) +
  part('M-25 25Q0 32 25 25L27 30Q0 37-27 30z', trim, 1.8) +
  row(20, -20, 20) +
  part('M-4 4H5L8 33H-6z', trim, 1.8) +
  part('M-13-30L-7-32L5-9L1-1H-5z', trim, 1.8) +
  part('M13-30L7-32L-10-3L-3-1H1z', trim, 1.8) +
  part('M-17-3Q0 2 17-3L18 5Q0 11-18 5z', plate) +
  at(0, 3, badge, 0, rank ? 1 : 0.9) +
  crease('M-13 12L-17 24M13 12L17 24', cloth, 1.7) +
  gleam('M-23-19Q-27-13-28-6M-12 11L-14 17', 2, 0.7)

/** A breastplate with a mirror, rows of small plates below it, and flaps over the thighs. */
const heavyArmour = ({ rank, cloth, plate, trim, row, badge, flare }: Tier) =>
  (rank ? twice(at(22, -20, flare, 30, 0.85)) : '') +
  part('M-9 8H9L7 29L0 34L-7 29z', cloth) +
  twice(
    part('M5 9H17L29 23L27 30L13 33L5 28z', plate) +
      part('M28.5 22.5L27 30L13 33L5 28V22L13 27L25 24z', trim, 1.8) +
      part('M10-15Q23-15 33-6L32 6L22 4Q17-3 10-4z', plate),
  ) +
  row(17, -20, -7) +
  row(17, 7, 20) +
  part('M-14-8H14L16 9Q0 14-16 9z', cloth) +
  each([-7, 0, 7], (x) => part(`M${x - 4}-2H${x + 4}V7Q${x} 10 ${x - 4} 7z`, plate, 1.5)) +
  part('M-13-30Q0-19 13-30L19-10Q14 0 0 1Q-14 0-19-10z', plate) +
  shaded('M10-27L13-30L19-10Q14 0 2 1Q15-8 10-27z', plate, 0.3) +
  part('M-13-31Q0-20 13-31L15-25Q0-13-15-25z', trim, 1.8) +
  twice(
    part('M11-27Q27-34 34-17L33-6Q23-14 12-12z', plate) + part('M34-17L33-5Q23-13 12-11V-16Q25-19 34-17z', trim, 1.8),
  ) +
  ball(0, -9, 9, trim) +
  at(0, -9, badge, 0, 1.05) +
  part('M-17 7Q0 12 17 7V13Q0 18-17 13z', trim) +
  gleam('M-28-21Q-25-25-19-26M14-23Q17-26 21-26', 2.2, 0.8)

const plume = 'M-4 0Q-8 14 0 30Q8 14 4 0z'
const featherRobe = ({ rank, cloth, plate, trim, row, badge }: Tier) => {
  const wing = (turn: number, long: number, i: number) =>
    at(9, -21, part(plume, i % 2 ? trim : plate, 1.9) + crease('M0 4V22', i % 2 ? trim : plate, 1.2), turn, long)
  return (
    twice(
      each([-98, -78, -58, -39, -22].slice(rank ? 0 : 1), (turn, i) =>
        wing(turn, [0.82, 0.95, 1.02, 1.04, 1][i] ?? 1, i),
      ),
    ) +
    part('M-10-29Q0-23 10-29L12 0L21 27L14 26L11 32L5 29L0 34L-5 29L-11 32L-14 26L-21 27L-12 0z', cloth) +
    shaded('M8-20L12 0L21 27L14 26L11 32L6 29Q12 6 8-20z', cloth, 0.25) +
    row(17, -13, 13) +
    part('M-10-30L-5-32L5-10L1-2H-4z', trim, 1.7) +
    part('M10-30L5-32L-7-5L-2-2H1z', trim, 1.7) +
    part('M-12-4Q0 0 12-4L13 3Q0 7-13 3z', plate, 1.9) +
    at(0, 2, badge, 0, 0.85) +
    gleam('M-9 9L-12 18', 2, 0.7)
  )
}

export const robes: DrawnGoods = suits(300, warRobe, heavyArmour, featherRobe)
