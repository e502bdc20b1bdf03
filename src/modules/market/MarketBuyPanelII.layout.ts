import { image, label, layout, listView, mainButton, node, sprite, tileContainer } from '../../ui/layout/layout'

/** Categories on the left; next to them their subcategories or the goods, and below the money and the search. */
export const marketBuyPanelII = layout('marketBuyPanelII.ExportJson', [1200, 720], {
  btnListView: listView(96, 36, { size: [239, 544], spacing: 6 }),
  moneyBg: image(351, 63, { anchor: [0, 0.5], frame: 'plate/price.png', size: [176, 42] }),
  moneyIcon: sprite(377, 63, { frame: 'iconNew/ui_moneyIcon0.png' }),
  moneyLabel: label(404, 63, { anchor: [0, 0.5], maxWidth: 116 }),
  checkLabelBg: image(750, 63, { frame: 'boardNew/ui_board58.png', size: [292, 54] }),
  checkBtn: mainButton(994, 63, { text: '搜索' }),
})

export const marketBuyGoodsTypeViewII = layout('marketBuyGoodsTypeViewII.ExportJson', [1200, 720], {
  titleLabel: label(715.5, 560, { color: 0x64312c, text: '请选择分类' }),
  itemscrollView__1: tileContainer(351, 102, { size: [729, 430] }),
})

export const marketTypeItemII = layout('marketTypeItemII.ExportJson', [235, 108], {
  bg: image(117.5, 54, { frame: 'plate/row.png', size: [235, 108] }),
  cell: node(11, 11, {}),
  titleLabel: label(108, 54, { anchor: [0, 0.5], maxWidth: 116 }),
})
