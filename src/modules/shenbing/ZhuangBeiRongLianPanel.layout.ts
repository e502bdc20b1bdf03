import { checkBox, emptySign, label, mainButton, popup, sideButton, tileContainer } from '../../ui/layout/layout'

export const shenBingSmeltingPanel = popup('shenBingSmeltingPanel.ExportJson', [880, 550], '装备熔炼', {
  cellPanel__1: tileContainer(51, 106, { size: [779, 384] }),
  ...emptySign(440, 300, 'noGoods.png', '暂无可熔炼的装备'),
  zhenqiTitle: label(51, 58, { anchor: [0, 0.5], text: '真气', fontSize: 20, color: 0x795547 }),
  zhenqi1_originalValue_txt: label(103, 58, { anchor: [0, 0.5], fontSize: 24 }),
  zhenqi1_increaseValue_txt: label(0, 58, { anchor: [0, 0.5], fontSize: 18, color: 0x795547 }),
  CheckBox: checkBox(370, 58, { text: '一星装备', fontSize: 20 }),
  btnSai: sideButton(576, 58, { text: '筛选' }),
  smeltingGo: mainButton(744, 58, { text: '熔炼' }),
})
