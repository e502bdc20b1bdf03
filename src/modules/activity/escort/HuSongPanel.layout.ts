import { button, image, label, layout, mainButton, node, sprite, windowTitle } from '../../../ui/layout/layout'

const plate = (y: number) => image(916, y, { frame: 'plate/price.png', size: [264, 50] })
const gain = (y: number) => label(800, y, { anchor: [0, 0.5], maxWidth: 176 })
const double = (y: number) => sprite(1016, y, { frame: 'flagNew/huSongTwoAward.png' })
const gainY = { copper: 514, exp: 456 }
const title = (y: number, text: string) => label(716, y, { anchor: [1, 0.5], fontSize: 20, color: 0xf6dfa4, text })
const value = (y: number, text = '') => label(728, y, { anchor: [0, 0.5], color: 0xf3ebdf, maxWidth: 130, text })
const lineY = { left: 123, cost: 85 }

/** The chosen escort and her reward on a scene; below, all escorts to choose from and their price. */
export const huSongPanel = layout('huSongPanel.ExportJson', [1200, 720], {
  bigBg: sprite(600, 360, { outPic: 'mainPanelBg2.png' }),
  titleLabel: windowTitle('护送佳人'),
  closeBtn: button(1095, 681, { frame: 'btnNew/ui_closeBtn.png' }),

  bg: sprite(588, 337.5, { outPic: 'husong/huSongBg.png' }),
  nameBand: image(426, 600, { frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  chooseNamePos: sprite(426, 600, { scale: 0.9 }),
  characterPos: node(426, 239, {}),

  cardBg: image(916, 519, { frame: 'boardNew/ui_board39.png', size: [296, 208] }),
  chooseNameLabel: label(916, 585, { fontSize: 26, color: 0x64312c, maxWidth: 264 }),
  line: image(916, 553, { frame: 'boardNew/ui_board53.png', size: [248, 4] }),
  copperBg: plate(gainY.copper),
  copperLabel: gain(gainY.copper),
  twoAwardBg: double(gainY.copper),
  expBg: plate(gainY.exp),
  expLabel: gain(gainY.exp),
  twoAwardB1: double(gainY.exp),

  foot: image(588, 104, { frame: 'plate/dusk.png', size: [978, 136] }),
  itemPos0: node(163, 116, {}),
  itemPos1: node(277, 116, {}),
  itemPos2: node(391, 116, {}),
  itemPos3: node(505, 116, {}),
  leftTitle: title(lineY.left, '今日剩余'),
  leftCountLabel: value(lineY.left, '3次'),
  costTitle: title(lineY.cost, '消耗'),
  costNameLabel: value(lineY.cost),
  startBtn: mainButton(966, 104, { size: [188, 60], fontSize: 26, text: '开始护送' }),
})
