import { label } from '../../../ui/layout/layout'
import { caption, followLayout, rightValue } from '../followNodes'

export const copyExpFollowView = followLayout('copyExpFollowView.ExportJson', 240, '经验副本', {
  progress: label(22, 178, { ...caption, text: '当前波数' }),
  txtProgress: label(207, 178, rightValue),
  monster: label(22, 140, { ...caption, text: '击杀怪物' }),
  txtMonster: label(207, 140, rightValue),
  exp: label(22, 102, { ...caption, text: '获得经验' }),
  txtExp: label(207, 102, rightValue),
  hurt: label(22, 64, { ...caption, text: '伤害加成' }),
  txtHurt: label(207, 64, rightValue),
  jia: label(22, 26, { ...caption, text: '经验加成' }),
  txtJia: label(207, 26, rightValue),
})
