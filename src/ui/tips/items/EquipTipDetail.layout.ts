import { image, label, layout, node, scrollView, sprite } from '../../layout/layout'

/** The tip stacks its parts, because their heights depend on the item. */
export const goodsTip = layout('goodsTip.ExportJson', [355, 600], {
  bg1: image(0, 0, { anchor: [0, 0], frame: 'boardNew/ui_board1.png', size: [355, 600] }),

  layerHead: node(0, 0, {}),
  nameLabel: label(177, -26, { in: 'layerHead', fontSize: 22 }),
  cellBg: node(24, -148, { in: 'layerHead' }),
  iconEqu: sprite(318, -78, { in: 'layerHead', frame: 'flagNew/ui_equipFlag.png', visible: false }),
  generTitle: label(128, -76, { in: 'layerHead', anchor: [0, 0.5], fontSize: 20, text: '综合评分：' }),
  fightLabel: label(228, -76, { in: 'layerHead', anchor: [0, 0.5], fontSize: 20 }),
  scoreTitle: label(128, -106, { in: 'layerHead', anchor: [0, 0.5], fontSize: 20, text: '基础评分：' }),
  fightLabel1: label(228, -106, { in: 'layerHead', anchor: [0, 0.5], fontSize: 20 }),
  levelTitle: label(128, -136, { in: 'layerHead', anchor: [0, 0.5], fontSize: 20, text: '需要等级：' }),
  txtNeedLv: label(228, -136, { in: 'layerHead', anchor: [0, 0.5], fontSize: 20 }),

  infoBg: image(12, 0, { anchor: [0, 0], frame: 'boardNew/ui_board18.png', size: [331, 432], color: 0x888888 }),
  InfoLayer: scrollView(24, 0, { size: [311, 416] }),

  layerZhi: node(0, 0, { size: [355, 26] }),
  txtZhi: label(24, 13, { in: 'layerZhi', anchor: [0, 0.5], fontSize: 20 }),
  txtBu: label(331, 13, { in: 'layerZhi', anchor: [1, 0.5], fontSize: 20 }),
})
