import { color } from '../palette'
import { across, around, brush, dot, down, each, move, type Picture, place, rect, rim } from '../picture'
import { type Drawn, drawn, numbered } from './drawn'
import { pressed } from './goods/drawnGoods'
import { sized } from './goods/kit'
import { cell, frames, picture, round, seal, tab, titleLines, windowBoard } from './parts'
import { crown } from './signs/things'

const { gold, goldDeep, goldLight, vermilion, lacquerDeep } = color

/** The board of a window. Its tabs hang at its right side, so the picture reaches farther than the board. */
const windowGround = (width: number, reach = 0): Picture => {
  const board = windowBoard(width, 696, 50, false)
  return picture(width + reach, 696, board.body + titleLines(528, 29, 104, 150))
}

/** A calm ground that stretches. */
const plate = (size: number, ground: string, line: string, radius = 6, inner = ''): Picture =>
  picture(
    size,
    size,
    frames(size, size, [0.75, radius, ground, rim(line, 1.5)]) +
      (inner && frames(size, size, [2.25, radius - 1.5, 'none', rim(inner, 1.2)])),
    size >> 1,
    size >> 1,
  )

/** Paper for a whole column; `foot` is the height of the strip for costs and buttons. */
const sheet = (width: number, height: number, foot = 0, ground = '#fffaf0a8'): Picture =>
  picture(
    width,
    height,
    frames(width, height, [0.75, 6, ground, rim('#cfb07c', 1.5)]) +
      (foot &&
        rect(2, height - foot, width - 4, foot - 2, 4, '#e3c68c66') +
          rect(2, height - foot, width - 4, 1.5, 0, '#cfb07c')),
  )
const strip = (ground: string): Picture =>
  picture(41, 41, rect(0, 0, 41, 41, 0, ground) + rect(0, 0, 41, 1.5, 0, gold), 20, 20)
/** An empty cell that shows what belongs there. */
const slot = (good: number) => picture(86, 86, cell() + place(pressed(good)(), 4, 4))

