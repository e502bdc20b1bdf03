import { lettering } from '../lettering'
import { color } from '../palette'
import { across, around, dot, down, lit, move, type Picture, rect, rim, wash } from '../picture'
import { type Drawn, drawn, numbered } from './drawn'
import { sized } from './goods/kit'
import { banner, bar, board, pearl, picture, popup, round, tag } from './parts'
import { bin, microphone } from './signs/things'

const { gold, goldLight, jade, vermilion, lacquerLight } = color
const green = '#5fa348'
const gray = '#9d958a'
const ink = '#3a211a'

const battery = (level: string) => picture(24, 10, rect(0, 0, 24, 10, 2, lit(level, 0.3, 0.1)))
const ring = (base: string) =>
  picture(
    130,
    66,
    move(
      65,
      33,
      dot(0, 0, 56, around(`${base}00`, `${base}18`, `${base}70`), rim(base, 6, 0.85)) +
        dot(0, 0, 47, 'none', rim('#fff6e0', 2, 0.7)),
      1,
      0.5,
    ),
  )
/** The groove of a progress bar. */
const trough = (width: number, height: number): Picture => {
  const body = rect(
    0.5,
    0.5,
    width - 1,
    height - 1,
    height / 2 - 0.5,
    down('#1d1210d0', '#4a3329d0'),
    rim('#a27c4a', 1),
  )
  return { ...picture(width, height, body), insets: { x: width >> 1, y: height >> 1, width: 1, height: 1 } }
}
/** A strip of shadow whose ends fade. */
const shade = (width: number, height: number) => ({
  ...banner(width, height),
  insets: { x: width >> 1, y: height >> 1, width: 1, height: 1 },
})
/** Dark where the word and the number stand, from its left end on. */
function powerBand(width: number, height: number) {
  const strength = [0, 0.8, 1, 1, 1, 1, 1, 1, 1, 0.9, 0.72, 0.5, 0.3, 0.14, 0.04, 0]
  const fading = (paint: string, most: number) =>
    across(
      ...strength.map(
        (part) =>
          `${paint}${Math.round(part * most)
            .toString(16)
            .padStart(2, '0')}`,
      ),
    )
  const line = (y: number) => rect(0, y, width, 2, 0, fading('#f6dfa4', 200))
  return picture(width, height, rect(0, 4, width, height - 8, 0, fading('#4a2f28', 232)) + line(3) + line(height - 5))
}
/** A speech bubble. Its tail points to the speaker: on the left, or on the right for the own player. */
const speech = (ground: [string, string], edge: string, isOwn = false): Picture => ({
  ...board(45, 39, 'paper'),
  body: move(
    isOwn ? 45 : 0,
    0,
    wash('M9 10 1 14 9 20z', ground[1], rim(edge, 1.5)) + rect(7, 2, 36, 35, 8, down(...ground), rim(edge, 1.5)),
    isOwn ? -1 : 1,
    1,
  ),
})

/** The client puts texts above its lip. */
const placard = (): Picture => {
  const sheet = board(81, 51, 'paper')
  return { ...sheet, body: `${sheet.body}${rect(4, 31, 73, 16, 2, '#ecd6ab')}${rect(4, 30.5, 73, 1, 0, '#c9a877')}` }
}
/** One stroke of a broad brush, for lettering. */
const inkStroke = () =>
  picture(
    250,
    70,
    wash('M12 40Q30 12 96 14T226 10q16 4 8 16 8 8-6 16-58 16-124 14-52 8-84 2-14-4-8-18z', '#1d1411d0') +
      wash('M22 52q60 10 120 4t84-8q-40 14-100 16T22 52zM40 12q60-8 130-6-60 2-130 6z', '#1d141190'),
  )

/** Shown while a voice message is recorded: what happens when the player releases the button. */
const recording = (sign: string, base: string, words: string) =>
  picture(220, 200, rect(1, 1, 218, 198, 18, '#1d1411e0', rim(gold, 1.6)) + sign + lettering(110, 167, words, 30, base))

