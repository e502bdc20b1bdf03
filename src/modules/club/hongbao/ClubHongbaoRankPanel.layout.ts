import { button, image, label, layout, sprite, tileContainer } from '../../../ui/layout/layout'

/** Owner and own share at the top, all shares below. */
export const clubHongbaoRankPanel = layout('clubHongbaoRankPanel.ExportJson', [440, 600], {
  bgImg: image(220, 300, { outPic: 'club/ui_hongbaoBg.png', size: [440, 600] }),
  closeBtn: button(408, 568, { frame: 'btnNew/ui_closeBtn.png' }),
  headIconBg: sprite(220, 530, { outPic: 'club/clubHongbaoImg1.png' }),
  headIcon: sprite(220, 530, { scale: 0.8 }),
  nameLabel: label(220, 464, { fontSize: 22, color: 0xf3ebdf, shadow: true, maxWidth: 380 }),
  numLabel: label(228, 430, { anchor: [1, 0.5], fontSize: 30, color: 0xf6dfa4, shadow: true, visible: false }),
  moneyIcon: sprite(236, 430, { anchor: [0, 0.5], frame: 'iconNew/ui_moneyIcon1.png', visible: false }),
  tipLabel: label(220, 430, { color: 0xf6dfa4, shadow: true, text: '手慢了，红包已派完', visible: false }),
  detailLabel: label(220, 398, { fontSize: 18, color: 0xf3ebdf, shadow: true }),
  scrollView__1: tileContainer(33, 24, { size: [374, 352], spacing: 3 }),
})

export const clubHongbaoRankItem = layout('clubHongbaoRankItem.ExportJson', [374, 88], {
  bgImg: image(187, 44, { outPic: 'club/clubHongbaoImg2.png', size: [374, 88] }),
  headIcon: sprite(50, 44, { scale: 0.8 }),
  nameLabel: label(106, 44, { anchor: [0, 0.5], maxWidth: 130 }),
  numLabel: label(306, 44, { anchor: [1, 0.5], fontSize: 24 }),
  moneyIcon: sprite(314, 44, { anchor: [0, 0.5], frame: 'iconNew/ui_moneyIcon1.png' }),
  winnerIcon: label(350, 17, { anchor: [1, 0.5], fontSize: 18, color: 0xa03800, text: '手气最佳', visible: false }),
})
