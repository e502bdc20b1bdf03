import { image, label, layout, node, sideButton } from '../../ui/layout/layout'

/** Visible rows move up to fill the gaps. */
export const settingServicePanel = layout('settingServicePanel.ExportJson', [892, 550], {
  row1: node(242, 452, {}),
  plate1: image(310, 0, { in: 'row1', frame: 'plate/row.png', size: [620, 72] }),
  text3: label(24, 0, { in: 'row1', anchor: [0, 0.5], text: '客服电话', fontSize: 22 }),
  text3_0: label(132, 0, { in: 'row1', anchor: [0, 0.5], fontSize: 20 }),
  btn1: sideButton(526, 0, { in: 'row1', text: '复制' }),
  row2: node(242, 374, {}),
  plate2: image(310, 0, { in: 'row2', frame: 'plate/row.png', size: [620, 72] }),
  text4: label(24, 0, { in: 'row2', anchor: [0, 0.5], text: '微信', fontSize: 22 }),
  text4_0: label(132, 0, { in: 'row2', anchor: [0, 0.5], fontSize: 20 }),
  btn2: sideButton(526, 0, { in: 'row2', text: '复制' }),
  row3: node(242, 296, {}),
  plate3: image(310, 0, { in: 'row3', frame: 'plate/row.png', size: [620, 72] }),
  text5: label(24, 0, { in: 'row3', anchor: [0, 0.5], text: 'QQ', fontSize: 22 }),
  text5_0: label(132, 0, { in: 'row3', anchor: [0, 0.5], fontSize: 20 }),
  btn3: sideButton(526, 0, { in: 'row3', text: '复制' }),
})
