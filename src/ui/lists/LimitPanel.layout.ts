import { image, label, mainButton, popup, tileContainer } from '../layout/layout'

export const limitPanel = popup('limitPanel.ExportJson', [540, 520], '', {
  leftTitleDesc: label(148, 440, { fontSize: 22 }),
  rightTitleDesc: label(392, 440, { fontSize: 22 }),
  leftBoard: image(148, 267, { frame: 'boardNew/ui_board10.png', size: [229, 312] }),
  rightBoard: image(392, 267, { frame: 'boardNew/ui_board10.png', size: [229, 312] }),
  lowScrollView__1: tileContainer(41.5, 115, { size: [213, 304] }),
  highScrollView__1: tileContainer(285.5, 115, { size: [213, 304] }),
  okBtn: mainButton(270, 58, { text: '确定' }),
})
