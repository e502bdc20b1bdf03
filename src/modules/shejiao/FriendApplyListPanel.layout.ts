import { emptySign, mainButton, popup, secondButton, tileContainer } from '../../ui/layout/layout'

export const friendApplyListPanel = popup('friendApplyListPanel.ExportJson', [880, 550], '好友申请', {
  scrollView__1: tileContainer(36.5, 98, { size: [807, 390] }),
  ...emptySign(440, 270, 'noOne.png', '暂无申请'),
  removeAllBtn: secondButton(331, 58, { text: '清空列表' }),
  addAllBtn: mainButton(549, 58, { text: '全部同意' }),
})
