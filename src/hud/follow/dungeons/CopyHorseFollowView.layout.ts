import { label } from '../../../ui/layout/layout'
import { caption, followLayout, value } from '../followNodes'

export const copyHorseFollowView = followLayout('copyHorseFollowView.ExportJson', 164, '野马坡', {
  num: label(22, 102, { ...caption, text: '剩余物资' }),
  txtNum: label(112, 102, value),
  jin: label(22, 64, { ...caption, text: '当前进度' }),
  txtJin: label(112, 64, value),
  txtName: label(22, 26, caption),
  txtMonster: label(112, 26, value),
})
