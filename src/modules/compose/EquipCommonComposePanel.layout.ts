import { button, image, label, layout, mainButton, node, sprite } from '../../ui/layout/layout'

const CELL_PICTURE = 'cellNew/ui_cellImg1.png'
const inLayer = { in: 'composeLayer' } as const
const slot = (i: number) => image(719 + (i - 3) * 110, 268, { ...inLayer, frame: CELL_PICTURE })
const sign = (i: number) => sprite(719 + (i - 3) * 110, 268, inLayer)
const remove = (i: number) =>
  button(768 + (i - 3) * 110, 316, { ...inLayer, frame: 'btnNew/ui_closeBtn.png', scale: 0.6 })

/** Grades on the left; on the right the pieces for a better one, and the materials below. */
export const composeEquipPanel = layout('composeEquipPanel.ExportJson', [1200, 720], {
  listLayer: node(96, 36, {}),
  partsPos: node(358, 36, {}),

  composeLayer: node(0, 0, {}),
  bg: sprite(719, 372, { ...inLayer, outPic: 'composeBg2.png' }),
  previewCell: image(719, 470, { ...inLayer, frame: CELL_PICTURE, scale: 1.2 }),
  rateBand: image(719, 364, { ...inLayer, frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  rateTitle: label(711, 364, { ...inLayer, anchor: [1, 0.5], text: '成功率', color: 0xf6dfa4, shadow: true }),
  successPerLabel: label(727, 364, { ...inLayer, anchor: [0, 0.5], fontSize: 24, color: 0xf3ebdf, shadow: true }),
  itemCell1: slot(1),
  itemCell2: slot(2),
  itemCell3: slot(3),
  itemCell4: slot(4),
  itemCell5: slot(5),
  itemLabel1: sign(1),
  itemLabel2: sign(2),
  itemLabel3: sign(3),
  itemLabel4: sign(4),
  itemLabel5: sign(5),
  removeIcon1: remove(1),
  removeIcon2: remove(2),
  removeIcon3: remove(3),
  removeIcon4: remove(4),
  removeIcon5: remove(5),
  tipsIcon: sprite(607, 194, { ...inLayer, frame: 'iconNew/arrowSmall.png', scale: 0.66 }),
  tipsLabel: label(625, 194, {
    ...inLayer,
    anchor: [0, 0.5],
    text: '放入越多，成功率越高',
    fontSize: 20,
    color: 0xf3ebdf,
    shadow: true,
  }),
  tipsBtn: button(1044, 544, { ...inLayer, frame: 'iconNew/ui_iconImg2.png' }),

  costBack: image(719, 92, { ...inLayer, frame: 'plate/sheet.png', size: [722, 112] }),
  materialCell1: image(425, 92, { ...inLayer, frame: CELL_PICTURE }),
  materialCell2: image(519, 92, { ...inLayer, frame: CELL_PICTURE }),
  onKeyBtn: button(806, 92, { ...inLayer, frame: 'btnNew/ui_btn2_2.png', size: [140, 54], text: '一键放入' }),
  composeBtn: mainButton(974, 92, { ...inLayer, text: '合成' }),
})
