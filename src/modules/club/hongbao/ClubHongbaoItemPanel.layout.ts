import { button, image, label, layout, sprite } from '../../../ui/layout/layout'

/** The seal on the flap opens the packet. */
export const clubHongbaoItemPanel = layout('clubHongbaoItemPanel.ExportJson', [420, 540], {
  bgImg: image(210, 270, { outPic: 'club/ui_hbBigImg.png', size: [420, 540] }),
  closeBtn: button(388, 508, { frame: 'btnNew/ui_closeBtn.png' }),
  headIcon: sprite(210, 452, {}),
  nameLabel: label(210, 378, { fontSize: 26, color: 0xf3ebdf, shadow: true, maxWidth: 340 }),
  tipLabel1: label(210, 336, { color: 0xf6dfa4, shadow: true }),
  brightImg: sprite(210, 184, { outPic: 'club/ui_brightImg.png' }),
  openBtn: button(210, 184, { outPic: 'club/clubHongbaoImg3.png', size: [146, 146], text: '开', fontSize: 60 }),
  tipLabel2: label(210, 50, { fontSize: 20, color: 0xf6dfa4, shadow: true, text: '先到先得，抢完为止' }),
})
