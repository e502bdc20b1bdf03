import { button, image, label, layout, node, sprite } from '../../../ui/layout/layout'

const WIDTH = 1192
const MIDDLE = WIDTH / 2
/** The rewards are arranged around this point. */
const cell = node(MIDDLE, 276, { anchor: [0.5, 0.5], size: [86, 86], scale: 1.15 })

/** The rewards of the first recharge between two looks of the own career. */
export const actLuckyRechargePanel = layout('actLuckyRechargePanel.ExportJson', [WIDTH, 560], {
  bg: sprite(MIDDLE, 280, { outPic: 'firstCharge/actLuckyRechargeBg.png' }),
  ringLeft: node(231, 175, {}),
  ringRight: node(962, 176, {}),
  mountPos: node(256, 190, { depth: 4, scale: 0.95 }),
  rolePos: node(231, 479, { depth: 5 }),
  weaponPos: node(966, 182, { depth: 5 }),
  glowPos: node(235, 350, { depth: 7 }),
  battlePowerNodeLeft: node(100, 94, { depth: 8 }),
  battlePowerNodeRight: node(874, 94, { depth: 8 }),

  sheet: image(MIDDLE, 280, { frame: 'plate/letter.png', size: [370, 512] }),
  titleLabel: sprite(MIDDLE, 482, { outPic: 'firstCharge/title.png' }),
  line0: image(MIDDLE, 444, { frame: 'boardNew/ui_board53.png', size: [310, 4] }),
  noteLabel: label(MIDDLE, 416, { fontSize: 20, color: 0x795547, text: '首次充值任意金额即可领取' }),
  cell1: cell,
  cell2: cell,
  cell3: cell,
  cell4: cell,
  cell5: cell,
  cell6: cell,

  okBtn: button(MIDDLE, 100, { outPic: 'firstCharge/firstChargeBtn.png', size: [210, 70] }),
  btnEffect: node(MIDDLE, 100, {}),
  btnLabel: sprite(MIDDLE, 100, {}),
  popBtn: sprite(MIDDLE + 97, 127, { frame: 'flagNew/ui_flagImg1.png', visible: false }),
  closeBtn: button(WIDTH - 28, 532, { frame: 'btnNew/ui_closeBtn.png' }),
})
