import { image, label, layout, listView, mainButton, node, sideButton, sprite } from '../../../ui/layout/layout'

/**
 * x of the middle between 389 and 1079, where a picture with the title and the benefits of the selected card are shown.
 */
const middle = 734

export const vipCardPanel = layout('vipCardPanel.ExportJson', [1200, 720], {
  cardListView: listView(113, 39, { size: [260, 543], spacing: 6 }),

  bannerImage: sprite(middle, 469, { outPic: 'pay/ui_vip_banner_1.png' }),
  titleImage: node(894, 492, { scale: 1.4 }),
  Image_des: sprite(884, 430, { anchor: [1, 0.5], frame: 'boardNew/ui_battlePower0.png' }),
  desLabel: label(896, 430, { anchor: [0, 0.5], fontSize: 26, color: 0xf6dfa4, shadow: true }),

  Image_bg: image(middle, 194, { outPic: 'pay/ui_vip_bg.png', size: [690, 292] }),
  descriptionLayer: node(406, 78, {}),
  bannerImage1: sprite(924.5, 272, {}),
  bannerImage2: sprite(924.5, 176, {}),
  chargeBtn: sideButton(806, 91, { text: '充值' }),
  openBtn: mainButton(974, 91, { text: '开通' }),
})

/** The lowest ten points are the shadow of the board. */
export const vipCardItemView = layout('vipCardItemView.ExportJson', [260, 177], {
  bg: image(130, 88.5, { outPic: 'pay/ui_vip_btn.png', size: [260, 177] }),
  cardIcon: sprite(130, 131, { in: 'bg' }),
  nameLabel: label(130, 76, { in: 'bg', fontSize: 22, maxWidth: 236 }),
  priceBg: image(130, 38, { in: 'bg', frame: 'plate/price.png', size: [148, 36] }),
  moneyIcon: sprite(80, 38, { in: 'bg', frame: 'iconNew/ui_moneyIcon0.png' }),
  moneyLabel: label(142, 38, { in: 'bg', fontSize: 24 }),
})
