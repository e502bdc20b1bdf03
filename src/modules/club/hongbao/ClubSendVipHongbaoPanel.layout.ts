import { button, image, label, layout, sprite } from '../../../ui/layout/layout'

const title = (y: number, text: string) => label(228, y, { fontSize: 20, color: 0xf6dfa4, shadow: true, text })
const sign = (y: number) => image(162, y, { outPic: 'club/clubHongbaoImg1.png', size: [40, 40] })
const field = (y: number) => image(210, y, { outPic: 'club/clubV6Img1.png', size: [180, 44] })
const minus = (y: number) => button(86, y, { frame: 'btnNew/ui_reduceBtn.png' })
const plus = (y: number) => button(334, y, { frame: 'btnNew/ui_addBtn.png' })

/** The amount of ingots, the number of shares, and the seal that hands them out. */
export const clubSendVipHongbaoPanel = layout('clubSendVipHongbaoPanel.ExportJson', [420, 540], {
  bgImg1: image(210, 270, { outPic: 'club/clubV6HbBg.png', size: [420, 540] }),
  titleLabel: label(210, 506, { fontSize: 24, color: 0xf3ebdf, shadow: true, text: 'V6封红包' }),
  closeBtn: button(388, 508, { frame: 'btnNew/ui_closeBtn.png' }),

  valueTitle: title(456, '发放金额'),
  bgImg2: sign(456),
  valueSign: sprite(162, 456, { frame: 'iconNew/ui_moneyIcon0.png', scale: 0.75 }),
  valueMinusBtn: minus(410),
  valueBg: field(410),
  valueLabel: label(210, 410, { fontSize: 24 }),
  valueAddBtn: plus(410),

  countTitle: title(362, '红包个数'),
  bgImg3: sign(362),
  countSign: sprite(162, 362, { outPic: 'hongbao.png', scale: 0.28 }),
  numMinusBtn: minus(316),
  countBg: field(316),
  numLabel: label(210, 316, { fontSize: 24 }),
  numAddBtn: plus(316),

  sendBtn: button(210, 184, { outPic: 'club/clubHongbaoImg3.png', size: [146, 146], text: '发', fontSize: 60 }),
  yuanbaoTitle: label(190, 78, { anchor: [1, 0.5], fontSize: 20, color: 0xf6dfa4, shadow: true, text: '花费' }),
  yuanbaoIcon: sprite(216, 78, { frame: 'iconNew/ui_moneyIcon0.png' }),
  yuanbaoLabel: label(240, 78, { anchor: [0, 0.5], fontSize: 24, color: 0xf3ebdf, shadow: true }),
  countLabel: label(210, 38, { fontSize: 18, color: 0xf3ebdf, shadow: true }),
})
