import { image, label, layout, mainButton, node, sideButton, sprite } from '../../ui/layout/layout'
import { pageNodes, rowNodes } from './weaponNodes'

const detail = { in: 'detail' } as const
const need = (i: number) => image(667.5 + i * 94, 211, { ...detail, frame: 'cellNew/ui_cellImg1.png' })

/** The selected piece, the bonuses of the suit next to it, and the price below. */
export const weaponSuitPanel = layout('weaponSuitPanel.ExportJson', [1200, 720], {
  ...pageNodes,
  totalBack: sprite(761.5, 469, { outPic: 'weaponSuitScene.png' }),
  infoBack: sprite(761.5, 159.5, { outPic: 'weaponSuitBack.png' }),

  infoBack1: sprite(957, 469, { ...detail, outPic: 'weaponSuitBack1.png' }),
  glow: sprite(622, 469, { ...detail, frame: 'plate/halo.png' }),
  cell: node(570.4, 417.4, { ...detail, scale: 1.2 }),
  txtName: label(855, 604, { ...detail, anchor: [0, 0.5], maxWidth: 145, color: 0xf6dfa4 }),
  txtEarly: label(957, 326, { ...detail, fontSize: 20, color: 0xf6dfa4, text: '五阶装备可锻造套装' }),
  txtNum: label(1056, 604, { ...detail, anchor: [1, 0.5], color: 0xf3ebdf }),

  needTitle: label(467, 211, { ...detail, anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '锻造材料' }),
  needCell0: need(0),
  needCell1: need(1),
  needCell2: need(2),
  targetTitle: label(467, 88, { ...detail, anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '锻造目标' }),
  btnTarget: sideButton(633, 88, detail),
  btnDo: mainButton(974, 88, { ...detail, text: '锻造' }),
})

export const weaponSuitItemView = layout('weaponSuitItemView.ExportJson', [331, 97], {
  ...rowNodes,
  txtNote: label(110, 32, { anchor: [0, 0.5], fontSize: 18, maxWidth: 205 }),
})