/** Boards of windows, and the grounds inside them, without ".png". */
export const plates: Drawn[] = [
  ...drawn(windowGround, { mainPanelBg: [1032, 24], mainPanelBg2: [1032, 24], mainPanelBg3: [1032, 24] }),
  // Turned to a window's side, the others stand behind its frame.
  ['btnNew/ui_tab1_1', () => tab(104, 40, true)],
  [
    'btnNew/ui_tab1_0',
    () => {
      const { body, ...box } = tab(104, 40, false)
      const shadow = rect(2, 28, 100, 6, 0, down('#1d141100', '#1d141190'))
      return { ...box, body: body + shadow + rect(0, 34, 104, 6, 0, '#4e3129') + rect(0, 36.8, 104, 1.4, 0, gold) }
    },
  ],
  ['smallPanelBg', () => windowBoard(514, 346, 48, false)],

  // Columns and lower halves; the last number is the height of the strip for cost and buttons.
  ...drawn(sheet, {
    ui_horseBg: [478, 603, 112],
    ui_rightPanelBg: [478, 603, 112],
    equip_prop_back: [478, 603],
    'club/clubImg2': [478, 544, 112],
    'club/clubGongfaSheet': [697, 247, 104],
    shenBingPropBack: [360, 603, 112],
    longWenOneBack: [374, 544, 134],
    weaponStrengthBack: [637, 247, 104],
    weaponSuitBack: [637, 247, 104],
    // Lies on the foot of a scene.
    weaponXilianBack: [637, 342, 104, '#fbf2df'],
    'welfare/welfareEveryDayBg3': [331, 226],
  }),
  // Behind every second row of a table
  ...drawn(
    (width: number, height: number) =>
      picture(width, height, rect(0, 0, width, height, 0, across('#dcbc7e00', '#dcbc7e50', '#dcbc7e50', '#dcbc7e00'))),
    { ui_clubImg1: [952, 54], 'boss/dropRecordItemBack': [974, 65] },
  ),

  // Behind a heading
  [
    'club/clubActivityImg5',
    () => picture(334, 40, rect(0, 0, 334, 40, 0, across('#dcbc7e00', '#dcbc7e70', '#dcbc7e70', '#dcbc7e00'))),
  ],

  ['plate/sheet', () => plate(40, '#fffaf0a8', '#cfb07c')],
  // Lies on a scene, so nothing shines through it.
  [
    'plate/letter',
    () =>
      picture(40, 40, frames(40, 40, [1, 6, '#fdf6e6', rim(goldDeep, 1.6)], [4, 4, 'none', rim(gold, 1, 0.7)]), 20, 20),
  ],
  ['plate/well', () => plate(40, '#c79f6238', '#b98f5690')],
  ['plate/row', () => plate(40, down('#fffaf0d8', '#fbf0d8d8'), '#d5b985', 5)],
  ['plate/chosen', () => plate(40, down('#fff0bf', '#f6d384'), goldDeep, 5, '#fffbe9')],
  // Around a scene that is chosen.
  ['plate/around', () => picture(40, 40, frames(40, 40, [2, 6, 'none', rim('#f2a92e', 3.6)]), 20, 20)],
  ['plate/foot', () => plate(40, '#e3c68c66', '#e3c68c00', 4)],
  ['plate/price', () => plate(30, '#dcbc7e58', '#cfb07c00', 6)],
  // On the counter of a shop.
  ['plate/note', () => plate(40, '#2c1b1890', gold, 5)],
  // Strips at the foot of a scene; speech has to be read over any land.
  ...drawn(strip, { 'plate/dusk': ['#1d1411a8'], 'plate/talk': ['#1d1411e0'] }),
  // A strip at the side of a scene.
  ['weaponSuitBack1', () => picture(240, 334, rect(0, 0, 240, 334, 0, '#1d1411b8') + rect(0, 0, 1.5, 334, 0, gold))],
  // The level stands beside the crown.
  [
    'plate/vip',
    () =>
      picture(
        78,
        28,
        rect(1, 1, 76, 26, 5, down('#8a4f86', '#522a56'), rim(gold, 1.4)) + move(20, 14, sized(crown, 21)),
      ),
  ],
  [
    'plate/ring',
    () => round(90, dot(0, 0, 38, 'none', rim('#ffb43a', 11, 0.35)) + dot(0, 0, 36, 'none', rim('#ffe9a0', 4))),
  ],
  // In the list, where a gem can be set.
  [
    'plate/gemPlace',
    () => round(36, dot(0, 0, 14, '#dcbc7e40', rim('#a27c4a', 1.6, 0.7)) + brush('M-6 0H6M0-6V6', '#a27c4a', 3, 0.7)),
  ],
  ['plate/halo', () => round(210, dot(0, 0, 105, around('#fff3c0a0', '#ffd98a40', '#ffd98a00')))],
  ...numbered('plate/horseSlot#', [104100, 104200, 104300, 104400, 104500, 104600], slot, 0),
  ...numbered('plate/partnerSlot#', [105100, 105200, 105300, 105400, 105500, 105600], slot, 0),
  [
    'boardNew/ui_board2',
    () => ({
      ...picture(23, 21, rect(0.6, 0.6, 21.8, 19.8, 9.5, '#4a2f28d8', rim('#a27c4a', 1.2))),
      insets: { x: 11, y: 10, width: 1, height: 1 },
    }),
  ],
  [
    'plate/onward',
    () =>
      picture(
        72,
        48,
        each(
          [0, 18, 36],
          (x, i) =>
            brush(`M${x + 9} 11 ${x + 23} 24 ${x + 9} 37`, lacquerDeep, 9, 0.5 + i * 0.25) +
            brush(`M${x + 9} 11 ${x + 23} 24 ${x + 9} 37`, goldLight, 5, 0.5 + i * 0.25),
        ),
      ),
  ],

  ['boardNew/ui_grayBoard', () => picture(13, 11, rect(0, 0, 13, 11, 4, '#1d1411b8'), 6, 5)],
  ['flagNew/ui_maxLevel', () => seal('已满级')],
  // The cell that waits for a tap.
  [
    'cellNew/ui_cellImg14',
    () =>
      picture(
        98,
        98,
        frames(
          98,
          98,
          [3, 10, 'none', rim('#ffe9a0', 6, 0.6)],
          [5, 8, 'none', rim('#fff6d0', 3)],
          [7, 7, 'none', rim(vermilion, 2)],
        ),
      ),
  ],
]
