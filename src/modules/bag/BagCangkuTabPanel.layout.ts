import { button, image, label, layout, node } from '../../ui/layout/layout'

/** The warehouse. The bag fills the right side. */
export const bagCangkuView = layout('bagCangkuView.ExportJson', [1200, 720], {
  title: label(104, 613, { anchor: [0, 0.5], text: '仓库', fontSize: 24, color: 0x64312c }),
  hint: label(566, 613, { anchor: [1, 0.5], text: '双击物品，即可存入或取出', fontSize: 18, color: 0x795547 }),
  well: image(335, 341, { frame: 'plate/well.png', size: [478, 478] }),
  cellPanel__1: node(104, 110, {}),
  btnZheng: button(504, 63, { frame: 'btnNew/ui_btn2_2.png', size: [140, 54] }),
  bagPos: node(610, 43, { depth: 5 }),
})
