import { emptyNote, node, popup } from '../../ui/layout/layout'

export const bossKillRecordPanel = popup('bossKillRecordPanel.ExportJson', [514, 346], '击杀记录', {
  records: node(35, 257, {}),
  ...emptyNote(257, 160, '暂时无人击杀'),
})
