import { lettering, writtenWidth } from '../lettering'
import { color } from '../palette'
import { brush, dot, down, move, rect, rim, wash } from '../picture'
import { type Drawn, numbered } from './drawn'
import { portraits } from './heads'
import { digit, frames, picture, round } from './parts'
import { shoulders } from './portrait'
import { clouds, moods } from './scenery'
import { slab, view } from './stages'

const { gold, goldDeep, lacquer, vermilion } = color

/** The person who asks the questions of the quiz. */
function knowAll(width: number, height: number) {
  const { scholar } = portraits
  const { mist, sky } = moods.day
  return picture(
    width,
    height,
    rect(0, 0, width, height, 0, down(sky[1], '#f9f0dd')) +
      clouds('know-all', width, height * 0.7, height * 0.5, mist, 6) +
      move(width * 0.72, height * 0.6, shoulders(scholar, scholar.robe, scholar.trim), 0.56) +
      lettering(width * 0.27, height * 0.45, '百晓生', 42, lacquer) +
      brush(`M${width * 0.1} ${height * 0.68}H${width * 0.44}`, goldDeep, 1.6, 0.7) +
      frames(width, height, [1, 3, 'none', rim(lacquer, 2)], [3, 2, 'none', rim(gold, 1.4)]),
  )
}
/** Words on paper. */
const inked = (words: string, size: number) => {
  const [width, height] = [Math.ceil(writtenWidth(words, size)) + 10, Math.ceil(size * 1.2) + 6]
  return picture(width, height, lettering(width / 2, height / 2, words, size, '#8f4a34'))
}

/** Pictures of the quiz and the escort, without ".png". */
export const pastimes: Drawn[] = [
  ...numbered('answer/#', [...'0123456789'], (sign) => digit(sign, 140, '#fffbe0', '#f2bd3a', '#6a3514'), 0),
  ['answer/answerBg', () => view('quiz', 'night', 637, 603, 318, 300, 190)],
  ['answer/ui_1', () => knowAll(331, 150)],
  ['answer/ui_3', () => inked('答题结果', 40)],
  ['answer/ui_4', () => inked('考题', 34)],
  // Before each line of news
  ['boardNew/ui_juexue10', () => round(12, wash('M0-5 5 0 0 5-5 0z', vermilion))],
  [
    'husong/huSongBg',
    () => picture(984, 603, view('escort', 'dawn', 984, 603, 330, 200, 150).body + move(330, 400, slab(260))),
  ],
  // Around the chosen one
  ...numbered(
    'husong/huSongBorder#',
    ['#245ebd', '#8f26b7', '#ff7200', '#e62e2e'],
    (base) => round(98, dot(0, 0, 45, 'none', rim(base, 6)) + dot(0, 0, 45, 'none', rim('#fff1b8', 2))),
    0,
  ),
]
