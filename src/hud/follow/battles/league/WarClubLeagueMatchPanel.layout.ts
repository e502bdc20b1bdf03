import { label, layout, node, sprite } from '../../../../ui/layout/layout'

export const warClubLeagueMatchPanel = layout('warClubLeagueMatchPanel.ExportJson', [1100, 420], {
  bg0: sprite(550, 210, { outPic: 'warClubLeagueMatchBack0.png' }),
  titleLabel: label(550, 376, { text: '帮派联赛', fontSize: 26, color: 0xf3ebdf, shadow: true }),
  txtIndex: label(550, 338, { fontSize: 22, color: 0xf6dfa4, shadow: true }),
  bg1: sprite(550, 186, { outPic: 'warClubLeagueMatchBack1.png' }),
  txtName0: label(215, 296, { fontSize: 26, color: 0xf6dfa4, shadow: true }),
  txtName1: label(885, 296, { fontSize: 26, color: 0xf6dfa4, shadow: true }),
  layer0: node(20, 66, {}),
  layer1: node(690, 66, {}),
})
