import { label, layout, sprite } from '../../../../ui/layout/layout'

export const warClubLeagueResultItem = layout('warClubLeagueResultItem.ExportJson', [388, 92], {
  head: sprite(58, 50, { scale: 0.8 }),
  round: sprite(58, 13, { frame: 'sceneIconNew/ui_selfLevelBg2.png' }),
  txtlv: label(62, 13, { fontSize: 18, color: 0xf3ebdf }),
  txtPName: label(114, 62, { anchor: [0, 0.5], fontSize: 22 }),
  dao: sprite(130, 26, { frame: 'iconNew/ui_swordIcon3.png' }),
  txtKill: label(154, 26, { anchor: [0, 0.5], fontSize: 20 }),
  ku: sprite(236, 26, { frame: 'iconNew/ui_menuIcon8.png', scale: 0.6 }),
  txtKilled: label(260, 26, { anchor: [0, 0.5], fontSize: 20 }),
})
