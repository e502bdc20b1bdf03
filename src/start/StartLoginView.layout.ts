import { button, image, label, layout, node, sprite } from '../ui/layout/layout'

const PALE = 0xfbf3e0

export const loginView = layout('loginView.ExportJson', [1280, 720], {
  scrollNode: node(0, 0, {}),
  effectLayer: node(0, 0, {}),
  contentPanel: node(0, 0, { size: [1280, 720] }),
  scrollBg1: sprite(0, -110, { in: 'contentPanel', opacity: 170 }),
  scrollBg2: sprite(0, -110, { in: 'contentPanel', opacity: 170 }),
  logoIconBg: sprite(640, 540, { in: 'contentPanel' }),
  nameLabelBg: image(640, 270, { in: 'contentPanel', frame: 'boardNew/ui_board18.png', size: [390, 54] }),
  serverLabelBg: button(640, 205, { in: 'contentPanel', frame: 'boardNew/ui_board18.png', size: [390, 54] }),
  serverStateImg: sprite(478, 205, { in: 'contentPanel' }),
  serverLabel: label(500, 205, {
    in: 'contentPanel',
    anchor: [0, 0.5],
    text: '选择服务器',
    fontSize: 22,
    color: PALE,
  }),
  changeServerLabel: label(790, 205, {
    in: 'contentPanel',
    anchor: [1, 0.5],
    text: '点击选服',
    fontSize: 18,
    color: 0xe9cfb5,
  }),
  changeServerImg: sprite(806, 205, { in: 'contentPanel', frame: 'iconNew/ui_arrowIcon3.png', scale: 0.4 }),
  enterBtn: button(640, 118, { in: 'contentPanel', outPic: 'loginView/loginBtn.png', size: [250, 76] }),
  noticeIcon: button(1215, 640, {
    in: 'contentPanel',
    outPic: 'loginView/ui_loginView_noticeIcon.png',
    size: [72, 80],
  }),
  versionLabel: label(24, 700, { anchor: [0, 0.5], fontSize: 18 }),
  tipsBg: image(640, 23, { frame: 'boardNew/ui_board106.png', size: [1060, 34] }),
  tipsLabel: label(640, 23, { fontSize: 18, color: PALE }),
})
