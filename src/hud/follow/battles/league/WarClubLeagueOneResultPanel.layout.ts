import { button, image, label, layout, node, sprite } from '../../../../ui/layout/layout'

const caption = (x: number, text: string) =>
  label(x, 60, { in: 'gains', anchor: [0, 0.5], text, fontSize: 20, color: 0x795547 })
const amount = (x: number) => label(x, 60, { in: 'gains', anchor: [0, 0.5], fontSize: 24 })

export const warClubLeagueOneResultPanel = layout('warClubLeagueOneResultPanel.ExportJson', [880, 590], {
  bg0: sprite(440, 275, { outPic: 'ui_panelBg1.png' }),
  headBack: sprite(440, 530, { outPic: 'jiesuan_back.png' }),
  resultPos: sprite(440, 532, {}),
  closeBtn: button(852, 522, { frame: 'btnNew/ui_closeBtn.png' }),

  layer0: node(42, 112, {}),
  ownBg: image(194, 170, { in: 'layer0', frame: 'plate/sheet.png', size: [390, 340] }),
  ownClubName: label(194, 308, { in: 'layer0', fontSize: 24 }),
  layer1: node(448, 112, {}),
  otherBg: image(194, 170, { in: 'layer1', frame: 'plate/sheet.png', size: [390, 340] }),
  otherClubName: label(194, 308, { in: 'layer1', fontSize: 24 }),
  layerNoEm: node(448, 112, {}),
  pp0: sprite(194, 196, { in: 'layerNoEm', scale: 0.4 }),
  noOneLabel: label(194, 106, { in: 'layerNoEm', text: '本轮没有对手', color: 0x795547 }),

  gains: node(0, 0, {}),
  gainBg: image(440, 60, { in: 'gains', frame: 'plate/foot.png', size: [796, 56] }),
  gainLabel: caption(100, '帮贡'),
  txtBG: amount(152),
  scoreLabel: caption(376, '积分'),
  txtScore: amount(428),
  expLabel: caption(636, '经验'),
  txtExp: amount(688),
})
