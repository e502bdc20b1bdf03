import { label, mainButton, popup } from '../../ui/layout/layout'

const title = (y: number, text: string) => label(287, y, { fontSize: 20, color: 0x795547, text })

export const levelModifyPanel = popup('levelModifyPanel.ExportJson', [574, 400], '等级限制', {
  minTitle: title(300, '最低等级'),
  maxTitle: title(185, '最高等级'),
  okBtn: mainButton(287, 58, { text: '确定' }),
})
