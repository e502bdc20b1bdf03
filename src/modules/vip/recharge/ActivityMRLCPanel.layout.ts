import { button, image, label, layout, node, sideButton, sprite } from '../../../ui/layout/layout'

const SIZE = [1184, 620] as const
/** x of the middle of today's rewards, and of the rewards for days with a recharge. */
const sheetX = { today: 306, days: 1030 }

const cell = (i: number) =>
  node(sheetX.today + 122 * ((i % 3) - 1), i < 3 ? 396 : 274, { anchor: [0.5, 0.5], size: [86, 86], scale: 1.2 })

const rowY = (i: number) => 464 - 176 * i
const row = (i: number) => image(sheetX.days, rowY(i), { frame: 'plate/letter.png', size: [260, 168] })
const rowCell = (i: number) => node(sheetX.days - 114, rowY(i) - 10, { size: [86, 86] })
const rowLabel = (i: number) =>
  label(sheetX.days - 16, rowY(i) + 33, { anchor: [0, 0.5], align: 'left', box: [136, 0], fontSize: 18 })
const claim = (i: number) => sideButton(sheetX.days + 46, rowY(i) - 48, { size: [136, 54], text: '领取' })

/** Today's recharge rewards with a sheath from them on the left, the rewards for days with a recharge on the right. */
export const actMRLCPanel = layout('actMRLCPanel.ExportJson', [...SIZE], {
  bg: sprite(592, 310, { outPic: 'everyDayCharge/actMRLCBg.png' }),
  ringPos: node(770, 138, {}),
  weaponPos: node(770, 138, { scale: 0.84, depth: 5 }),

  sheet: image(sheetX.today, 264, { frame: 'plate/letter.png', size: [564, 480] }),
  band: image(592, 584, { frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  title: label(592, 584, { fontSize: 26, color: 0xf6dfa4, shadow: true, text: '每日累充' }),
  tabBtn1: node(sheetX.today - 108, 525, {}),
  tabBtn2: node(sheetX.today + 108, 525, {}),
  cell1: cell(0),
  cell2: cell(1),
  cell3: cell(2),
  cell4: cell(3),
  cell5: cell(4),
  cell6: cell(5),
  chargeBtn: button(sheetX.today, 100, { size: [200, 66] }),
  btnEffect: node(sheetX.today, 100, {}),

  row1: row(0),
  row2: row(1),
  row3: row(2),
  leichongCell1: rowCell(0),
  leichongCell2: rowCell(1),
  leichongCell3: rowCell(2),
  leiChongLabel1: rowLabel(0),
  leiChongLabel2: rowLabel(1),
  leiChongLabel3: rowLabel(2),
  getBtn1: claim(0),
  getBtn2: claim(1),
  getBtn3: claim(2),
  closeBtn: button(1156, 592, { frame: 'btnNew/ui_closeBtn.png' }),
})
