import { label, mainButton, node, popup, secondButton } from '../../ui/layout/layout'

export const flyShoesTipsPanel = popup('flyShoesTipsPanel.ExportJson', [514, 346], '小飞鞋不足', {
  cellBg: node(257, 226, {}),
  textLabel: label(257, 140, { fontSize: 20, text: '穿上小飞鞋，千里一步；贵为VIP，无需费鞋' }),
  vipBtn: secondButton(148, 58, { text: '成为VIP' }),
  shopBtn: mainButton(366, 58, { text: '去商城' }),
})
