import { button, image, label, layout, sprite } from '../../../ui/layout/layout'

/** The value of the packet, the number of shares, and the seal that hands it out. */
export const clubSendHongbaoPanel = layout('clubSendHongbaoPanel.ExportJson', [420, 540], {
  bgImg1: image(210, 270, { outPic: 'club/ui_hbBigImg.png', size: [420, 540] }),
  titleLabel: label(210, 506, { fontSize: 24, color: 0xf3ebdf, shadow: true, text: '发放红包' }),
  closeBtn: button(388, 508, { frame: 'btnNew/ui_closeBtn.png' }),
  valueTitle: label(210, 452, { fontSize: 20, color: 0xf6dfa4, shadow: true, text: '红包金额' }),
  numLabelBg: image(210, 412, { outPic: 'club/clubHongbaoImg4.png', size: [200, 44] }),
  smallMoneyIcon: sprite(140, 412, { frame: 'iconNew/ui_moneyIcon1.png' }),
  numLabel: label(220, 412, { fontSize: 24 }),

  bgImg2: image(210, 324, { outPic: 'club/clubHongbaoImg2.png', size: [374, 88] }),
  countTitle: label(47, 324, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '红包个数' }),
  minusBtn: button(182, 324, { frame: 'btnNew/ui_reduceBtn.png' }),
  hbNumLabel: label(260, 324, { fontSize: 24 }),
  addBtn: button(338, 324, { frame: 'btnNew/ui_addBtn.png' }),

  sendBtn: button(210, 184, { outPic: 'club/clubHongbaoImg3.png', size: [146, 146], text: '发', fontSize: 60 }),
  moneyTitle: label(190, 60, { anchor: [1, 0.5], fontSize: 20, color: 0xf6dfa4, shadow: true, text: '共发放' }),
  moneyIcon: sprite(216, 60, { frame: 'iconNew/ui_moneyIcon1.png' }),
  moneyLabel: label(240, 60, { anchor: [0, 0.5], fontSize: 24, color: 0xf3ebdf, shadow: true }),
})
