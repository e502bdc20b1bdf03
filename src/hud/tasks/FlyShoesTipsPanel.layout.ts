import { button, image, label, layout, mainButton, node } from '../../ui/layout/layout'

export const flyShoesTipsPanel = layout('flyShoesTipsPanel.ExportJson', [514, 346], {
  bg: image(257, 173, { outPic: 'smallPanelBg.png', size: [514, 346] }),
  titleLabel: label(257, 321, { fontSize: 24, color: 0x64312c, text: '小飞鞋不足' }),
  closeBtn: button(486, 318, { frame: 'btnNew/ui_closeBtn.png' }),
  cellBg: node(257, 226, {}),
  textLabel: label(257, 140, { fontSize: 20, text: '穿上小飞鞋，千里一步；贵为VIP，无需费鞋' }),
  vipBtn: button(148, 58, { frame: 'btnNew/ui_btn2_2.png', size: [172, 54], text: '成为VIP', fontSize: 24 }),
  shopBtn: mainButton(366, 58, { text: '去商城' }),
})
