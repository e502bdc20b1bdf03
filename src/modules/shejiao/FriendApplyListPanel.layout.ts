import { label, mainButton, popup, secondButton, tileContainer } from '../../ui/layout/layout'

export const friendApplyListPanel = popup('friendApplyListPanel.ExportJson', [880, 550], '好友申请', {
  scrollView__1: tileContainer(36.5, 98, { size: [807, 390] }),
  tipLabel: label(440, 290, { text: '暂无申请', color: 0x795547 }),
  removeAllBtn: secondButton(331, 58, { text: '清空列表' }),
  addAllBtn: mainButton(549, 58, { text: '全部同意' }),
})
