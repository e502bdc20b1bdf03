import { image, label, mainButton, popup, secondButton } from '../../ui/layout/layout'

/** A new name, and two ways to pay. */
export const clubNameModifyPanel = popup('clubNameModifyPanel.ExportJson', [514, 346], '帮派改名', {
  inputBg: image(257, 218, { frame: 'boardNew/ui_board2.png', size: [430, 52] }),
  tipLabel: label(257, 146, { fontSize: 20, color: 0x795547, maxWidth: 430 }),
  modifyBtn2: secondButton(148, 58, { text: '元宝改名' }),
  modifyBtn1: mainButton(366, 58, { text: '道具改名' }),
})
