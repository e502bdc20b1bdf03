import { button, image, label, layout, node, sprite } from '../ui/layout/layout'

export const createRolePanel = layout('createRolePanel.ExportJson', [1280, 720], {
  scrollBg1: sprite(0, 0, { anchor: [0, 0], depth: -2 }),
  scrollBg2: sprite(0, 0, { anchor: [0, 0], depth: -2 }),
  panelMiddle: node(0, 0, { size: [1280, 720] }),
  moonBg: sprite(640, 420, { in: 'panelMiddle' }),
  roleImg: node(640, 50, { in: 'panelMiddle' }),
  // The role stands on this, even on wide screens.
  eaveBg: sprite(600, 238, { in: 'panelMiddle' }),
  panelLeft: node(0, 0, { size: [1280, 720] }),
  backBtn: button(68, 646, { in: 'panelLeft', frame: 'btnNew/ui_backBtn1.png' }),
  roleHeadSelectBg: sprite(100, 520, { in: 'panelLeft' }),
  roleHead1: button(100, 520, { in: 'panelLeft', size: [110, 110] }),
  roleHead2: button(100, 390, { in: 'panelLeft', size: [110, 110] }),
  roleHead3: button(100, 260, { in: 'panelLeft', size: [110, 110] }),
  panelRight: node(0, 0, { size: [1280, 720] }),
  leafBg: sprite(1064, 646, { in: 'panelRight' }),
  roleNameImg: sprite(880, 540, { in: 'panelRight' }),
  nameCaptionBg: image(1010, 207, { in: 'panelRight', frame: 'boardNew/ui_board18.png', size: [80, 34] }),
  nameLabel_0: label(1010, 207, { in: 'panelRight', text: '侠名', fontSize: 20, color: 0xffffff }),
  nameLabelBg: image(1100, 165, { in: 'panelRight', frame: 'boardNew/ui_board18.png', size: [260, 52] }),
  randomBtn: button(1205, 165, { in: 'panelRight', frame: 'btnNew/ui_randomNameBtn.png' }),
  enterBtn: button(1100, 90, {
    in: 'panelRight',
    frame: 'btnNew/ui_btn1_1.png',
    size: [220, 66],
    text: '创建角色',
    fontSize: 26,
  }),
})