/** Boards, bars and marks that have one place on the screen, without ".png". */
export const marks: Drawn[] = [
  ['boardNew/ui_battlePower1', () => picture(14, 26, dot(7, 13, 4, goldLight, rim(ink, 2)))],
  ['boardNew/ui_battlePowerBack', () => powerBand(300, 44)],
  ['boardNew/ui_board1', popup],
  ['boardNew/ui_board17', () => picture(44, 44, rect(2, 2, 40, 40, 6, '#2c1b18d0', rim(gold, 1.6)))],
  ...drawn(board, {
    'boardNew/ui_board26': [222, 40, 'row'],
    'boardNew/ui_board27': [222, 40, 'chosen'],
    'boardNew/ui_board38': [81, 41, 'row'],
    'boardNew/ui_board39': [81, 41, 'paper'],
    'boardNew/ui_board105': [61, 70, 'chosen'],
    'boardNew/ui_board22': [13, 13, 'glow'],
    'boardNew/ui_board207': [41, 41, 'glow'],
    'boardNew/ui_questionBoard': [13, 13, 'paper'],
    'bar/ui_bar47': [27, 57, 'paper'],
  }),
  ...drawn((base: string) => pearl(30, base), {
    'boardNew/ui_board27_1': [vermilion],
    'boardNew/ui_board27_2': [lacquerLight],
  }),
  ...drawn((base: string) => tag('', base, 26, 62), {
    'boardNew/ui_board50': [lacquerLight],
    'boardNew/ui_board51': [vermilion],
  }),
  [
    'boardNew/ui_board52',
    () =>
      picture(58, 40, wash('M4 4H54V30H35L29 38 23 30H4z', '#2c1b18e8', `stroke-linejoin="round" ${rim(gold, 1.4)}`)),
  ],
  ['boardNew/ui_peChatBoard', placard],
  ['scene/ui_skillBg', inkStroke],
  ['chat/chatVoiceImg1', () => recording(move(76, 80, sized(microphone, 112)), goldLight, '松开发送')],
  ['chat/chatVoiceImg2', () => recording(move(110, 80, sized(bin, 104)), '#ff8070', '松开取消')],
  ['boardNew/ui_chartTxtBg', () => speech(['#fffaf0', '#f4e6c8'], '#b99766')],
  ['boardNew/ui_chatTxtBg2', () => speech(['#e6f2d2', '#cfe3b0'], '#86a35e', true)],
  [
    'barNew/ui_bar2',
    () => ({
      ...picture(81, 3, rect(0, 1, 81, 1.4, 0, 'url(#across-8f653000-8f6530)')),
      insets: { x: 40, y: 1, width: 1, height: 1 },
    }),
  ],
  ...drawn(shade, { 'barNew/ui_bar9': [129, 34], 'barNew/ui_bar26': [317, 42] }),
  ['barNew/ui_bar23', () => ({ ...shade(137, 35), insets: { x: 10, y: 17, width: 117, height: 1 } })],
  ['barNew/ui_bar25', () => picture(76, 22, rect(0, 0, 76, 22, 11, '#1d1411a0'))],
  ...drawn((width: number, height: number, base: string) => bar(width, height, base), {
    'barNew/ui_collectBar': [23, 11, '#e0932c'],
    'barNew/ui_expBack1': [45, 18, green],
    'barNew/ui_expBar': [60, 6, '#9ad04a'],
    'barNew/ui_expBar2': [230, 12, '#e0932c'],
    'barNew/ui_expBar3': [230, 12, green],
    'barNew/ui_bar27': [230, 14, '#e0932c'],
    'barNew/ui_dailyBar1': [552, 24, green],
    'barNew/ui_bar200': [150, 14, vermilion],
    'barNew/ui_fightBar1': [104, 18, '#3f86a8'],
    'barNew/ui_fightBar2': [104, 18, vermilion],
    'barNew/ui_sceneHpBar': [86, 7, vermilion],
    'barNew/ui_sceneHpTmpBar': [86, 7, '#f2c45a'],
  }),
  ...drawn(trough, {
    'barNew/ui_bar4': [199, 21],
    'barNew/ui_bar28': [232, 18],
    'barNew/ui_collectBg': [41, 21],
    'barNew/ui_expBack0': [41, 19],
    'barNew/ui_expBack4': [41, 21],
    'barNew/ui_expBarBg': [232, 16],
    'barNew/ui_sceneHpBg': [90, 11],
  }),
  ...drawn(battery, { 'barNew/batteryBar': [vermilion], 'barNew/batteryGreenBar': [green] }),
  [
    'sceneIconNew/batteryIcon',
    () => picture(30, 14, rect(1, 1, 26, 12, 3, '#1d141180', rim(goldLight, 1.4)) + rect(28, 4, 2, 6, 1, goldLight)),
  ],
  ['skill_cd_mask', () => round(70, dot(0, 0, 35, '#1d1411b0'))],
  ['skill_rage_mask', () => round(90, dot(0, 0, 40, 'none', rim('#ffb43a', 6)))],
  ['ui_redBottom', () => ring('#e0483a')],
  ['ui_blueBottom', () => ring('#4f9fd8')],
  ...numbered('cellNew/ui_ball#', [vermilion, '#f08a2c', jade], (base) => pearl(62, base)),
  ['cellNew/ui_cellImg9', () => pearl(62, gray)],
  ['chat/ui_chatIcon', () => picture(215, 37, rect(1, 1, 213, 35, 9, down('#fffaf0', '#efe0c0'), rim('#b99766', 1.5)))],
  ['effect/ui_timerImg1', () => round(120, dot(0, 0, 52, 'none', rim('#ffd452', 10)))],
]
