import { button, imageNumber, label, layout, node, scrollView, sprite } from '../../ui/layout/layout'

const draws = (x: number, look = 2) => button(x, 90, { frame: `btnNew/ui_btn2_${look}.png`, size: [220, 76] })
const number = (x: number, pay: string, style: number) => imageNumber(x, 52, { in: pay, style, scale: 0.8 })
const line = (pay: string) => sprite(125, 52, { in: pay, frame: 'iconNew/ui_priceLine.png', visible: false })
const cell = (column: number, row: number) => node(140 + column * 94, 148 + row * 98, {})

/** Possible finds on the left, the best at the top, with the buttons below; finds of other players on the right. */
export const jpxbPanel = layout('jpxbPanel.ExportJson', [1200, 720], {
  zuoceBg: sprite(465, 308, {}),
  cell1: cell(0, 1),
  cell2: cell(1, 1),
  cell3: cell(2, 1),
  cell4: cell(3, 1),
  cell5: cell(4, 1),
  cell6: cell(5, 1),
  cell7: cell(6, 1),
  cell8: cell(0, 0),
  cell9: cell(1, 0),
  cell10: cell(2, 0),
  cell11: cell(3, 0),
  cell12: cell(4, 0),
  cell13: cell(5, 0),
  cell14: cell(6, 0),
  cell15: node(262, 404, { scale: 1.2 }),
  cell16: node(564, 404, { scale: 1.2 }),
  cell17: node(413, 436, { scale: 1.2 }),

  onceBtn: draws(235),
  oncePay: node(0, 0, { in: 'onceBtn' }),
  lingPaiIcon1: sprite(86, 52, { in: 'oncePay', frame: 'iconNew/ui_xunBaoLing.png' }),
  onceFull: number(125, 'oncePay', 10),
  onceLine: line('oncePay'),
  oncePrice: number(162, 'oncePay', 9),
  oneTimes: sprite(110, 24, { in: 'onceBtn' }),
  daojishi: label(105, 24, { in: 'onceBtn', anchor: [1, 0.5], fontSize: 18, visible: false }),
  freeBg: sprite(110, 38, { in: 'onceBtn', visible: false }),

  tenBtn: draws(467),
  lingPaiIcon2: sprite(86, 52, { in: 'tenBtn', frame: 'iconNew/ui_xunBaoLing.png' }),
  tenFull: number(125, 'tenBtn', 10),
  tenLine: line('tenBtn'),
  tenPrice: number(162, 'tenBtn', 9),
  tenTimes: sprite(110, 24, { in: 'tenBtn' }),

  ftenBtn: draws(699, 1),
  lingPaiIcon3: sprite(86, 52, { in: 'ftenBtn', frame: 'iconNew/ui_xunBaoLing.png' }),
  ftenFull: number(125, 'ftenBtn', 10),
  fiveTenLine: line('ftenBtn'),
  ftenPrice: number(162, 'ftenBtn', 9),
  fTenTimes: sprite(110, 24, { in: 'ftenBtn' }),

  recordTitle: label(850, 560, { anchor: [0, 0.5], text: '寻宝记录', fontSize: 24, color: 0x64312c }),
  recordList: scrollView(850, 172, { size: [258, 365] }),
  popIcon: sprite(860, 148, { frame: 'flagNew/ui_flagImg1.png', visible: false }),
  popLabel: label(28, 10, { in: 'popIcon', anchor: [0, 0.5], text: '积分可兑换宝物', fontSize: 18, color: 0x795547 }),
  bagBtn: button(919, 78, { frame: 'btnNew/ui_xunBaoCangKu.png' }),
  tipsBtn: button(1039, 78, { frame: 'btnNew/ui_xunBaoShuoMing.png' }),
})
