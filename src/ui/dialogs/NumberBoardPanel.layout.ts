import { image, layout, node } from '../layout/layout'

export const numberBoardPanel = layout('numberBoardPanel.ExportJson', [258, 256], {
  bg: image(129, 128, { frame: 'boardNew/ui_board58.png', size: [258, 256] }),
  keys: node(16, 16, {}),
  arrow: image(129, -9, { frame: 'iconNew/ui_popupTail.png', visible: false }),
})
