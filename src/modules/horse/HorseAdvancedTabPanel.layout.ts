import { button, image, label, layout, listView, mainButton, node, sideButton, sprite } from '../../ui/layout/layout'

/** An empty place shows what belongs there. */
const slot = (x: number, y: number, i: number) => image(x, y, { in: 'infoLayer', frame: `plate/horseSlot${i}.png` })

/** The mount on the left; on the right its growth, what it brings, and what the next step costs. */
export const horseAdvancedPanel = layout('horseAdvancedPanel.ExportJson', [1200, 720], {
  infoLayer: node(0, 0, {}),
  bgImg: sprite(341, 337.5, { in: 'infoLayer', outPic: 'equip_role_back.png' }),
  nameBand: image(341, 609, { in: 'infoLayer', frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  stage_icon: sprite(230, 609, { in: 'infoLayer' }),
  nameImg: sprite(361, 609, { in: 'infoLayer' }),
  horseNode: node(341, 193, { in: 'infoLayer' }),
  cellImg0: slot(155, 530, 0),
  cellImg1: slot(155, 434, 1),
  cellImg2: slot(155, 338, 2),
  cellImg3: slot(527, 530, 3),
  cellImg4: slot(527, 434, 4),
  cellImg5: slot(527, 338, 5),
  leftArrowBtn: button(155, 190, { in: 'infoLayer', frame: 'iconNew/ui_arrowIcon2.png' }),
  rightArrowBtn: button(527, 190, { in: 'infoLayer', frame: 'iconNew/ui_arrowIcon3.png' }),
  battlePowerNode: node(226, 106, { in: 'infoLayer' }),
  neidanBtn: button(534, 86, { in: 'infoLayer', outPic: 'ui_horseNeidan.png', size: [72, 80] }),

  equipLayer: node(0, 0, {}),
  bgImg5: sprite(841, 337.5, { in: 'equipLayer', outPic: 'ui_horseBg.png' }),
  starNode: node(841, 600, { in: 'equipLayer' }),
  expNode: node(673, 556, { in: 'equipLayer' }),
  line0: image(841, 524, { in: 'equipLayer', frame: 'boardNew/ui_board53.png', size: [430, 4] }),
  listView__1: listView(686, 172, { in: 'equipLayer', size: [380, 318], spacing: 14 }),
  maxLevelImg: image(841, 92, { in: 'equipLayer', frame: 'flagNew/ui_maxLevel.png', visible: false }),
  cellImg: node(626, 49, { in: 'equipLayer' }),
  countBg: image(43, 17, { in: 'cellImg', depth: 9, frame: 'boardNew/ui_grayBoard.png', size: [78, 25] }),
  _itemNum: label(43, 17, { in: 'cellImg', depth: 9, fontSize: 20, color: 0xf3ebdf }),
  upBtn: sideButton(806, 92, { in: 'equipLayer', text: '培 养' }),
  autoUpBtn: mainButton(974, 92, { in: 'equipLayer', text: '一键培养' }),
})
