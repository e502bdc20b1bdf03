import { person } from '../creatures/living'
import { lettering, writtenWidth } from '../lettering'
import { color, mix } from '../palette'
import { across, around, brush, dot, down, lit, move, oval, type Picture, rect, rim, wash } from '../picture'
import { type Drawn, drawn } from './drawn'
import { corners, frames, picture, stretched } from './parts'
import { bough, clouds, moods } from './scenery'
import { backdrop } from './title'

const { gold, goldLight, lacquerDeep } = color

/** The dark background of results, between two golden lines. */
const night = (width: number, height: number): Picture =>
  stretched(
    width,
    height,
    frames(
      width,
      height,
      [1, 6, down('#243a4bf8', '#15222ef8', '#0e1720f8'), rim(lacquerDeep, 2)],
      [3, 4.5, 'none', rim(gold, 2)],
      [8, 2, 'none', rim(gold, 1, 0.45)],
    ) + corners(width, height, brush('M8 40V26Q8 8 26 8H40M8 26H18V18H26V8', goldLight, 2)),
  )

const winner = person({
  robe: '#e9eef0',
  trim: '#4a6d92',
  sash: '#c63a2c',
  head: 'tail',
  cloak: '#c63a2c',
  back: '#5a3a30',
})
/** The winner looks up to the moon. The client lets stars fall between them. */
function moonlit(width: number, height: number): Picture {
  const { mist, rock, sun } = moods.night
  const moon = { x: width * 0.46, y: 112 }
  return picture(
    width,
    height,
    backdrop('victory', 'night', width, height, height * 0.9, moon, 40) +
      dot(moon.x, moon.y, 76, around(sun, sun, mix(sun, mist, 0.35))) +
      clouds('victory', width, height * 0.66, 70, mist, 6) +
      wash(
        `M0 ${height - 30}Q${width * 0.4} ${height - 40} ${width * 0.62} ${height - 54}T${width} ${height - 50}V${height}H0z`,
        lit(rock, 0.3, 0.4),
      ) +
      move(176 + 144 * 0.9, height - 50 - 192 * 0.9, winner('back', 'stand', 1).body, -0.9, 0.9) +
      move(-14, 6, bough('festival', '#f6c9c4', '#d9656a'), -0.62, 0.62) +
      rect(width - 46, 0, 46, height, 0, across('#15222e00', '#15222ee0')) +
      rect(width - 2, 0, 2, height, 0, down(`${gold}00`, goldLight, goldLight, `${gold}00`)),
  )
}

/** Brushed in gold before a light that fades to both sides. */
function triumph(words: string, size: number): Picture {
  const [width, height] = [Math.ceil(writtenWidth(words, size)) + 190, Math.ceil(size * 1.7)]
  const [x, y] = [width / 2, height / 2]
  const line = (top: number) => rect(0, top, width, 1.6, 0, across(`${gold}00`, goldLight, `${gold}00`))
  return picture(
    width,
    height,
    oval(x, y, x, y, around('#ffcf6a88', '#ffb84a38', '#ffb84a00')) +
      line(height * 0.1) +
      line(height * 0.9) +
      lettering(x, y, words, size, down('#fffdf2', '#ffe9a8', '#f0b04a'), '#3a1c14'),
  )
}

/** Pictures shown after a fight, without ".png". */
export const resultPictures: Drawn[] = [
  ['jiesuanBack', () => night(760, 420)],
  ['jieSuan/moonlit', () => moonlit(252, 448)],
  ...drawn(triumph, { 'jieSuan/success': ['挑战成功', 70] }),
]
