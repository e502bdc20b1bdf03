import { button, image, label, layout, node, sprite } from '../../ui/layout/layout'

/** The overlord of a layer on a stone. The right column is created in the code. */
export const warJianGePanel = layout('warJianGePanel.ExportJson', [1200, 720], {
  bgBack: sprite(341, 337.5, { outPic: 'equip_role_back.png' }),
  contentBand: image(341, 609, { frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  txtContent: label(341, 609, { fontSize: 26, color: 0xf3ebdf, shadow: true }),
  noOne: sprite(341, 311, { outPic: 'noOne.png', visible: false }),
  figurePos: node(341, 490, {}),
  titlePos: node(341, 552, {}),
  nameBand: image(341, 86, { frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  txtName: label(341, 86, { color: 0xf6dfa4, shadow: true, maxWidth: 260 }),
  btnLeft: button(155, 190, { frame: 'iconNew/ui_arrowIcon2.png' }),
  btnRight: button(527, 190, { frame: 'iconNew/ui_arrowIcon3.png' }),
})
