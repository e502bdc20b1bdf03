import { image, label, layout, mainButton, node, sideButton, sprite } from '../../ui/layout/layout'

const caption = (y: number, text: string) => label(728, y, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text })
const skill = (i: number) => node(116, 493 - 90 * i, { scale: 0.9 })
const property = (y: number) => node(728, y, {})
const feed = (i: number) => node(749 + 102 * i, 121, { size: [86, 86] })
const star = (i: number) => sprite(799 + 30 * i, 300, { frame: 'iconNew/ui_startIcon0.png' })

/** The worn item and its skills; on the right its attributes, progress and feed. */
export const swordDevolopPanel = layout('swordDevolopPanel.ExportJson', [1200, 720], {
  uiPoint1: sprite(395, 337.5, { outPic: 'ui_developBg.png' }),
  uiPoint2: node(395, 193, { depth: 11 }),
  uiPoint0: node(280, 106, {}),
  skillBand: image(155, 604, { frame: 'barNew/ui_bar26.png', size: [118, 36] }),
  label0: label(155, 604, { fontSize: 20, color: 0xf3ebdf, shadow: true }),
  uiPoint3: skill(0),
  uiPoint4: skill(1),
  uiPoint5: skill(2),
  uiPoint6: skill(3),
  uiPoint7: skill(4),

  sheet: image(895, 337.5, { frame: 'plate/sheet.png', size: [370, 603] }),
  uiPoint8: property(597),
  uiPoint9: property(559),
  uiPoint10: property(523),
  uiPoint11: property(487),
  uiPoint12: property(450),
  uiPoint13: property(413),
  uiPoint14: property(377),
  line0: image(895, 356, { frame: 'boardNew/ui_board53.png', size: [334, 4] }),

  label3: caption(334, '等级'),
  label4: label(784, 334, { anchor: [0, 0.5] }),
  label1: caption(300, '星级'),
  sword0: star(0),
  sword1: star(1),
  sword2: star(2),
  sword3: star(3),
  sword4: star(4),
  sword5: star(5),
  sword6: star(6),
  sword7: star(7),
  sword8: star(8),
  label5: caption(265, '经验'),
  barPos: node(784, 265, {}),

  label2: label(728, 229, { anchor: [0, 0.5], color: 0x64312c }),
  label6: label(1060, 229, { anchor: [1, 0.5], fontSize: 20 }),
  uiPoint15: feed(0),
  uiPoint16: feed(1),
  uiPoint17: feed(2),
  btn0: sideButton(806, 82, { text: '提升' }),
  btn1: mainButton(974, 82),
  maxLevelImg_0: image(904, 147, { frame: 'flagNew/ui_maxLevel.png', visible: false }),
})
