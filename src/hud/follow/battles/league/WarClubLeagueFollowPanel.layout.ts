import { image, label, layout, node, sprite } from '../../../../ui/layout/layout'
import { rightValue, value } from '../../followNodes'

const score = { ...rightValue, fontSize: 20 }
const gone = { ...score, fontSize: 18, color: 0xababab, text: '远离' }
const name = { ...value, maxWidth: 140 }
const red = { ...value, color: 0xff8070 }
const blue = { ...value, color: 0x73a5f3 }

export const warClubLeagueFollowPanel = layout('warClubLeagueFollowPanel.ExportJson', [229, 290], {
  bg: image(114.5, 145, { frame: 'plate/float.png', size: [229, 290] }),
  owner: label(116, 268, { ...score, color: 0xe2b254, text: '据点' }),
  txtOcu: label(124, 268, { ...value, fontSize: 20 }),
  own: label(22, 234, { ...red, text: '红方' }),
  txt0Score: label(207, 234, score),
  txt0Name0: label(22, 206, name),
  txtTao0: label(207, 206, gone),
  txt0Name1: label(22, 180, name),
  txtTao1: label(207, 180, gone),
  txt0Name2: label(22, 154, name),
  txtTao2: label(207, 154, gone),
  line: image(114.5, 134, { frame: 'boardNew/ui_board53.png', size: [195, 4] }),
  others: label(22, 112, { ...blue, text: '蓝方' }),
  txt1Score: label(207, 112, score),
  txt1Name0: label(22, 84, name),
  txtPao0: label(207, 84, gone),
  txt1Name1: label(22, 58, name),
  txtPao1: label(207, 58, gone),
  txt1Name2: label(22, 32, name),
  txtPao2: label(207, 32, gone),

  /** Over the map, below the remaining time. The side with more fighters at the stronghold pulls the mark. */
  scoreLayer: node(0, 0, {}),
  bg0: sprite(0, -90, { in: 'scoreLayer', outPic: 'warClubLeagueScoreBack.png' }),
  leftFlag: sprite(-186, -72, { in: 'scoreLayer', frame: 'iconNew/ui_flagIcon2.png', scale: 0.7 }),
  txtLeft: label(-160, -72, { ...red, in: 'scoreLayer', fontSize: 24 }),
  rightFlag: sprite(186, -72, { in: 'scoreLayer', frame: 'iconNew/ui_flagIcon1.png', scale: 0.7 }),
  txtRight: label(160, -72, { ...blue, in: 'scoreLayer', anchor: [1, 0.5], fontSize: 24 }),
  track: image(0, -108, { in: 'scoreLayer', frame: 'barNew/ui_bar4.png', size: [400, 14] }),
  roundLayer: sprite(-9, -108, { in: 'scoreLayer', frame: 'iconNew/ui_moveIcon0.png', scale: 0.7 }),
})
