import { button, image, label, layout, node, sprite } from '../../../ui/layout/layout'

const WIDTH = 1192
const MIDDLE = WIDTH / 2
const cell = (i: number) =>
  node(MIDDLE + 102 * ((i % 3) - 1), i < 3 ? 338 : 236, { anchor: [0.5, 0.5], size: [86, 86] })

/** The looks of the own career on either side of what the first recharge brings. */
export const actLuckyRechargePanel = layout('actLuckyRechargePanel.ExportJson', [WIDTH, 560], {
  bg: sprite(MIDDLE, 280, { outPic: 'firstCharge/actLuckyRechargeBg.png' }),
  ringLeft: node(231, 175, {}),
  ringRight: node(962, 176, {}),
  rolePos: node(231, 479, { depth: 5 }),
  weaponPos: node(966, 182, { depth: 5 }),
  glowPos: node(235, 350, { depth: 7 }),
  battlePowerNodeLeft: node(100, 94, { depth: 8 }),
  battlePowerNodeRight: node(874, 94, { depth: 8 }),

  sheet: image(MIDDLE, 280, { frame: 'plate/letter.png', size: [370, 512] }),
  titleLabel: label(MIDDLE, 494, { fontSize: 26, color: 0x64312c, text: '首充豪礼' }),
  line0: image(MIDDLE, 464, { frame: 'boardNew/ui_board53.png', size: [310, 4] }),
  noteLabel: label(MIDDLE, 430, { fontSize: 20, color: 0x795547, text: '首次充值任意金额即可领取' }),
  cell1: cell(0),
  cell2: cell(1),
  cell3: cell(2),
  cell4: cell(3),
  cell5: cell(4),
  cell6: cell(5),

  okBtn: button(MIDDLE, 100, { outPic: 'firstCharge/firstChargeBtn.png', size: [210, 70] }),
  btnEffect: node(MIDDLE, 100, {}),
  btnLabel: sprite(MIDDLE, 100, {}),
  popBtn: sprite(MIDDLE + 97, 127, { frame: 'flagNew/ui_flagImg1.png', visible: false }),
  closeBtn: button(WIDTH - 28, 532, { frame: 'btnNew/ui_closeBtn.png' }),
})
