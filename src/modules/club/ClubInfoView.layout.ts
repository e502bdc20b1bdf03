import { button, image, label, layout, mainButton, scrollView, sideButton, sprite } from '../../ui/layout/layout'

const caption = (y: number, text: string) => label(650, y, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text })
const value = (y: number, maxWidth = 260) => label(1032, y, { anchor: [1, 0.5], maxWidth })

/** The guild hall with name and notice on the left, the guild's progress on the right. */
export const clubInfoView = layout('clubInfoView.ExportJson', [1200, 720], {
  bgImg1: sprite(341, 308, { outPic: 'club/clubImg1.png' }),
  nameBand: image(341, 544, { frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  clubName: label(341, 544, { fontSize: 26, color: 0xf3ebdf, shadow: true, maxWidth: 260 }),
  modityNameBtn: button(531, 544, { outPic: 'ui_modifyBtn.png', size: [40, 40] }),
  noticeBg: image(341, 143, { frame: 'plate/dusk.png', size: [484, 208] }),
  noticeTitle: label(120, 222, { anchor: [0, 0.5], fontSize: 20, color: 0xf6dfa4, text: '帮派公告' }),
  modifyNoticeBtn: button(531, 222, { outPic: 'ui_modifyBtn.png', size: [40, 40] }),
  noticeView: scrollView(120, 48, { size: [442, 152] }),
  noticeLabel: label(0, 0, { in: 'noticeView', fontSize: 20, color: 0xf3ebdf, align: 'left', box: [442, 0] }),

  bgImg2: sprite(841, 308, { outPic: 'club/clubImg2.png' }),
  captionLeader: caption(532, '帮主'),
  masterName_1: value(532),
  captionLevel: caption(478, '帮派等级'),
  clubLevel: value(478),
  captionNum: caption(424, '帮派人数'),
  clubNum: value(424),
  captionPower: caption(370, '帮派战力'),
  battlePower: value(370),
  captionMoney: caption(316, '帮派资金'),
  clubMoney: value(316),
  captionJob: caption(262, '我的职位'),
  clubJobImg: sprite(1032, 262, { anchor: [1, 0.5] }),
  tipsBtn: label(841, 186, { fontSize: 18, color: 0x795547, text: '资金可提升帮派等级，等级越高，可容纳的成员越多' }),
  upClubBtn: sideButton(806, 92, { text: '升级帮派' }),
  getBtn: mainButton(974, 92, { text: '领取福利' }),
})
