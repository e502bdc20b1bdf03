import { label, layout, mainButton, node, sideButton, sprite } from '../../ui/layout/layout'
import { pageNodes, rowNodes } from './weaponNodes'

/** The selected piece and the same piece at the next level; below, the attributes and the price. */
export const weaponStrengthenPanel = layout('weaponStrengthenPanel.ExportJson', [1200, 720], {
  ...pageNodes,
  infoBack: sprite(761.5, 159.5, { outPic: 'weaponStrengthBack.png' }),
  powerPos: node(640, 628, {}),

  glow0: sprite(631, 462, { in: 'detail', frame: 'plate/halo.png' }),
  glow1: sprite(892, 462, { in: 'detail', frame: 'plate/halo.png' }),
  cell0: node(579.4, 410.4, { in: 'detail', scale: 1.2 }),
  cell1: node(840.4, 410.4, { in: 'detail', scale: 1.2 }),
  arrow: sprite(761.5, 462, { in: 'detail', frame: 'plate/onward.png' }),
  txtCurLv: label(631, 366, { in: 'detail', color: 0xf3ebdf, shadow: true }),
  txtNextLv: label(892, 366, { in: 'detail', color: 0xf6dfa4, shadow: true }),

  propPos0: node(561, 230, { in: 'detail' }),
  propPos1: node(561, 194, { in: 'detail' }),
  nextPropPos0: node(798, 230, { in: 'detail' }),
  nextPropPos1: node(798, 194, { in: 'detail' }),
  txtMax: label(761.5, 234, { in: 'detail', text: '已至巅峰', color: 0x795547, visible: false }),
  txtPercent: label(761.5, 200, { in: 'detail', fontSize: 20 }),
  barTitle: label(467, 166, { in: 'detail', anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '进度' }),
  barPos: node(520, 166, { in: 'detail' }),

  txt5: label(467, 88, { in: 'detail', anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '消耗' }),
  txtCost: label(520, 88, { in: 'detail', anchor: [0, 0.5], fontSize: 24 }),
  money: sprite(620, 88, { in: 'detail', anchor: [0, 0.5], frame: 'iconNew/ui_moneyIcon2.png' }),
  buttonOne: sideButton(806, 88, { in: 'detail', text: '强化' }),
  buttonAuto: mainButton(974, 88, { in: 'detail', text: '一键强化' }),
})

export const weaponStrengthenItemView = layout('weaponStrengthenItemView.ExportJson', [331, 97], {
  ...rowNodes,
  txtLv: label(110, 32, { anchor: [0, 0.5], fontSize: 20, color: 0x795547 }),
})
