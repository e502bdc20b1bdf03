import { button, emptySign, label, mainButton, popup, sprite, tileContainer } from '../../ui/layout/layout'

export const bagSellView = popup('bagSellView.ExportJson', [880, 550], '批量出售', {
  cellPanel__1: tileContainer(51, 106, { size: [779, 384] }),
  ...emptySign(440, 300, 'noGoods.png', '暂无可出售的装备'),
  moneyTitle: label(51, 58, { anchor: [0, 0.5], text: '总价', fontSize: 20, color: 0x795547 }),
  txtMoney: label(103, 58, { anchor: [0, 0.5], fontSize: 24 }),
  moneyIcon: sprite(0, 58, { anchor: [0, 0.5] }),
  btnSet: button(576, 58, { frame: 'btnNew/ui_btn2_2.png', size: [140, 54], text: '自动出售' }),
  btnSell: mainButton(744, 58, { text: '出售' }),
})
