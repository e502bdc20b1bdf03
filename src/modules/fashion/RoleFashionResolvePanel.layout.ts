import { image, label, mainButton, popup, tileContainer } from '../../ui/layout/layout'

export const roleFashionResolvePanel = popup('roleFashionResolvePanel.ExportJson', [523, 402], '分解', {
  well: image(261.5, 216, { frame: 'plate/well.png', size: [478, 196] }),
  ScrollView__1: tileContainer(30.5, 126, { size: [462, 188] }),
  hint: label(261.5, 334, { text: '已满五星的外观，多余的材料可以分解', fontSize: 18, color: 0x795547 }),
  label0: label(42, 64, { anchor: [0, 0.5], text: '获得经验：', fontSize: 20, color: 0x795547 }),
  label2: label(142, 64, { anchor: [0, 0.5], fontSize: 24 }),
  btn0: mainButton(395, 64, { text: '分解' }),
})
