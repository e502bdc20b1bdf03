import { button, image, label, layout, node, sprite, tileContainer } from '../../ui/layout/layout'

/** The skill on the left; on the right its tasks and the total progress. */
export const jysgPanel = layout('jysgPanel.ExportJson', [1200, 720], {
  jysgBg: sprite(214, 308, { outPic: 'jysg/jysgBg.png' }),
  skillImg: sprite(214, 382, {}),

  itemContainer__1: tileContainer(348, 133, { size: [732, 447], spacing: 6 }),

  skillbg: sprite(714, 76.5, { outPic: 'jysg/qysgSkillBg.png' }),
  skillTexts: node(0, 0, {}),
  skillName: label(513, 91, { in: 'skillTexts', anchor: [1, 0.5], fontSize: 22, color: 0x64312c }),
  effectPos: node(519, 78, { in: 'skillTexts' }),
  progressPos: node(519, 48, { in: 'skillTexts' }),
  skillFlag: sprite(974, 76.5, {}),
  doIt_0: button(974, 76.5, { frame: 'btnNew/ui_btn2_1.png', size: [172, 54], text: '领取', fontSize: 24 }),
})

export const jysgItem = layout('jysgItem.ExportJson', [732, 132], {
  board: image(366, 66, { frame: 'plate/row.png', size: [732, 132] }),
  name: label(22, 114, { anchor: [0, 0.5], fontSize: 22 }),
  moneyIcon: sprite(0, 114, { scale: 0.6 }),
  progressPos: node(0, 101, {}),
  awardPos: node(22, 10, {}),
  recommended: label(339, 59, { anchor: [0, 0.5], fontSize: 22, color: 0x6a362f, text: '（推荐装备）' }),
  bossLink: label(446, 55, { fontSize: 22, color: 0x1f8a2b, text: '（前往击杀）', visible: false }),
  bossLinkLine: label(66, 13, { in: 'bossLink', fontSize: 22, color: 0x1f8a2b, text: '___________' }),
  flag: sprite(642, 66, {}),
  doIt: button(642, 66, { frame: 'btnNew/ui_btn2_2.png', size: [140, 54], text: '领取', fontSize: 22 }),
})
