import { label, node, popup } from '../layout/layout'

export const activityCommonInfoTip = popup('activityCommonInfoTip.ExportJson', [560, 400], '', {
  timeDesLabel: label(42, 320, { anchor: [0, 0.5], fontSize: 20, text: '时间：', color: 0x795547 }),
  timeLabel: label(148, 320, { anchor: [0, 0.5], fontSize: 20 }),
  activeTypeDesLabel: label(42, 284, { anchor: [0, 0.5], fontSize: 20, text: '类型：', color: 0x795547 }),
  activeTypeLabel: label(148, 284, { anchor: [0, 0.5], fontSize: 20 }),
  levelDesLabel: label(42, 248, { anchor: [0, 0.5], fontSize: 20, text: '等级：', color: 0x795547 }),
  levelLabel: label(148, 248, { anchor: [0, 0.5], fontSize: 20 }),
  activeDescDesLabel: label(42, 212, { anchor: [0, 0.5], fontSize: 20, text: '说明：', color: 0x795547 }),
  activeDescLabel: label(148, 225, { anchor: [0, 1], box: [370, 0], align: 'left', fontSize: 20 }),

  awardDesLabel: label(42, 79, { anchor: [0, 0.5], fontSize: 20, text: '奖励：', color: 0x795547 }),
  cell1: node(148, 36, {}),
  cell2: node(242, 36, {}),
  cell3: node(336, 36, {}),
  cell4: node(430, 36, {}),
})
