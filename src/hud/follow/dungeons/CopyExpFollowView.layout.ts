import { image, label, layout } from '../../../ui/layout/layout'

const caption = { anchor: [0, 0.5] as [number, number], fontSize: 18, color: 0xeacfb6, shadow: true as const }
const value = { anchor: [1, 0.5] as [number, number], fontSize: 18, color: 0xf3ebdf, shadow: true as const }

export const copyExpFollowView = layout('copyExpFollowView.ExportJson', [229, 240], {
  bg: image(114.5, 120, { frame: 'plate/float.png', size: [229, 240] }),
  title: label(114.5, 218, { fontSize: 20, color: 0xe2b254, shadow: true, text: '经验副本' }),
  progress: label(22, 178, { ...caption, text: '当前波数' }),
  txtProgress: label(207, 178, value),
  monster: label(22, 140, { ...caption, text: '击杀怪物' }),
  txtMonster: label(207, 140, value),
  exp: label(22, 102, { ...caption, text: '获得经验' }),
  txtExp: label(207, 102, value),
  hurt: label(22, 64, { ...caption, text: '伤害加成' }),
  txtHurt: label(207, 64, value),
  jia: label(22, 26, { ...caption, text: '经验加成' }),
  txtJia: label(207, 26, value),
})
