import { button, label, layout, mainButton, node, sprite } from '../ui/layout/layout'

const NUMBER_COLOR = 0xe62e2e

export const loginQueuingPanel = layout('loginQueuingPanel.ExportJson', [514, 346], {
  bg: sprite(257, 173, { outPic: 'smallPanelBg.png' }),
  titleName: label(257, 321, { text: '登录排队', fontSize: 24 }),
  closeBtn: button(486, 318, { frame: 'btnNew/ui_closeBtn.png' }),
  details: node(0, 0, { size: [514, 346] }),
  content1: label(257, 248, { in: 'details', text: '当前服务器用户过多，正在排队等候进入', fontSize: 22 }),
  content2: label(257, 204, { in: 'details', text: '共', fontSize: 20 }),
  queuingNumLabel: label(257, 204, { in: 'details', fontSize: 22, color: NUMBER_COLOR }),
  content3: label(257, 204, { in: 'details', text: '位玩家等候中，您排在', fontSize: 20 }),
  numLabel: label(257, 204, { in: 'details', fontSize: 22, color: NUMBER_COLOR }),
  content4: label(257, 204, { in: 'details', text: '位', fontSize: 20 }),
  content5: label(257, 160, { in: 'details', text: '预计排队时间', fontSize: 20 }),
  queuingTimeLabel: label(257, 160, { in: 'details', fontSize: 22, color: NUMBER_COLOR }),
  content6: label(257, 160, { in: 'details', text: '秒... ...', fontSize: 20 }),
  full: node(0, 0, { size: [514, 346] }),
  overContent1: label(257, 230, { in: 'full', text: '本服务器已经爆满.........', fontSize: 22 }),
  overContent2: label(257, 180, { in: 'full', text: '请稍后再试，或重新选择其他服务器进行登录', fontSize: 20 }),
  OKBtn__1: mainButton(257, 58, { text: '我要优先' }),
})
