import { button, image, layout, node } from '../layout/layout'

/** From top to bottom: money, cells, buttons. */
export const bagItemLstView = layout('bagItemLstView.ExportJson', [478, 603], {
  well: image(231, 298, { frame: 'plate/well.png', size: [478, 478] }),
  cellPanel__1: node(0, 67, {}),
  btnSell: button(248, 20, { frame: 'btnNew/ui_btn2_2.png', size: [140, 54], text: '出售' }),
  btnZheng: button(400, 20, { frame: 'btnNew/ui_btn2_1.png', size: [140, 54] }),
})
