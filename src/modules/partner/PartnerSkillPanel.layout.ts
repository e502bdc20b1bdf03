import { checkBox, image, label, layout, mainButton, node, sideButton, sprite } from '../../ui/layout/layout'

const x = (i: number) => 163 + (i % 4) * 119
const y = (i: number) => 365 - Math.floor(i / 4) * 123
const cell = (i: number) => node(x(i) - 43, y(i) - 43, {})
const lock = (i: number) =>
  sprite(x(i), y(i) - 61, { frame: 'iconNew/ui_smallUnLockIcon.png', scale: 1.3, visible: false })
const flag = (i: number) => sprite(x(i) + 35, y(i) + 35, { frame: 'flagNew/ui_flagImg1.png', depth: 3, visible: false })

/** The selected book above the partner's skills; on the right all books, and the price of learning. */
export const partnerSkillPanel = layout('partnerSkillPanel.ExportJson', [1200, 720], {
  lookItemImg: image(341, 554, { frame: 'plate/sheet.png', size: [490, 170] }),
  lookItemBg: node(112, 539, {}),
  lookSkillLabel: label(214, 582, { anchor: [0, 0.5], color: 0x64312c, maxWidth: 340 }),
  skillDescNode: node(116, 503, {}),

  skillSheet: image(341, 244.5, { frame: 'plate/sheet.png', size: [490, 417] }),
  skillTipLabel4: label(120, 431, { anchor: [0, 0.5], fontSize: 20, color: 0x795547 }),
  tipsNode: node(549, 431, {}),
  cellImg0: cell(0),
  cellImg1: cell(1),
  cellImg2: cell(2),
  cellImg3: cell(3),
  cellImg4: cell(4),
  cellImg5: cell(5),
  cellImg6: cell(6),
  cellImg7: cell(7),
  cellImg8: cell(8),
  cellImg9: cell(9),
  cellImg10: cell(10),
  cellImg11: cell(11),
  lockSkillBtn0: lock(0),
  lockSkillBtn1: lock(1),
  lockSkillBtn2: lock(2),
  lockSkillBtn3: lock(3),
  lockSkillBtn4: lock(4),
  lockSkillBtn5: lock(5),
  lockSkillBtn6: lock(6),
  lockSkillBtn7: lock(7),
  lockSkillBtn8: lock(8),
  lockSkillBtn9: lock(9),
  lockSkillBtn10: lock(10),
  lockSkillBtn11: lock(11),
  newFlag0: flag(0),
  newFlag1: flag(1),
  newFlag2: flag(2),
  newFlag3: flag(3),
  newFlag4: flag(4),
  newFlag5: flag(5),
  newFlag6: flag(6),
  newFlag7: flag(7),
  newFlag8: flag(8),
  newFlag9: flag(9),
  newFlag10: flag(10),
  newFlag11: flag(11),

  bgImg: sprite(841, 337.5, { outPic: 'ui_rightPanelBg.png' }),
  countLabel: label(648, 602, { anchor: [0, 0.5], fontSize: 20, color: 0x795547 }),
  limitBtn: sideButton(964, 602, { text: '筛选' }),
  listView: node(648, 156, {}),
  scoreIcon: node(626, 49, {}),
  countBg: image(43, 17, { in: 'scoreIcon', depth: 3, frame: 'boardNew/ui_grayBoard.png', size: [78, 25] }),
  needCountLabel: label(43, 17, { in: 'scoreIcon', depth: 3, fontSize: 20, maxWidth: 74 }),
  checkBox: checkBox(724, 92, { text: '元宝补足', fontSize: 20 }),
  learnSkillBtn: mainButton(974, 92, { text: '学习技能' }),
})
