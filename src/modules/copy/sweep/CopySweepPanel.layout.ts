import { label, mainButton, node, popup } from '../../../ui/layout/layout'

export const copySweepPanel = popup('copySweepPanel.ExportJson', [514, 346], '扫荡', {
  note: label(257, 264, { text: '消耗扫荡符，立即获得通关奖励' }),
  cell: node(214, 130, {}),
  joinBtn: mainButton(257, 58, { text: '扫荡' }),
})
