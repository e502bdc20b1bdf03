import { checkBox, label, mainButton, popup, secondButton } from '../../../ui/layout/layout'

export const copyGuWuPanel = popup('copyGuWuPanel.ExportJson', [514, 346], '鼓舞', {
  note: label(257, 256, { fontSize: 20, color: 0x795547, text: '每次鼓舞，伤害增加10%，最多增加100%' }),
  cbBoxCoin: checkBox(130, 200, {}),
  cbBoxYB: checkBox(130, 148, {}),
  btnCanc: secondButton(148, 58, { text: '取消' }),
  btnDo: mainButton(366, 58, { text: '鼓舞' }),
})
