import { button, image, label, layout, mainButton, node, sideButton, sprite, windowTitle } from '../../ui/layout/layout'

const oper = { in: 'operaLayer' } as const
const heading = { color: 0x64312c } as const

/** The career levels on the left, the player's new figure in the middle, the gains and the task on the right. */
export const transferPanel = layout('transferPanel.ExportJson', [1200, 720], {
  bg: sprite(599, 354, { outPic: 'mainPanelBg2.png' }),
  title: { ...windowTitle('转职'), y: 674, fontSize: 22 },
  closeBtn: button(1107, 675, { frame: 'btnNew/ui_closeBtn.png' }),

  uiPoint1: sprite(489, 337.5, { outPic: 'equip_role_back.png' }),
  nameBand: image(489, 609, { frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  nameImg: sprite(489, 609, { scale: 0.75 }),
  figurePos: node(489, 490, { depth: 9 }),
  // Middle of the left edge of each level.
  uiPoint3: node(96, 539, {}),
  uiPoint4: node(96, 337.5, {}),
  uiPoint5: node(96, 136, {}),

  uiPoint2: image(915, 337.5, { outPic: 'equip_prop_back.png', size: [330, 603] }),
  openTitle: label(915, 612, { ...heading, text: '转职开启' }),
  openSysLabel: label(773, 576, { anchor: [0, 0.5], fontSize: 20, maxWidth: 287 }),
  equipLabel: label(773, 544, { anchor: [0, 0.5], fontSize: 20, maxWidth: 287 }),
  line0: image(915, 515, { frame: 'boardNew/ui_board53.png', size: [282, 4] }),
  gainTitle: label(915, 486, { ...heading, text: '转职加成' }),
  line1: image(915, 364, { frame: 'boardNew/ui_board53.png', size: [282, 4] }),

  operaLayer: node(760, 50, {}),
  taskTitleLabel: label(13, 291, { ...oper, ...heading, anchor: [0, 0.5], maxWidth: 287 }),
  oneKeyBtn: sideButton(230, 107, { ...oper, text: '一键完成' }),
  btnLabel1: label(13, 107, { ...oper, anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '1000元宝' }),
  targetBtn: sideButton(64.5, 38, { ...oper, size: [103, 54], text: '阶段' }),
  operaBtn: mainButton(214, 38, oper),

  finished: node(0, 0, { visible: false }),
  seal: sprite(933, 276, { in: 'finished', outPic: 'transferName/transferSuccessfully.png' }),
  successContentLabel: label(915, 200, { in: 'finished', text: '此转已成，江湖路更宽', color: 0x795547 }),
})

export const transferBtn = layout('transferBtn.ExportJson', [132, 96], {
  selectBg: image(0, 48, { anchor: [0, 0.5], frame: 'btnNew/ui_btn101.png' }),
  uiPoint1: sprite(66, 97, { in: 'selectBg', scale: 0.8 }),
  label1: label(66, 39, { in: 'selectBg', fontSize: 20, maxWidth: 116 }),
  label2: label(66, 17, { in: 'selectBg', fontSize: 18 }),
})
