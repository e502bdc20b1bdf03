import { image, label, layout, loadingBar, sideButton, sprite, tileContainer } from '../../ui/layout/layout'

const category = (x: number, y: number) => label(x, y, { anchor: [0, 0.5], fontSize: 20, color: 0x795547 })
const trough = (x: number, y: number, width = 228) =>
  image(x, y, { anchor: [0, 0.5], frame: 'barNew/ui_expBack4.png', size: [width, 24] })
const bar = (x: number, y: number) =>
  loadingBar(x, y, { anchor: [0, 0.5], frame: 'barNew/ui_expBack1.png', size: [228, 24], percent: 0 })
const points = (x: number, y: number) => label(x, y, { fontSize: 18, color: 0xf3ebdf })

// y of the rows, and x of the names, bars and points in both columns.
const rowY = { upper: 461, middle: 425, lower: 389 }
const left = { name: 388, bar: 482, points: 596 }
const right = { name: 734, bar: 828, points: 942 }

/** The player's rank, points by category, and achievements that bring titles. Fills the right side of the window. */
export const chengjiuZonglanPanel = layout('chengjiuZonglanPanel.ExportJson', [1200, 720], {
  honourSheet: image(722, 573, { frame: 'plate/sheet.png', size: [716, 132] }),
  img_icon: sprite(434, 565, { outPic: 'chengjiu/ui_chengjiuIcon.png' }),
  bg: sprite(542, 603, {}),
  rankCaption: label(596, 603, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '已超越侠客' }),
  levelNum1: label(704, 603, { anchor: [0, 0.5], fontSize: 24, color: 0x64312c }),
  desprition2_3: label(906, 603, { anchor: [1, 0.5], fontSize: 20, color: 0x795547, text: '超越' }),
  desprition2_3_4: label(930, 603, { fontSize: 20 }),
  desprition2_2: label(954, 603, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '晋升下一品' }),
  totalTrough: trough(504, 545, 552),
  totalbg: loadingBar(780, 545, { frame: 'barNew/ui_dailyBar1.png', size: [552, 24], percent: 0 }),
  total_percent: points(780, 545),

  categorySheet: image(722, 425, { frame: 'plate/sheet.png', size: [716, 132] }),
  category1: category(left.name, rowY.upper),
  category2: category(right.name, rowY.upper),
  category3: category(left.name, rowY.middle),
  category4: category(right.name, rowY.middle),
  category5: category(left.name, rowY.lower),
  category6: category(right.name, rowY.lower),
  trough1: trough(left.bar, rowY.upper),
  trough2: trough(right.bar, rowY.upper),
  trough3: trough(left.bar, rowY.middle),
  trough4: trough(right.bar, rowY.middle),
  trough5: trough(left.bar, rowY.lower),
  trough6: trough(right.bar, rowY.lower),
  barbg1: bar(left.bar, rowY.upper),
  barbg2: bar(right.bar, rowY.upper),
  barbg3: bar(left.bar, rowY.middle),
  barbg4: bar(right.bar, rowY.middle),
  barbg5: bar(left.bar, rowY.lower),
  barbg6: bar(right.bar, rowY.lower),
  percent1: points(left.points, rowY.upper),
  percent2: points(right.points, rowY.upper),
  percent3: points(left.points, rowY.middle),
  percent4: points(right.points, rowY.middle),
  percent5: points(left.points, rowY.lower),
  percent6: points(right.points, rowY.lower),

  itemContainer__1: tileContainer(364, 36, { size: [716, 307], spacing: 6 }),
})

export const chengjiuBtnView3 = layout('chengjiuBtnView3.ExportJson', [716, 141], {
  board: image(358, 70.5, { frame: 'plate/row.png', size: [716, 141] }),
  name: label(24, 90, { anchor: [0, 0.5], color: 0x64312c, maxWidth: 320 }),
  description: label(24, 52, { anchor: [0, 0.5], fontSize: 20, maxWidth: 320 }),
  reward: sideButton(630, 70.5, { text: '领取' }),
  hasflag_0: sprite(630, 70.5, {}),
})
