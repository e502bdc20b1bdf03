import { button, image, label, layout, node, sideButton, sprite } from '../../ui/layout/layout'

const place = (x: number) => sprite(x, 8, { frame: 'iconNew/roleIcon0.png' })
const white = 0xf3ebdf

/** Parts have negative x, because they reach the left edge of the window's right side. */
export const teamSelfView = layout('teamSelfView.ExportJson', [664, 584], {
  aimLabel: label(-9, 557, { anchor: [0, 0.5], color: 0x64312c, maxWidth: 240 }),
  limitBg: image(380, 557, { frame: 'plate/price.png', size: [268, 44] }),
  limitLabel: label(134, 22, { in: 'limitBg', fontSize: 20, maxWidth: 252 }),
  applyListBtn: sideButton(594, 557, { text: '申请列表' }),
  slot0: node(-15, 367, {}),
  slot1: node(-15, 209, {}),
  slot2: node(-15, 51, {}),

  roleIcon0: place(2),
  roleIcon1: place(38),
  roleIcon2: place(74),
  percentIcon: sprite(126, 8, {}),
})

export const teamSelfItem = layout('teamSelfItem.ExportJson', [679, 156], {
  bg: image(339.5, 78, { frame: 'plate/row.png', size: [679, 156] }),
  headIcon: sprite(72, 78, {}),
  levelBg: image(42, 52, { frame: 'boardNew/ui_board27_1.png', size: [42, 42] }),
  levelLabel: label(21, 21, { in: 'levelBg', fontSize: 18, color: white, maxWidth: 34 }),
  captainIcon: sprite(72, 24, { frame: 'barNew/ui_bar25.png' }),
  captainText: label(38, 11, { in: 'captainIcon', fontSize: 18, color: 0xf6dfa4, text: '队长' }),
  selfIcon: sprite(72, 24, { frame: 'barNew/ui_bar25.png' }),
  selfText: label(38, 11, { in: 'selfIcon', fontSize: 18, color: white, text: '自己' }),
  touxianImg: sprite(171, 96, { scale: 0.9 }),
  nameLabel: label(137, 96, { anchor: [0, 0.5] }),
  placeName: label(137, 58, { anchor: [0, 0.5], fontSize: 20 }),
  optionBtn: button(589, 78, { frame: 'btnNew/ui_btn2_2.png', size: [132, 50], fontSize: 22 }),

  tipLabel: label(137, 78, { anchor: [0, 0.5], color: 0x795547, text: '正在寻找队友' }),
  plusIcon: button(72, 78, { frame: 'btnNew/ui_addBtn.png' }),
  plusTip: label(87, 22, { in: 'plusIcon', anchor: [0, 0.5], color: 0x795547, text: '邀请侠士入队' }),
})
