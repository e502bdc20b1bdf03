import { label, node, popup } from '../../ui/layout/layout'

export const bossKillRecordPanel = popup('bossKillRecordPanel.ExportJson', [514, 346], '击杀记录', {
  records: node(35, 257, {}),
  emptyLabel: label(257, 160, { color: 0x795547, text: '暂时无人击杀' }),
})
