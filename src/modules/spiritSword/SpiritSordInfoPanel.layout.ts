import { button, image, label, listView, mainButton, node, popup, sideButton, sprite } from '../../ui/layout/layout'

const slot = (x: number, y: number, i: number) => image(x, y, { in: 'infoLayer', frame: `plate/partnerSlot${i}.png` })
const feed = (i: number) => node(554 + 94 * i, 148, { in: 'equipLayer', size: [86, 86] })
const caption = (x: number, y: number, text: string) =>
  label(x, y, { in: 'equipLayer', anchor: [0, 0.5], fontSize: 20, color: 0x795547, text })

/** The sword with what it wears; at the right its level, what it brings, and what it is fed with. */
export const spiritSordInfoPanel = popup('spiritSordInfoPanel.ExportJson', [1032, 677], '灵 剑', {
  infoLayer: node(0, 0, {}),
  bgImg: sprite(269, 325.5, { in: 'infoLayer', outPic: 'horseAdvancedBg.png' }),
  nameBand: image(269, 597, { in: 'infoLayer', frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  nameLabel: label(269, 597, { in: 'infoLayer', color: 0xf3ebdf, shadow: true }),
  partnerNode: node(269, 181, { in: 'infoLayer' }),
  cellImg0: slot(83, 518, 0),
  cellImg1: slot(83, 422, 1),
  cellImg2: slot(83, 326, 2),
  cellImg3: slot(455, 518, 3),
  cellImg4: slot(455, 422, 4),
  cellImg5: slot(455, 326, 5),
  battlePowerNode: node(154, 94, { in: 'infoLayer' }),
  neidanBtn: button(462, 74, { in: 'infoLayer', outPic: 'ui_partnerNeidanIcon.png', size: [72, 80] }),

  equipLayer: node(0, 0, {}),
  bgImg5: sprite(769, 325.5, { in: 'equipLayer', outPic: 'ui_horseBg.png' }),
  levelLabel: label(769, 596, { in: 'equipLayer', color: 0x64312c }),
  expDesc: caption(590, 560, '经验'),
  expNode: node(646, 560, { in: 'equipLayer' }),
  line0: image(769, 536, { in: 'equipLayer', frame: 'boardNew/ui_board53.png', size: [430, 4] }),
  listView__1: listView(619, 300, { in: 'equipLayer', size: [300, 224], spacing: 2 }),
  line1: image(769, 286, { in: 'equipLayer', frame: 'boardNew/ui_board53.png', size: [430, 4] }),
  itemUseDesc: caption(554, 260, '使用道具'),
  itemUseName: label(646, 260, { in: 'equipLayer', anchor: [0, 0.5], mostWidth: 300 }),
  itemBg1: feed(0),
  itemBg2: feed(1),
  itemBg3: feed(2),
  developDesc: label(554, 80, { in: 'equipLayer', anchor: [0, 0.5], text: '每次十个', fontSize: 18, color: 0x795547 }),
  developBtn: sideButton(734, 80, { in: 'equipLayer', text: '培 养' }),
  autoDevelopBtn: mainButton(902, 80, { in: 'equipLayer', text: '一键培养' }),
  maxLevelImg: image(769, 80, { in: 'equipLayer', frame: 'flagNew/ui_maxLevel.png', visible: false }),
})
