import { button, layout, node, sprite } from '../layout/layout'

/** On the dark screen, from top to bottom: what was in the box, and the box. */
export const itemBoxUsePanel = layout('itemBoxUsePanel.ExportJson', [886, 560], {
  bg0: sprite(443, 337, {}),
  bg1: sprite(443, 424, {}),
  bg2: sprite(443, 520, {}),
  btnBack: button(830, 470, { frame: 'btnNew/ui_closeBtn.png' }),
  rewards: node(0, 0, { depth: 11 }),
  cell: node(400, 86, {}),
  btnDo: button(443, 40, { frame: 'btnNew/ui_btn2_1.png', size: [172, 54], fontSize: 24 }),
})
