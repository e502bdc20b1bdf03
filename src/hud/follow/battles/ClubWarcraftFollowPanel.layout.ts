import { image, label, sprite } from '../../../ui/layout/layout'
import { caption, followLayout, value } from '../followNodes'

export const clubWarcraftFollowPanel = followLayout('clubWarcraftFollowPanel.ExportJson', 246, '帮派争霸', {
  ourFlag: sprite(24, 186, { scale: 0.7 }),
  ourClubScoreTitle: label(42, 186, { ...caption, text: '本方：' }),
  ourClubScore: label(92, 186, value),
  ourUserNum: label(42, 156, value),
  ourScore: label(134, 156, value),
  tipsIcon: image(114.5, 131, { frame: 'boardNew/ui_board53.png', size: [195, 4] }),
  enemyFlag: sprite(24, 102, { scale: 0.7 }),
  enemyClubScoreTitle: label(42, 102, { ...caption, text: '敌方：' }),
  enemyClubScore: label(92, 102, value),
  enemyUserNum: label(42, 72, value),
  enemyScore: label(134, 72, value),
  hint: label(114.5, 30, { fontSize: 18, color: 0xeacfb6, shadow: true, text: '占领旗台，积分更快' }),
})
