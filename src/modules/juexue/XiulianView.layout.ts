import { button, image, label, layout, listView, node, sprite, windowTitle } from '../../ui/layout/layout'

const caption = (x: number, y: number, text: string) =>
  label(x, y, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text })
const amount = (x: number, y: number) => label(x, y, { anchor: [0, 0.5], fontSize: 24 })

/** The meridian on the left; on the right the attributes of the stage and the price of the next one. */
export const xiulianView = layout('xiulianView.ExportJson', [1200, 720], {
  skillName_1: windowTitle(),

  // Scaled up, because the pictures were made for a smaller window.
  jingmaiNode: node(96, 36, { scale: 1.317 }),
  titleBand: image(341, 609, { frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  jingmaiTitle: label(341, 609, { fontSize: 22, color: 0xf3ebdf, shadow: true }),
  battlePowerNode: node(226, 96, {}),

  sheet: sprite(841, 337.5, { outPic: 'ui_rightPanelBg.png' }),
  listView__1: listView(706, 348, { size: [380, 260], spacing: 6 }),
  line0: image(841, 332, { frame: 'boardNew/ui_board53.png', size: [430, 4] }),
  skillImg0: node(657, 229, {}),
  skillImg1: node(751, 229, {}),
  skillImg2: node(845, 229, {}),
  skillImg3: node(939, 229, {}),

  succeedDesc: caption(657, 184, '成功率'),
  succeedChance: label(733, 184, { anchor: [0, 0.5], fontSize: 22 }),
  progressNode: node(689, 184, {}),

  upMyCountDesc: caption(626, 110, '现有阅历'),
  upMyCount: amount(720, 110),
  upNeedCountDesc: caption(626, 74, '消耗阅历'),
  upNeedCount: amount(720, 74),
  xiulianBtn: button(974, 92, { frame: 'btnNew/ui_btn2_1.png', size: [172, 54], text: '修炼', fontSize: 24 }),

  cellImg: node(626, 49, {}),
  breakMyCountDesc: caption(728, 110, '现有'),
  breakMyCount: amount(778, 110),
  breakNeedCountDesc: caption(728, 74, '消耗'),
  breakNeedCount: amount(778, 74),
  breakBtn: button(974, 92, { frame: 'btnNew/ui_btn2_1.png', size: [172, 54], text: '突破', fontSize: 24 }),
})
