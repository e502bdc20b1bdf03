import { emptySign, image, label, layout, sideButton, tileContainer } from '../../../ui/layout/layout'

export const longWenInsertLstView = layout('longWenInsertLstView.ExportJson', [374, 534], {
  title: label(0, 514, { anchor: [0, 0.5], text: '龙纹背包', color: 0x64312c }),
  txtRest: label(372, 514, { anchor: [1, 0.5], fontSize: 20, color: 0x795547 }),
  itemLayer__1: tileContainer(0, 60, { size: [372, 434] }),
  ...emptySign(186, 277, 'noGoods.png', '暂无龙纹'),
  btnReturn: sideButton(304, 17, { text: '返回' }),
})

export const longWenInsertItemView = layout('longWenInsertItemView.ExportJson', [372, 121], {
  bg: image(186, 64, { frame: 'plate/row.png', size: [372, 114] }),
  nameLabel: label(116, 91, { anchor: [0, 0.5], maxWidth: 180 }),
  useFlag: label(356, 91, { anchor: [1, 0.5], text: '已镶嵌', fontSize: 18, color: 0x795547, visible: false }),
})
