import { button, image, label, layout, node, sprite } from '../../ui/layout/layout'

/** The player on the left; on the right battle power, level, and common and rare attributes. */
export const rolePanelView = layout('rolePanelView.ExportJson', [1200, 720], {
  bgBack0: sprite(341, 337.5, { outPic: 'equip_role_back.png' }),
  nameBand: image(341, 609, { frame: 'barNew/ui_bar26.png', size: [400, 40] }),
  touxianImg: sprite(0, 609, { anchor: [0, 0.5] }),
  nameLabel: label(0, 609, { anchor: [0, 0.5], fontSize: 22, color: 0xf3ebdf, shadow: true }),
  renameBtn: button(549, 609, { outPic: 'ui_modifyBtn.png', size: [40, 40] }),
  figurePos: node(341, 490, { depth: 5 }),
  layerMing: button(155, 530, { outPic: 'btnTou.png', size: [72, 80] }),
  layerHuan: button(527, 530, { outPic: 'btnFashion.png', size: [72, 80] }),
  layerMarry: button(527, 438, { outPic: 'btnMarry.png', size: [72, 80] }),

  bgBack1: sprite(841, 337.5, { outPic: 'equip_prop_back.png' }),
  powerPos: node(715, 632, {}),
  lvBcak: sprite(655, 569, {}),
  levelLabel: label(655, 569, { fontSize: 18, color: 0xf3ebdf }),
  expPos: node(697, 569, {}),
  btnWorldLv: button(1038, 569, { frame: 'iconNew/ui_iconImg2.png' }),
  line0: image(841, 537, { frame: 'boardNew/ui_board53.png', size: [430, 4] }),
  baseTitle: label(841, 512, { color: 0x64312c, text: '基础属性' }),
  rareTitle: label(841, 316, { color: 0x64312c, text: '特殊属性' }),
  propertyPos: node(0, 0, { depth: 99 }),
})
