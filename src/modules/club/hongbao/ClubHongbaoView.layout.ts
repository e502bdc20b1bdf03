import {
  button,
  emptySign,
  image,
  label,
  layout,
  mainButton,
  node,
  sprite,
  tileContainer,
} from '../../../ui/layout/layout'

/** The packets on the left, three in a row; the records on the right. */
export const clubHongbaoView = layout('clubHongbaoView.ExportJson', [1200, 720], {
  hbScrollView__1: tileContainer(96, 36, { size: [544, 551] }),
  ...emptySign(366, 312, 'ui_mailTips.png', '暂无红包'),

  sheet: image(866, 343, { frame: 'plate/sheet.png', size: [428, 474] }),
  recordTitle: label(866, 554, { color: 0x64312c, text: '红包记录' }),
  line: image(866, 528, { frame: 'boardNew/ui_board53.png', size: [380, 4] }),
  recordScrollView__1: tileContainer(668, 122, { size: [405, 396] }),
  noRecordLabel: label(866, 312, { color: 0x795547, text: '暂无记录', visible: false }),

  tipsNode: node(672, 63, {}),
  sendGiftBtn: mainButton(994, 63, { text: '发红包' }),
})

/** As high as a row, including the gaps. */
export const clubHongbaoItem = layout('clubHongbaoItem.ExportJson', [178, 230], {
  bg: image(89, 115, { outPic: 'club/ui_hbBg.png', size: [178, 216] }),
  headIcon: sprite(89, 184, { scale: 0.7 }),
  nameLabel: label(89, 138, { fontSize: 20, color: 0xf3ebdf, shadow: true, maxWidth: 160 }),
  tipLabel1: label(89, 113, { fontSize: 18, color: 0xf6dfa4, shadow: true, maxWidth: 166 }),
  hbBtn: button(89, 56, { frame: 'btnNew/ui_btn16.png', text: '发', fontSize: 36, touch: false }),
  tipLabel2: label(89, 70, { fontSize: 20, color: 0xf3ebdf, shadow: true }),
  tipLabel3: label(89, 38, { fontSize: 18, color: 0xf6dfa4, shadow: true, text: '查看他人手气>' }),
  tipIcon: sprite(120, 88, { frame: 'flagNew/ui_flagImg1.png' }),
})
