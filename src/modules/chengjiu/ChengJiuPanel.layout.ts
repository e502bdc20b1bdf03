import {
  button,
  image,
  label,
  layout,
  node,
  sideButton,
  sprite,
  tileContainer,
  windowTitle,
} from '../../ui/layout/layout'

/** Categories on the left, achievements on the right. */
export const chengjiuPanel = layout('chengjiuPanel.ExportJson', [1200, 720], {
  bg: sprite(600, 360, { outPic: 'mainPanelBg2.png' }),
  title: { ...windowTitle('成就'), y: 680, fontSize: 22 },
  closeBtn: button(1095, 681, { frame: 'btnNew/ui_closeBtn.png' }),
  Button_2: button(230, 599, { frame: 'btnNew/ui_btn2_2.png', size: [240, 80], text: '成就总览' }),
  itemContainer__1: tileContainer(364, 36, { size: [716, 603], spacing: 6 }),
})

/** A category. */
export const chengjiuBtnView2 = layout('chengjiuBtnView2.ExportJson', [240, 80], {
  board: image(120, 40, { frame: 'btnNew/ui_btn2_2.png', size: [240, 80] }),
  name: label(120, 40, {}),
  selectImg: sprite(210, 40, { frame: 'flagNew/ui_arrowIcon3.png' }),
})

/** A group within a category. */
export const chengjiuBtnView1 = layout('chengjiuBtnView1.ExportJson', [240, 80], {
  board: image(120, 40, { frame: 'boardNew/ui_board102.png', size: [240, 80] }),
  selectImg: image(120, 40, { frame: 'boardNew/ui_board101.png', size: [240, 80], visible: false }),
  name: label(120, 40, { color: 0x64312c, maxWidth: 200 }),
})

export const chengjiuBtnView4 = layout('chengjiuBtnView4.ExportJson', [716, 141], {
  board: image(358, 70.5, { frame: 'plate/row.png', size: [716, 141] }),
  chengjiuicon: sprite(56, 75, { outPic: 'chengjiu/ui_chengjiuIcon.png' }),
  chengjiunum: label(56, 36, { fontSize: 20, color: 0x64312c }),
  name: label(108, 94, { anchor: [0, 0.5], color: 0x64312c, maxWidth: 244 }),
  description: label(108, 48, { anchor: [0, 0.5], align: 'left', box: [244, 56], fontSize: 20 }),
  celllayer_1: node(364, 27.5, {}),
  celllayer_2: node(458, 27.5, {}),
  reward: sideButton(630, 70.5, { text: '领取' }),
  hasflag: sprite(630, 70.5, { frame: 'flagNew/ui_hasGotFlag.png' }),
})
