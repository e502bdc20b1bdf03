import { button, image, label, layout, node, sprite } from '../../ui/layout/layout'

const look = { frame: 'btnNew/ui_btn2_1.png', size: [160, 57] as [number, number], fontSize: 24 }

/** Positions count from the middle of the screen. */
export const relivePanel = layout('relivePanel.ExportJson', [0, 0], {
  back: image(0, 0, { outPic: 'jiesuanBack.png', size: [800, 460] }),
  moonlight: sprite(-268, 0, { outPic: 'jieSuan/moonlit.png' }),
  failed: sprite(126, 178, { outPic: 'jieSuan/failed.png', scale: 0.8 }),
  titleLabel: label(126, 130, { fontSize: 24, color: 0xeacfb6, text: '复活选择' }),
  free: node(8, -118, {}),
  freeBtn: button(0, 0, { in: 'free', ...look, text: '免费复活' }),
  paid: node(244, -118, {}),
  paidBtn: button(0, 0, { in: 'paid', ...look, text: '原地复活' }),
  priceLabel: label(-72, -46, { in: 'paid', fontSize: 20, color: 0xeacfb6 }),
  moneyIcon: sprite(-41, -46, { in: 'paid', frame: 'iconNew/ui_moneyIconSmall0.png' }),
  noteLabel: label(35, -46, { in: 'paid', fontSize: 20, color: 0xeacfb6, text: '（优先绑元）' }),
})
