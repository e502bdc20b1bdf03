import { label, mainButton, node, popup, sideButton } from '../../../ui/layout/layout'

/** The ticket, and three ways to get it. */
export const copyBuyTicketView = popup('copyBuyTicketView.ExportJson', [514, 346], '获取途径', {
  cell: node(214, 178, {}),
  txtWay: label(257, 136, { maxWidth: 430 }),
  btnhe: sideButton(105, 58, { text: '合成' }),
  btnMakert: sideButton(257, 58, { text: '市场' }),
  btnShop: mainButton(409, 58, { size: [140, 54], text: '商城' }),
})
