import { button, label, layout, mainButton, sprite, tileContainer } from '../../ui/layout/layout'

export const bagSellView = layout('bagSellView.ExportJson', [880, 550], {
  bbbbbb: sprite(440, 275, { outPic: 'ui_panelBg1.png' }),
  titleLabel: label(440, 525, { text: '批量出售', fontSize: 24 }),
  closeBtn: button(852, 522, { frame: 'btnNew/ui_closeBtn.png' }),
  cellPanel__1: tileContainer(51, 106, { size: [779, 384] }),
  moneyTitle: label(51, 58, { anchor: [0, 0.5], text: '总价', fontSize: 20, color: 0x795547 }),
  txtMoney: label(103, 58, { anchor: [0, 0.5], fontSize: 24 }),
  moneyIcon: sprite(0, 58, { anchor: [0, 0.5] }),
  btnSet: button(576, 58, { frame: 'btnNew/ui_btn2_2.png', size: [140, 54], text: '自动出售' }),
  btnSell: mainButton(744, 58, { text: '出 售' }),
})
