import { checkBox, image, label, layout, mainButton, node, secondButton, sprite } from '../../ui/layout/layout'

/** All titles on the left, the selected one above the player's head, its attributes on the right. */
export const titlePanel2 = layout('titlePanel2.ExportJson', [1200, 720], {
  itemView: node(96, 107, {}),
  checkBox1: checkBox(96, 63, { text: '只看已拥有' }),

  bgBack: sprite(572, 337.5, { outPic: 'equip_role_back.png' }),
  characterView: node(351, 308, { depth: 2 }),
  dueView: node(0, 0, { depth: 3, visible: false }),
  dueBand: image(572, 86, { in: 'dueView', frame: 'barNew/ui_bar26.png', size: [400, 40] }),
  txtDue: label(572, 86, { in: 'dueView', fontSize: 20, color: 0xf3ebdf, shadow: true }),

  sheet: image(951, 337.5, { frame: 'plate/sheet.png', size: [258, 603] }),
  powerPos: node(834, 627, { scale: 0.86 }),
  line2: image(949, 584, { frame: 'boardNew/ui_board53.png', size: [230, 4] }),
  propertyTitle: label(834, 560, { anchor: [0, 0.5], color: 0x64312c, text: '称号属性' }),
  propertyPos: node(834, 505, {}),
  sourceTitle: label(834, 322, { anchor: [0, 0.5], color: 0x64312c, text: '获取途径' }),
  getPathLabel: label(834, 298, { anchor: [0, 1], align: 'left', valign: 'top', box: [230, 0], fontSize: 20 }),
  totalBtn: secondButton(949, 141, { text: '总属性' }),
  useBtn: mainButton(949, 75),
})

export const titleItem1 = layout('titleItem1.ExportJson', [215, 54], {
  board: image(107.5, 27, { frame: 'btnNew/ui_btn2_2.png', size: [215, 54] }),
  titleLabel: label(107.5, 27, {}),
  arrow: sprite(176, 27, { frame: 'flagNew/ui_arrowIcon3.png' }),
  redDot: sprite(201, 40, { frame: 'flagNew/ui_flagImg1.png', visible: false }),
})

export const titleItem2 = layout('titleItem2.ExportJson', [215, 57], {
  bg: image(107.5, 28.5, { frame: 'plate/row.png', size: [215, 57] }),
  selectImg: image(107.5, 28.5, { frame: 'plate/chosen.png', size: [215, 57], visible: false }),
  nameLabel: label(107.5, 28.5, {}),
  useFlag: sprite(22, 28.5, { frame: 'flagNew/ui_equipFlag.png', visible: false }),
  redDot: sprite(201, 43, { frame: 'flagNew/ui_flagImg1.png', visible: false }),
})
