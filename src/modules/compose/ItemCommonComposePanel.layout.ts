import { button, image, label, layout, mainButton, node, sprite } from '../../ui/layout/layout'

const CELL_PICTURE = 'cellNew/ui_cellImg1.png'
const material = (x: number) => image(x, 252, { frame: CELL_PICTURE })

/** Recipes on the left; on the right the materials, the result above them and the price below. */
export const composeCommonPanel = layout('composeCommonPanel.ExportJson', [1200, 720], {
  listLayer: node(96, 36, {}),

  bg: sprite(719, 372, { outPic: 'composeBg1.png' }),
  previewCell: image(719, 470, { frame: CELL_PICTURE, scale: 1.2 }),
  arrow: sprite(719, 354, { frame: 'plate/onward.png', rotation: -90 }),
  materialCell1: material(719),
  materialCell2: material(719),
  materialCell3: material(719),
  materialCell4: material(719),

  costBack: image(719, 92, { frame: 'plate/sheet.png', size: [722, 112] }),
  costTitle: label(382, 92, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '消耗' }),
  costLabel: label(435, 92, { anchor: [0, 0.5], fontSize: 24 }),
  costIcon: sprite(0, 92, { anchor: [0, 0.5] }),
  composeBtn: button(806, 92, { frame: 'btnNew/ui_btn2_2.png', size: [140, 54], text: '合成' }),
  onKeyBtn: mainButton(974, 92, { text: '一键合成' }),
})
