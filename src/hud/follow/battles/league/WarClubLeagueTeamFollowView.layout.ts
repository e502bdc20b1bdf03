import { button, image, label, layout } from '../../../../ui/layout/layout'

export const warClubLeagueTeamFollowPanel = layout('warClubLeagueTeamFollowPanel.ExportJson', [229, 110], {
  bg: image(114.5, 55, { frame: 'plate/float.png', size: [229, 110] }),
  title: label(114.5, 88, { fontSize: 20, color: 0xe2b254, shadow: true, text: '帮派联赛' }),
  btnDo: button(114.5, 40, { frame: 'btnNew/ui_btn2_2.png', size: [140, 46], text: '组 队' }),
})
