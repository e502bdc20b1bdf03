import { emptySign, label, popup, tileContainer } from '../../../ui/layout/layout'

export const clubDonateEquipPanel = popup('clubDonateEquipPanel.ExportJson', [880, 550], '捐献装备', {
  scrollView__1: tileContainer(50.5, 92, { size: [779, 399] }),
  ...emptySign(440, 300, 'noGoods.png', '暂无可捐献的装备'),
  note: label(440, 58, { fontSize: 18, color: 0x795547, text: '四阶、紫色、一星以上，且未绑定、未强化的装备可以捐献' }),
})
