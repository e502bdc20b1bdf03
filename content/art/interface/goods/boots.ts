import { color } from '../../palette'
import { brush, each } from '../../picture'
import { cord, crease, type DrawnGoods, gleam, gold, paper, part, type Stuff, shaded, silk } from './kit'
import { at, cloud, suits, type Tier } from './tiers'

/** The edge at the calf, stage by stage. */
const cuffs = [
  'M-22-32Q-6-28 12-32L11-20Q-6-16-21-20z',
  'M-23-33Q-6-29 13-33L12-14Q-6-9-22-14z',
  'M-21-16L-26-31L-18-26L-13-36L-7-27L1-36L5-27L14-33L11-16Q-5-12-21-16z',
  'M-21-17Q-28-23-23-29Q-17-34-11-30Q-5-35 1-30Q8-34 14-29Q18-22 11-17Q-5-13-21-17z',
  'M-21-17L-24-33L-16-28L-12-35L-5-29L1-35L5-29L14-33L11-17L5-10L-1-17L-7-10L-13-17L-18-11z',
  'M-21-16Q-28-23-24-33Q-19-27-15-27Q-14-33-7-35Q-7-28-2-27Q2-33 10-35Q9-29 13-27Q17-28 19-32Q21-22 11-16Q-5-12-21-16z',
  'M-23-31Q-6-26 14-32L11-17Q-6-12-22-17z',
  'M-22-17L-25-33L-14-28L-6-37L3-28L14-33L11-17L-5-8z',
]

const linen: Stuff = { base: '#a08a74', fill: '#fbf5ea' }
/** Has a thick pale sole and an upturned toe. */
const warBoot = ({ stage, rank, cloth, plate, trim, row, badge, flare }: Tier) => {
  const of = rank === 3 ? plate : cloth
  return (
    (rank === 3 ? at(9, -10, flare, 58, 0.95) : '') +
    part('M-20 21H10Q22 24 33 14L34 22Q31 30 22 30H-19Q-22 27-20 21z', paper) +
    part('M-19-27H9Q8-8 11 1Q19 8 27 10Q32 10 34 5Q37 15 29 21Q20 25 9 23H-20Q-23 8-19-27z', of) +
    (rank === 3 ? row(-7, -18, 8) + row(14, -19, 16) + row(19, -15, 24) : '') +
    shaded('M8-20Q4-2 6 6Q16 17 32 15Q26 24 9 22H-8Q6 16-1 2Q-2-10 1-24z', of, 0.25) +
    part(cuffs[stage] ?? '', trim) +
    part('M-20-3Q-5 3 10-2L13 5Q-4 10-21 4z', trim, 1.8) +
    (rank ? at(-4, 3, badge) : '') +
    gleam('M-14-13Q-15-8-15-5M-15 10Q-15 14-14 17M-17-27L-12-26', 2.6, 0.7) +
    crease('M13 8Q10 16 14 21', of)
  )
}

/** Plate over plate, down to the toes. */
const ironBoot = ({ rank, plate, trim, row, badge, flare }: Tier) =>
  (rank ? at(13, -17, flare, 52, 1) : '') +
  part('M-25 21H34V28Q34 32 30 32H-21Q-25 32-25 28z', trim) +
  part('M-23 23Q-26 8-21 2H8Q2 10 5 23z', plate) +
  part('M18 23Q15 8 24 7Q35 9 35 23z', plate) +
  part('M3 23Q1 4 13 2Q20 2 24 7Q18 13 19 23z', plate) +
  part('M-21-14H10L12 3Q-5 10-23 4z', plate) +
  row(-3, -18, 9) +
  shaded('M3-14H10L12 3Q8 5 2 6Q5-4 3-14z', plate, 0.3) +
  part('M-24-16Q-25-33-6-33Q13-33 13-16Q-5-6-24-16z', plate) +
  shaded('M4-31Q13-28 13-16Q6-12-2-12Q8-20 4-31z', plate, 0.3) +
  at(-5, -20, badge, 0, 1.1) +
  gleam('M-19-20Q-19-27-13-29M-17 9Q-18 13-17 18M9 8Q7 11 7 15M26 12Q30 14 30 17', 2.2, 0.75)

/** With a cloud at the end of its toe. */
const slipper = (of: Stuff, trim: Stuff, worked: string) =>
  part('M-32 23H14Q26 23 32 11L35 14Q34 30 18 31H-27Q-33 31-32 23z', paper) +
  part('M-31 24Q-34 10-31 0Q-23 6-14-1Q-7 10 6 12Q19 13 24 2L31 0Q35 10 29 17Q24 24 14 24z', of) +
  shaded('M31 2Q34 10 28 17Q23 23 14 23H-27Q2 22 16 18Q26 14 27 2z', of, 0.3) +
  worked +
  part('M-32-1Q-23 5-14-3Q-7 9 6 11L4 17Q-9 16-15 5Q-23 11-32 7z', trim, 1.8) +
  part('M21 4Q15 0 18-6Q19-12 25-12Q33-13 34-6Q37 0 31 3Q26 6 21 4z', trim, 1.9) +
  crease('M23 0Q21-5 25-7Q30-7 29-3Q27 0 25-2', trim, 1.6) +
  gleam('M-27 11Q-28 14-27 18', 2.2, 0.8)
/** To the knee, and tied with ribbons. */
const wrappedLeg = (trim: Stuff) =>
  part('M-29 6V-29Q-18-33-7-29Q-7-10 0 8z', linen) +
  shaded('M-13-30L-7-29Q-7-10 0 8H-8Q-12-10-13-30z', linen, 0.18) +
  cord('M-28-22L-8-13M-8-22L-28-13M-28-10L-7-1M-7-10L-28-1', trim.base, 2.2) +
  part('M-30-31Q-18-36-6-31V-24Q-18-29-30-24z', trim, 1.9)
const cloudShoe = ({ rank, cloth, plate, trim, row, flare, badge }: Tier) =>
  (rank ? at(-21, -6, flare, -34, 0.98) : '') +
  at(rank ? 2 : 0, 1, wrappedLeg(trim) + slipper(rank === 3 ? plate : cloth, trim, row(20, -24, 14))) +
  (rank ? at(-16, -12, badge) : '')

const wing =
  each(
    [
      'M4 2Q-2-24 7-36Q15-20 12-2z',
      'M4 2Q-13-18-12-32Q7-24 11-1z',
      'M4 4Q-21-6-25-20Q-1-18 10 0z',
      'M6 8Q-18 7-26-6Q-6-8 10 1z',
    ],
    (feather) => part(feather, cloud, 1.9),
  ) + gleam('M8-29Q11-18 9-10M-8-26Q2-18 6-10M-19-15Q-6-13 3-4', 1.4)

export const boots: DrawnGoods = {
  ...suits(100, warBoot, ironBoot, cloudShoe),
  142318: () =>
    at(4, 7, slipper(silk(color.vermilion), gold, brush('M-8 13q5-6 9 0t9 0t7-3', color.goldLight, 2.2)), 0, 0.88) +
    at(-10, 7, wing, 4, 0.98),
}
