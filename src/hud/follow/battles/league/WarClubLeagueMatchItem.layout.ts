import { label, layout, sprite } from '../../../../ui/layout/layout'

export const warClubLeagueMatchItem = layout('warClubLeagueMatchItem.ExportJson', [130, 180], {
  head0: sprite(65, 130, {}),
  round0: sprite(65, 80, { frame: 'sceneIconNew/ui_selfLevelBg2.png' }),
  txtlv: label(69, 80, { fontSize: 18, color: 0xf3ebdf }),
  txtPName0: label(65, 44, { fontSize: 20, color: 0xf3ebdf, shadow: true }),
})
