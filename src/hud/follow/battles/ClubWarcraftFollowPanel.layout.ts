import { image, label, layout, sprite } from '../../../ui/layout/layout'

const text = { anchor: [0, 0.5] as [number, number], fontSize: 18, color: 0xf3ebdf, shadow: true as const }
const caption = { ...text, color: 0xeacfb6 }

export const clubWarcraftFollowPanel = layout('clubWarcraftFollowPanel.ExportJson', [229, 246], {
  bg: image(114.5, 123, { frame: 'plate/float.png', size: [229, 246] }),
  title: label(114.5, 224, { fontSize: 20, color: 0xe2b254, shadow: true, text: '帮派争霸' }),
  ourFlag: sprite(24, 186, { scale: 0.7 }),
  ourClubScoreTitle: label(42, 186, caption),
  ourClubScore: label(92, 186, text),
  ourUserNum: label(42, 156, text),
  ourScore: label(134, 156, text),
  tipsIcon: image(114.5, 131, { frame: 'boardNew/ui_board53.png', size: [195, 4] }),
  enemyFlag: sprite(24, 102, { scale: 0.7 }),
  enemyClubScoreTitle: label(42, 102, caption),
  enemyClubScore: label(92, 102, text),
  enemyUserNum: label(42, 72, text),
  enemyScore: label(134, 72, text),
  hint: label(114.5, 30, { fontSize: 18, color: 0xeacfb6, shadow: true, text: '占领旗台，积分更快' }),
})
