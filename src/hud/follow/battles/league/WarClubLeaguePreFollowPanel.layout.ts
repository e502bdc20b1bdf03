import { image, label, layout } from '../../../../ui/layout/layout'
import { caption, rightValue, value } from '../../followNodes'

export const warClubLeaguePreFollowPanel = layout('warClubLeaguePreFollowPanel.ExportJson', [300, 88], {
  bg0: image(150, 44, { frame: 'plate/float.png', size: [300, 88] }),
  txtIndex: label(22, 62, { ...value, color: 0xe2b254 }),
  txt2: label(212, 62, { ...caption, anchor: [1, 0.5], text: '下轮匹配' }),
  txtTime: label(278, 62, { ...rightValue, fontSize: 20 }),
  txtNum: label(22, 26, value),
  score: label(212, 26, { ...caption, anchor: [1, 0.5], text: '本帮积分' }),
  txtScore: label(278, 26, rightValue),
})
