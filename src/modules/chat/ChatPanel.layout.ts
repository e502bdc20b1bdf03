import {
  button,
  emptySign,
  image,
  label,
  layout,
  mainButton,
  node,
  scrollView,
  sprite,
  title,
} from '../../ui/layout/layout'

const tab = (i: number, text: string) =>
  button(56, 621 - i * 74, { frame: 'btnNew/ui_btn11_1.png', size: [96, 68], text })
const lines = (height: number) => scrollView(108, 88, { size: [474, height], visible: false })

/** Tabs at the side, messages in the middle, input at the bottom. */
export const chatPanel = layout('chatPanel.ExportJson', [595, 720], {
  bgImg1: image(297.5, 360, { frame: 'boardNew/ui_board1.png', size: [595, 720] }),
  titleLabel: title(297.5, 695, '聊天'),
  lockLabel: label(430, 695, { text: '滚动', fontSize: 18, color: 0x795547 }),
  lockBtn: button(486, 695, { frame: 'btnNew/ui_btn103_1.png' }),
  closeBtn: button(563, 692, { frame: 'btnNew/ui_closeBtn.png' }),

  listBg: image(345, 373, { frame: 'plate/sheet.png', size: [486, 582] }),
  ...emptySign(345, 373, 'noRecords.png', '这里静悄悄的，还没有人说话'),
  channelBtn0: tab(0, '系统'),
  channelBtn1: tab(1, '世界'),
  channelBtn2: tab(2, '公共'),
  channelBtn3: tab(3, '招募'),
  channelBtn4: tab(4, '队伍'),
  channelBtn5: tab(5, '喇叭'),
  channelBtn6: tab(6, '帮派'),

  chatView0: lines(570),
  chatView1: lines(570),
  chatView2: lines(570),
  chatView3: lines(570),
  chatView4: lines(570),
  chatView5: lines(570),
  chatView6: lines(570),
  /** Shorter, because the strip of the guild quiz stands above it. */
  clubQuestionChatView: lines(450),
  activitiyTipImg: node(105, 544, { size: [480, 117], visible: false }),

  noReadImg: image(345, 112, { frame: 'boardNew/ui_board58.png', size: [210, 42], visible: false }),
  noReadLabel: label(105, 21, { in: 'noReadImg', fontSize: 20, color: 0xf6dfa4 }),

  bagBtn: button(56, 41, { frame: 'btnNew/ui_chatBagBtn.png' }),
  vioceBtn: button(140, 41, { frame: 'btnNew/ui_chatVoiceBtn.png' }),
  vioceIcon: sprite(140, 41, { frame: 'btnNew/ui_chatVoiceBtn.png', opacity: 110 }),
  chatTexBg: image(292, 41, { frame: 'boardNew/ui_board58.png', size: [232, 48] }),
  labelLayer: node(188, 21, { size: [208, 40] }),
  faceBtn: button(441, 41, { frame: 'btnNew/ui_chatFaceBtn.png' }),
  sendBtn: mainButton(528, 41, { size: [104, 54], text: '发送', fontSize: 22 }),

  tipsImg: image(378, 41, { frame: 'plate/price.png', size: [400, 48] }),
  tipsLabel: label(200, 24, { in: 'tipsImg', text: '当前频道不能发言', fontSize: 20, color: 0x795547 }),
  joinBtn: mainButton(345, 41),
})
