import { button, image, label, listView, mainButton, node, popup, sideButton, sprite } from '../../ui/layout/layout'
import { companionSlots } from '../growth/CompanionEquipTabPanel.layout'

const feed = (i: number) => node(554 + 94 * i, 148, { size: [86, 86] })
const caption = (x: number, y: number, text: string) =>
  label(x, y, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text })

/** The sword with its equipment on the left; on the right its level, attributes and feed. */
export const spiritSordInfoPanel = popup('spiritSordInfoPanel.ExportJson', [1032, 677], '灵剑', {
  bgImg: sprite(269, 325.5, { outPic: 'horseAdvancedBg.png' }),
  nameBand: image(269, 597, { frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  nameLabel: label(269, 597, { color: 0xf3ebdf, shadow: true }),
  partnerNode: node(269, 181, {}),
  ...companionSlots('partner', 83, 518),
  battlePowerNode: node(154, 94, {}),
  neidanBtn: button(462, 74, { outPic: 'ui_partnerNeidanIcon.png', size: [72, 80] }),

  bgImg5: sprite(769, 325.5, { outPic: 'ui_horseBg.png' }),
  levelLabel: label(769, 596, { color: 0x64312c }),
  expDesc: caption(590, 560, '经验'),
  expNode: node(646, 560, {}),
  line0: image(769, 536, { frame: 'boardNew/ui_board53.png', size: [430, 4] }),
  listView__1: listView(619, 300, { size: [300, 224], spacing: 2 }),
  line1: image(769, 286, { frame: 'boardNew/ui_board53.png', size: [430, 4] }),
  itemUseDesc: caption(554, 260, '使用道具'),
  itemUseName: label(646, 260, { anchor: [0, 0.5], maxWidth: 300 }),
  itemBg1: feed(0),
  itemBg2: feed(1),
  itemBg3: feed(2),
  developDesc: label(554, 80, { anchor: [0, 0.5], text: '每次十个', fontSize: 18, color: 0x795547 }),
  developBtn: sideButton(734, 80, { text: '培养' }),
  autoDevelopBtn: mainButton(902, 80, { text: '一键培养' }),
  maxLevelImg: image(769, 80, { frame: 'flagNew/ui_maxLevel.png', visible: false }),
})
