import { image, label, mainButton, node, popup, secondButton } from '../../../ui/layout/layout'

const plate = (x: number) => image(x, 146, { frame: 'plate/price.png', size: [212.5, 46] })
const caption = (x: number, text: string) => label(x, 146, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text })

export const manArenaBuyPanel = popup('manArenaBuyPanel.ExportJson', [523, 402], '购买次数', {
  desPos: node(45, 292, {}),
  numPos: node(150, 211, {}),
  canBg: plate(151),
  canTitle: caption(59, '今日可购'),
  txt_can: label(243, 146, { anchor: [1, 0.5], fontSize: 22 }),
  ybBg: plate(372),
  ybTitle: caption(280, '花费'),
  txt_yb: label(464, 146, { anchor: [1, 0.5], fontSize: 22 }),
  btnCancel: secondButton(152.5, 58, { text: '取消' }),
  btnDo: mainButton(370.5, 58, { text: '购买' }),
})
