import { image, label, layout, node, sprite } from '../../../ui/layout/layout'
import { caption, rightValue, title, value } from '../followNodes'

export const warJianGeFollowPanel = layout('warJianGeFollowPanel.ExportJson', [229, 335], {
  bg: image(114.5, 167.5, { frame: 'plate/float.png', size: [229, 335] }),
  txtCeng: label(114.5, 313, title),
  owner: label(22, 285, { ...caption, text: '霸主' }),
  txtBZName: label(66, 285, value),
  ownerSwords: label(22, 262, { ...caption, text: '霸主圣剑' }),
  sword: sprite(158, 262, { frame: 'iconNew/ui_swordIcon3.png', scale: 0.7 }),
  txtBZHas: label(207, 262, rightValue),
  ownSwords: label(22, 239, { ...caption, text: '我的圣剑' }),
  txtMyHas: label(207, 239, rightValue),
  ownBravery: label(22, 216, { ...caption, text: '我的英勇' }),
  txtMyYY: label(207, 216, rightValue),
  txt5: label(22, 193, { ...caption, text: '登楼需英勇' }),
  txtMax: label(22, 193, { ...caption, text: '已至顶层' }),
  txtNeedYY: label(207, 193, { ...rightValue, text: '0' }),
  exp: label(22, 170, { ...caption, text: '获得经验' }),
  txtExp: label(207, 170, { ...rightValue, text: '0' }),
  rewardLayer: node(6, 4, { size: [216, 148] }),
  line: image(108.5, 149, { in: 'rewardLayer', frame: 'boardNew/ui_board53.png', size: [195, 4] }),
  /** Receives the taps on the box. */
  clickZone: node(0, 0, { in: 'rewardLayer', size: [216, 148], depth: 2 }),
})
