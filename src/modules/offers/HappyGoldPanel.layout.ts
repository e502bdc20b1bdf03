import { button, image, label, layout, mainButton, node, popup, sideButton, sprite } from '../../ui/layout/layout'

const SIZE = [984, 580] as const
const WHEEL = { x: 290, y: 284 }
/** Returns a place on the wheel. The first is at the top, the others follow clockwise. */
const onWheel = (i: number, radius: number) => {
  const angle = (i * Math.PI) / 5
  return [Math.round(WHEEL.x + radius * Math.sin(angle)), Math.round(WHEEL.y + radius * Math.cos(angle))] as const
}
const cell = (i: number) => node(...onWheel(i, 196), { anchor: [0.5, 0.5], size: [94, 94] })
/** The share of the pool, next to its cells. */
const share = (i: number) => label(...onWheel(3 * i, 88), { fontSize: 18, color: 0x64312c })

const left = 584
const right = 930
const tier = (i: number) => 400 - 40 * i
const bonus = (i: number) => label(left + 26, tier(i), { anchor: [0, 0.5], fontSize: 22 })
const numeral = (i: number) => label(left, tier(i), { text: '一二三'[i] ?? '', anchor: [0, 0.5], fontSize: 22 })
const percent = (i: number) => label(left + 90, tier(i), { fontSize: 18, color: 0x1f8a2b })
const line = (y: number) => label(left, y, { anchor: [0, 0.5], fontSize: 20 })

/** A wheel with ten prizes, and the pool that three of them share. */
export const happyGoldPanel = layout('happyGoldPanel.ExportJson', [...SIZE], {
  bg: sprite(SIZE[0] / 2, SIZE[1] / 2, { outPic: 'happyGoldBg.png' }),
  diamondImg: sprite(WHEEL.x, WHEEL.y, { outPic: 'diamondImg.png' }),
  cell_0: cell(0),
  cell_1: cell(1),
  cell_2: cell(2),
  cell_3: cell(3),
  cell_4: cell(4),
  cell_5: cell(5),
  cell_6: cell(6),
  cell_7: cell(7),
  cell_8: cell(8),
  cell_9: cell(9),
  percentLabel_Copy0: share(0),
  percentLabel_Copy1: share(1),
  percentLabel_Copy2: share(2),
  arrowsImg: sprite(WHEEL.x, WHEEL.y, {}),

  sheet: image((left + right) / 2, 270, { frame: 'plate/letter.png', size: [394, 468] }),
  label_0: line(474),
  label_1: line(440),
  numeral0: numeral(0),
  numeral1: numeral(1),
  numeral2: numeral(2),
  bonusLabel_0: bonus(0),
  bonusLabel_1: bonus(1),
  bonusLabel_2: bonus(2),
  percentLabel_0: percent(0),
  percentLabel_1: percent(1),
  percentLabel_2: percent(2),
  line: image((left + right) / 2, 284, { frame: 'boardNew/ui_board53.png', size: [340, 4] }),
  label_3: line(252),
  rechargeLabel: label(left + 82, 252, { fontSize: 20, color: 0x1f8a2b }),
  countLabel: label(left + 171, 252, { fontSize: 20, color: 0x1f8a2b, text: '1' }),
  clearLabel: line(218),
  askBtn: sideButton(left + 70, 158, { text: '说明' }),
  rechargeBtn: sideButton(right - 70, 158, { text: '充值' }),
  onceBtn: sideButton(left + 70, 84, {}),
  tenBtn: mainButton(right - 86, 84, {}),
  closeBtn: button(SIZE[0] - 28, 552, { frame: 'btnNew/ui_closeBtn.png' }),
})

const award = (i: number) => node(280 + 98 * ((i % 5) - 2), i < 5 ? 256 : 158, { anchor: [0.5, 0.5], size: [86, 86] })

/** The prizes of the wheel. */
export const happyAwardPanel = popup('happyAwardPanel.ExportJson', [560, 400], '淘金奖励', {
  well: image(280, 207, { frame: 'plate/well.png', size: [494, 200] }),
  cell0: award(0),
  cell1: award(1),
  cell2: award(2),
  cell3: award(3),
  cell4: award(4),
  cell5: award(5),
  cell6: award(6),
  cell7: award(7),
  cell8: award(8),
  cell9: award(9),
})
