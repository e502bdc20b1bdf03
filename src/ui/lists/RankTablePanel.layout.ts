import { button, image, label, layout, node, sprite, tileContainer } from '../layout/layout'

export const rankTablePanel = layout('rankTablePanel.ExportJson', [880, 550], {
  borad: sprite(440, 275, { outPic: 'ui_panelBg1.png' }),
  titleLabel: label(440, 525, { fontSize: 24 }),
  closeBtn: button(852, 522, { frame: 'btnNew/ui_closeBtn.png' }),
  headBg: image(440, 468, { frame: 'plate/foot.png', size: [796, 40] }),
  heads: node(40, 468, {}),
  scrollView__1: tileContainer(40, 71, { size: [825, 377] }),
  ownLine: image(440, 66, { frame: 'boardNew/ui_board53.png', size: [796, 4] }),
})
