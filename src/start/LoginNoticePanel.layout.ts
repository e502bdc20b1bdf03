import { button, image, label, layout, mainButton, scrollView, sprite } from '../ui/layout/layout'

export const loginNoticePanel = layout('loginNoticePanel.ExportJson', [780, 520], {
  clickKiller: image(390, 260, { frame: 'boardNew/ui_blackBoard.png', opacity: 170 }),
  noticeBg: sprite(390, 260, { outPic: 'loginView/ui_loginNoticeBg.png' }),
  noticeTitle: label(390, 495, { text: '游戏公告', fontSize: 24 }),
  localScrollView: scrollView(78, 98, { size: [625, 360] }),
  okBtn: mainButton(390, 58, { text: '知道了' }),
  closeBtn: button(752, 492, { frame: 'btnNew/ui_closeBtn.png' }),
})
