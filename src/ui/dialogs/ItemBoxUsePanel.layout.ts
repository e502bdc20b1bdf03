import { button, layout, mainButton, node, sprite } from '../layout/layout'

/** On the dark screen, from top to bottom: the content of the box, then the box. */
export const itemBoxUsePanel = layout('itemBoxUsePanel.ExportJson', [886, 600], {
  bg0: sprite(443, 362, { outPic: 'commonAwardPanel/awardBack.png' }),
  bg1: sprite(443, 432, { outPic: 'commonAwardPanel/award1.png' }),
  bg2: sprite(443, 556, { outPic: 'congratulation.png' }),
  btnBack: button(830, 496, { frame: 'btnNew/ui_closeBtn.png' }),
  rewards: node(0, 0, { depth: 11 }),
  cell: node(400, 106, {}),
  btnDo: mainButton(443, 58),
})
