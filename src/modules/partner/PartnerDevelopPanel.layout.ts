import { button, image, label, layout, listView, mainButton, node, sprite } from '../../ui/layout/layout'
import { companionScene, partnerSkills } from '../growth/CompanionEquipTabPanel.layout'

/** The partner on the left; on the right its level, the attributes of the next one, and its feed. */
export const partnerDevelopPanel = layout('partnerDevelopPanel.ExportJson', [1200, 720], {
  ...companionScene('partner'),
  skillNode: partnerSkills,
  battlePowerNode: node(226, 629, {}),
  neidanBtn: button(527, 210, { outPic: 'ui_partnerNeidanIcon.png', size: [72, 80] }),

  sheet: sprite(841, 337.5, { outPic: 'ui_horseBg.png' }),
  levelLabel: label(841, 604, { color: 0x64312c }),
  expDesc: label(694, 566, { anchor: [1, 0.5], text: '经验', fontSize: 20, color: 0x795547 }),
  expNode: node(704, 566, {}),
  line0: image(841, 534, { frame: 'boardNew/ui_board53.png', size: [430, 4] }),
  propertysListView: listView(686, 284, { size: [380, 222], spacing: 6 }),
  line1: image(841, 256, { frame: 'boardNew/ui_board53.png', size: [430, 4] }),
  itemUseDesc: label(626, 220, { anchor: [0, 0.5], text: '使用道具', fontSize: 20, color: 0x795547 }),
  itemUseName: label(718, 220, { anchor: [0, 0.5], maxWidth: 200 }),
  developDesc: label(626, 180, { anchor: [0, 0.5], text: '一键培养升一级后停止', fontSize: 18, color: 0x795547 }),
  shopBtn: button(1002, 220, { frame: 'sceneIconNew/ui_btn_goToBuy.png' }),
  itemBg1: node(626, 49, {}),
  itemBg2: node(720, 49, {}),
  autoDevelopBtn: mainButton(974, 92, { text: '一键培养' }),
  maxLevelImg: image(841, 92, { frame: 'flagNew/ui_maxLevel.png', visible: false }),
})
