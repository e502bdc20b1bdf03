import { image, label, layout, listView, sprite } from '../layout/layout'

export const comboBox = layout('comboBox.ExportJson', [126, 42], {
  bgBtn: image(63, 21, { frame: 'boardNew/ui_board10.png', size: [126, 42] }),
  itemLabel: label(52, 21, { fontSize: 20, maxWidth: 88 }),
  iconImg: sprite(108, 21, { frame: 'flagNew/ui_arrowIcon2.png', rotation: 90, scale: 0.8 }),
  tipsBg: image(63, -2, { anchor: [0.5, 1], frame: 'boardNew/ui_board10.png', size: [126, 42], visible: false }),
  listView__1: listView(3, -5, { anchor: [0, 1], size: [120, 42], visible: false }),
})
