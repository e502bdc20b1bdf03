import { image, label, layout } from '../../../../ui/layout/layout'

const text = { anchor: [0, 0.5] as [number, number], fontSize: 18, color: 0xf3ebdf, shadow: true as const }

export const warClubLeaguePreFollowPanel = layout('warClubLeaguePreFollowPanel.ExportJson', [300, 88], {
  bg0: image(150, 44, { frame: 'plate/float.png', size: [300, 88] }),
  txtIndex: label(22, 62, { ...text, color: 0xe2b254 }),
  txt2: label(212, 62, { ...text, anchor: [1, 0.5], color: 0xeacfb6, text: '下轮匹配' }),
  txtTime: label(278, 62, { ...text, anchor: [1, 0.5], fontSize: 20 }),
  txtNum: label(22, 26, text),
  score: label(212, 26, { ...text, anchor: [1, 0.5], color: 0xeacfb6, text: '本帮积分' }),
  txtScore: label(278, 26, { ...text, anchor: [1, 0.5] }),
})
