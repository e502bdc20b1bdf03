import { button, image, label, layout, node, popup, sprite, tileContainer } from '../../../ui/layout/layout'

/** Two offers per row. The last row is half visible to show that the list scrolls. */
export const actMiJingExchangePanel = popup('actMiJingExchangePanel.ExportJson', [410, 656], '礼券兑换', {
  label1: label(32, 580, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '当前拥有：' }),
  goodsLabel: label(132, 580, { anchor: [0, 0.5], fontSize: 20, maxWidth: 246 }),
  scrollView__1: tileContainer(24, 24, { size: [362, 534] }),
})

export const actMiJingExchangeItem = layout('actMiJingExchangeItem.ExportJson', [178, 244], {
  bg: image(89, 122, { frame: 'plate/row.png', size: [178, 244] }),
  titleLabel: label(89, 222, { fontSize: 20, text: '密卷兑换', maxWidth: 158 }),
  cell: node(46, 119, {}),
  stageBg: image(89, 133, { frame: 'boardNew/ui_grayBoard.png', size: [78, 25], depth: 2 }),
  stageLabel: label(89, 133, { fontSize: 18, color: 0xf6dfa4, depth: 2 }),
  priceBg: image(89, 92, { frame: 'boardNew/ui_grayBoard.png', size: [162, 30] }),
  goodsNameLabel: label(89, 92, { fontSize: 18, maxWidth: 152 }),
  okBtn: button(89, 40, { frame: 'btnNew/ui_btn1_1.png', size: [140, 50], text: '兑换', fontSize: 22 }),
  hasGetFlag: sprite(89, 40, { frame: 'flagNew/ui_isDone.png', visible: false }),
})
