import { button, image, label, popup } from '../../ui/layout/layout'

/** A new name, and two ways to pay for it. */
export const reNamePanel = popup('reNamePanel.ExportJson', [514, 346], '角色改名', {
  inputBg: image(257, 218, { frame: 'boardNew/ui_board2.png', size: [430, 50] }),
  tipLabel: label(257, 146, { fontSize: 20, color: 0x795547 }),
  modifyBtn2: button(148, 58, { frame: 'btnNew/ui_btn2_2.png', size: [172, 54], text: '元宝改名' }),
  modifyBtn1: button(366, 58, { frame: 'btnNew/ui_btn2_1.png', size: [172, 54], text: '道具改名' }),
})
