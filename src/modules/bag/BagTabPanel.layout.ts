import { button, image, label, layout, node, sprite } from '../../ui/layout/layout'

/** Worn equipment around the role. The bag fills the right side. */
export const bagView = layout('bagView.ExportJson', [1200, 720], {
  bgBack0: sprite(341, 337.5, { outPic: 'equip_role_back.png' }),
  nameBand: image(341, 609, { frame: 'barNew/ui_bar26.png', size: [400, 40] }),
  touxianImg: sprite(0, 609, { anchor: [0, 0.5] }),
  nameLabel: label(0, 609, { anchor: [0, 0.5], fontSize: 22, color: 0xf3ebdf, shadow: true }),
  figurePos: node(341, 490, { depth: 2 }),
  btnStar: button(241, 530, { outPic: 'btnStar.png', size: [62, 76] }),
  btnQiang: button(441, 530, { outPic: 'btnQiang.png', size: [62, 76] }),
  dollPos: node(109, 51, { depth: 3 }),
  bagPos: node(610, 43, { depth: 5 }),
})
