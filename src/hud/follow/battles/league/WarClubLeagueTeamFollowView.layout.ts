import { button } from '../../../../ui/layout/layout'
import { followLayout } from '../../followNodes'

export const warClubLeagueTeamFollowPanel = followLayout('warClubLeagueTeamFollowPanel.ExportJson', 110, '帮派联赛', {
  btnDo: button(114.5, 40, { frame: 'btnNew/ui_btn2_2.png', size: [140, 46], text: '组队' }),
})
