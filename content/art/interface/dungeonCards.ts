import { creatures } from '../creatures/creatures'
import { figureBox } from '../figures/figure'
import { around, each, lit, move, oval, wash } from '../picture'
import { type Drawn, numbered } from './drawn'
import { picture, sceneFrame } from './parts'
import { clouds, type Mood, moods, pavilion, pine } from './scenery'
import { page } from './stages'
import { backdrop } from './title'

// The tower: each chapter is one long landscape, of which every stage shows its part

const STAGES = 8
const PITCH = 125
const chapters: Mood[] = ['dawn', 'day', 'snow', 'dusk']
function stretch(mood: Mood, chapter: number, stage: number) {
  const width = 121
  const height = 418
  const foot = 338
  const whole = STAGES * PITCH
  const { rock, mist } = moods[mood]
  const landscape =
    backdrop(`tower${chapter}`, mood, whole, height, foot, { x: 4.5 * PITCH, y: 112 }, 48) +
    clouds(`tower${chapter}`, whole, 240, 80, mist, 9) +
    move(whole - 66, foot - 26, pavilion('#4f6f78', '#a4543f'), 0.52) +
    move(56, foot - 6, pine(rock, mood === 'snow'), 0.42) +
    wash(`M0 ${foot + 6}Q${whole * 0.4} ${foot + 26} ${whole} ${foot - 30}V${height}H0z`, lit(rock, 0.4, 0))
  return picture(width, height, move(-stage * PITCH, 0, landscape) + sceneFrame(width, height))
}

// The trial: a card for each villain

const villains: [Mood, ...string[]][] = [
  ['day', 'bear'],
  ['dusk', 'pirate'],
  ['dawn', 'banditKing'],
  ['night', 'yaksha'],
  ['dusk', 'ghostWarrior'],
  ['snow', 'assassin', 'snowBlade'],
]
function card([mood, ...names]: [Mood, ...string[]], number: number) {
  const width = 232
  const height = 430
  const foot = 306
  const figures = each(names, (name, i) => {
    const { body, ...box } = creatures[name]?.('front', 'stand', 0) ?? { ...figureBox, body: '' }
    const size = 2 * (figureBox.width / box.width) ** 0.7 * names.length ** -0.25
    const x = width / 2 + (i - (names.length - 1) / 2) * 84
    return (
      oval(x, foot, 62, 12, around('#1d141170', '#1d141100')) +
      move(x - (box.width / 2) * size, foot - (box.height / 2) * size, body, size)
    )
  })
  const { rock, mist } = moods[mood]
  return picture(
    width,
    height,
    backdrop(`villain${number}`, mood, width, height, foot, { x: width / 2, y: 150 }, 84) +
      clouds(`villain${number}`, width, foot - 60, 50, mist, 5) +
      wash(`M0 ${foot - 8}Q${width / 2} ${foot - 34} ${width} ${foot - 4}V${height}H0z`, lit(rock, 0.4, 0.1)) +
      figures +
      sceneFrame(width, height),
  )
}

/** Stages and villains that players can choose, without their file endings. */
export const dungeonCards: Drawn[] = [
  ['copyLongWen/copyLongWenBigBack', () => page(143, 430)],
  ...chapters.flatMap((mood, chapter) =>
    numbered(`copyLongWen/copyLW${chapter + 1}_#_1`, [...Array(STAGES).keys()], (stage) =>
      stretch(mood, chapter, stage),
    ),
  ),
  ...numbered('copy_bossCard#', villains, card),
]
