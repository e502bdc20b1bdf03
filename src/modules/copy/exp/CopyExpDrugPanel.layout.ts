import { button, image, label, layout, mainButton, node, popup, tileContainer } from '../../../ui/layout/layout'

/** A list of experience potions, or a button to the shop if there are none. */
export const copyExpDrugPanel = popup('copyExpDrugPanel.ExportJson', [523, 420], '经验药水', {
  itemContiner__1: tileContainer(38, 55, { size: [446, 309] }),
  txt0: label(261, 34, { fontSize: 18, color: 0x795547, text: '同时只有一种药水有效' }),
  txtHasNo: label(261, 214, { color: 0x795547, text: '背包里没有经验药水' }),
  btn0: mainButton(261, 58, { text: '去商城' }),
})

export const copyExpDrugItem = layout('copyExpDrugItem.ExportJson', [446, 103], {
  bg: image(223, 51.5, { frame: 'plate/row.png', size: [446, 97] }),
  cell: node(8, 8.5, {}),
  percTitle: label(110, 67, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '经验加成' }),
  txtPerc: label(110, 34, { anchor: [0, 0.5], fontSize: 24 }),
  txt1: label(194, 34, { anchor: [0, 0.5], fontSize: 18, color: 0x1f8a2b, text: '正在生效' }),
  btnUse: button(374, 51.5, { frame: 'btnNew/ui_btn2_1.png', size: [120, 54], text: '使用' }),
})
