import { image, label, layout, sprite } from '../../../../ui/layout/layout'

export const warClubLeagueRankItem = layout('warClubLeagueRankItem.ExportJson', [397, 50], {
  selectImg: image(198.5, 25, { frame: 'plate/chosen.png', size: [397, 46] }),
  iconRank: sprite(40, 25, { scale: 0.66 }),
  txtRank: label(40, 25, { fontSize: 20 }),
  txtName: label(192, 25, { fontSize: 20 }),
  txtScore: label(342, 25, { fontSize: 20 }),
})
