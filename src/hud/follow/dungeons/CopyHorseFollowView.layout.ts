import { image, label, layout } from '../../../ui/layout/layout'

const caption = { anchor: [0, 0.5] as [number, number], fontSize: 18, color: 0xeacfb6, shadow: true as const }
const value = { ...caption, color: 0xf3ebdf }

export const copyHorseFollowView = layout('copyHorseFollowView.ExportJson', [229, 164], {
  bg: image(114.5, 82, { frame: 'plate/float.png', size: [229, 164] }),
  title: label(114.5, 142, { fontSize: 20, color: 0xe2b254, shadow: true, text: '守护粮草' }),
  num: label(22, 102, { ...caption, text: '剩余粮草' }),
  txtNum: label(112, 102, value),
  jin: label(22, 64, { ...caption, text: '当前进度' }),
  txtJin: label(112, 64, value),
  txtName: label(22, 26, caption),
  txtMonster: label(112, 26, value),
})
