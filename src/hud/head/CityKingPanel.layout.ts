import { image, label, layout, mainButton, node, secondButton, sprite, title } from '../../ui/layout/layout'

export const cityKingPanel = layout('cityKingPanel.ExportJson', [470, 700], {
  ImageView_1167066: image(235, 350, { frame: 'boardNew/ui_board1.png', size: [470, 700] }),
  titleLabel2_Copy0: title(235, 675, '城主'),
  bg: sprite(235, 376, { outPic: 'role_fasionBg.png' }),
  figurePos: node(235, 498, { depth: 12 }),
  nameBand: image(235, 618, { frame: 'barNew/ui_bar26.png', size: [400, 40] }),
  nameLabel: label(235, 618, { color: 0xf3ebdf, shadow: true }),
  vipLabel: label(42, 560, { anchor: [0, 0.5], fontSize: 20, color: 0xf6dfa4 }),
  xianweiLabel: label(428, 560, { anchor: [1, 0.5], fontSize: 20, color: 0xf6dfa4 }),
  fightCaption: label(227, 134, { anchor: [1, 0.5], text: '战力', fontSize: 20, color: 0xf6dfa4 }),
  fightLabel: label(243, 134, { anchor: [0, 0.5], color: 0xf3ebdf }),
  mobaiBtn: secondButton(126, 58, { text: '膜拜' }),
  chakanBtn: mainButton(344, 58, { text: '查看' }),
})
