import { button, image, label, layout, listView, mainButton, node, sideButton, sprite } from '../../ui/layout/layout'
import { companionSlots } from '../growth/CompanionEquipTabPanel.layout'

/** The mount on the left; on the right its progress, its attributes and the price of the next step. */
export const horseAdvancedPanel = layout('horseAdvancedPanel.ExportJson', [1200, 720], {
  bgImg: sprite(341, 337.5, { outPic: 'equip_role_back.png' }),
  nameBand: image(341, 609, { frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  stage_icon: sprite(230, 609, {}),
  nameImg: sprite(361, 609, {}),
  horseNode: node(341, 193, {}),
  ...companionSlots('horse'),
  leftArrowBtn: button(155, 190, { frame: 'iconNew/ui_arrowIcon2.png' }),
  rightArrowBtn: button(527, 190, { frame: 'iconNew/ui_arrowIcon3.png' }),
  battlePowerNode: node(226, 106, {}),
  neidanBtn: button(534, 86, { outPic: 'ui_horseNeidan.png', size: [72, 80] }),

  bgImg5: sprite(841, 337.5, { outPic: 'ui_horseBg.png' }),
  starNode: node(841, 600, {}),
  expNode: node(673, 556, {}),
  line0: image(841, 524, { frame: 'boardNew/ui_board53.png', size: [430, 4] }),
  listView__1: listView(686, 172, { size: [380, 318], spacing: 14 }),
  maxLevelImg: image(841, 92, { frame: 'flagNew/ui_maxLevel.png', visible: false }),
  cellImg: node(626, 49, {}),
  countBg: image(43, 17, { in: 'cellImg', depth: 9, frame: 'boardNew/ui_grayBoard.png', size: [78, 25] }),
  _itemNum: label(43, 17, { in: 'cellImg', depth: 9, fontSize: 20, color: 0xf3ebdf }),
  upBtn: sideButton(806, 92, { text: '培养' }),
  autoUpBtn: mainButton(974, 92, { text: '一键培养' }),
})
