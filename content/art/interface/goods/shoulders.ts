import { color, lighter } from '../../palette'
import { brush, twice } from '../../picture'
import { ball, type DrawnGoods, gleam, gold, part, silk, tassel } from './kit'
import { at, suits, type Tier } from './tiers'

const scarf = silk(color.vermilion)
/** Rows of plates on either side of a leather yoke. */
const guards = ({ rank, cloth, plate, trim, row, badge, flare }: Tier) => {
  const side =
    (rank ? at(4, -16, flare, 8, 0.9) : '') +
    part('M-13 12Q0 19 14 12L15 22Q0 31-15 22z', plate) +
    part('M-15 19Q0 27 15 19L15 24Q0 33-15 24z', trim, 1.8) +
    part('M-13 2Q0 9 13 2L15 14Q0 21-15 14z', plate) +
    row(13, -11, 11) +
    part('M-12-7Q0-1 12-7L14 4Q0 11-14 4z', plate) +
    row(3, -10, 10) +
    part('M-12-5Q-13-19 0-20Q13-19 12-5Q0 2-12-5z', plate)
  return (
    part('M-17-20Q0-10 17-20L20-4Q9 6 0 15Q-9 6-20-4z', cloth) +
    part('M-3 0L-11 26L-5 25L-1 32L3 2z', scarf) +
    part('M3 0L11 23L5 24L3 30L-2 2z', scarf) +
    twice(at(17.5, 2, side, -20, 0.86)) +
    part('M-13-27Q0-33 13-27L16-15Q0-5-16-15z', { ...cloth, fill: '#4a2f28' }, 1.8) +
    part('M-14-26Q0-14 14-26L18-15Q0 1-18-15z', trim, 2) +
    at(0, -5, badge, 0, 1.1) +
    gleam('M-23-3Q-22-8-18-11', 2.4, 0.8)
  )
}

/** Domes of iron beside a high collar. */
const domes = ({ rank, cloth, plate, trim, row, badge, flare }: Tier) => {
  const side =
    at(2, -12, flare, 12, rank ? 0.95 : 0.85) +
    part('M-8 13Q2 18 12 12L11 22Q2 28-6 22z', trim) +
    part('M-11 5Q1 13 14 4L13 15Q2 22-9 15z', plate) +
    part('M-13 3Q-14-15 1-15T15 3Q1 13-13 3z', plate) +
    part('M-13 0Q1 9 15 0L14.5 5Q1 14-13 5z', trim, 1.8) +
    row(-3, -8, 10)
  return (
    part('M-15-10H15L13 16Q8 26 0 33Q-8 26-13 16z', cloth) +
    part('M-11 9Q0 16 11 9L10 19Q6 26 0 31Q-6 26-10 19z', plate, 1.8) +
    part('M-12-26Q0-32 12-26L14-8Q0 0-14-8z', { ...cloth, fill: '#4a2f28' }, 1.8) +
    part('M-13-26Q0-15 13-26L17-6Q8 2 0 3Q-8 2-17-6z', plate) +
    part('M-14-27Q0-15 14-27L15-21Q0-9-15-21z', trim, 1.8) +
    twice(at(20, -1, side, -24, 0.92)) +
    at(0, 4, badge, 0, 1.1) +
    gleam('M-28-3Q-27-10-21-12M14-8Q17-12 21-11', 2.4, 0.8)
  )
}

const lobes =
  'M-11-20Q-27-18-31-5Q-37 4-29 10Q-25 14-20 10Q-22 20-13 21Q-8 22-6 17Q-8 27 0 32Q8 27 6 17Q8 22 13 21Q22 20 20 10Q25 14 29 10Q37 4 31-5Q27-18 11-20Q0-10-11-20z'
/** A collar cut like clouds, with beads at its tips. */
const cloudCollar = ({ rank, cloth, plate, trim, badge, flare }: Tier) =>
  (rank ? twice(at(17, -17, flare, 30, 0.9)) : '') +
  twice(tassel(26, 11, 13, trim.base) + tassel(12, 20, 10, trim.base)) +
  part(lobes, trim) +
  at(0, -1.5, part(lobes, cloth, 2), 0, 0.84) +
  twice(brush('M16-4Q24-5 23 1Q19 4 18 0M7 13Q13 13 12 8', lighter(cloth.base, 0.6), 1.7, 0.8)) +
  at(0, -7, part(lobes, plate, 2), 0, 0.5) +
  part('M-12-25Q0-31 12-25L13-14Q0-4-13-14z', { ...silk('#6b4a3a'), fill: '#4a2f28' }, 2) +
  part('M-13-24Q0-13 13-24L14-16Q0-4-14-16z', trim, 2) +
  at(0, 10, badge, 0, 0.95) +
  ball(0, -9, 2.6, gold, 1.5) +
  gleam('M-25-8Q-22-14-16-15', 2.2, 0.8)

export const shoulders: DrawnGoods = suits(400, guards, domes, cloudCollar)
