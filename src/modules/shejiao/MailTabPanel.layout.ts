import {
  image,
  label,
  layout,
  mainButton,
  node,
  scrollView,
  sideButton,
  sprite,
  tileContainer,
} from '../../ui/layout/layout'

const slot = (i: number) => image(480 + i * 94, 173, { in: 'letter', frame: 'cellNew/ui_cellImg1.png' })

/** All mails on the left; on the right the selected one with its items at the bottom. */
export const mailPanel2 = layout('mailPanel2.ExportJson', [1200, 720], {
  itemLayer__1: tileContainer(96, 36, { size: [301, 603], spacing: 6 }),
  contentBg2: image(746.5, 372.5, { frame: 'plate/sheet.png', size: [667, 533] }),

  letter: node(0, 0, {}),
  contentTitleLabel: label(437, 611, { in: 'letter', anchor: [0, 0.5], fontSize: 24, maxWidth: 480, color: 0x64312c }),
  dateLabel: label(1056, 611, { in: 'letter', anchor: [1, 0.5], fontSize: 20, color: 0x795547 }),
  contentTitleBg: image(746.5, 584, { in: 'letter', frame: 'boardNew/ui_board53.png', size: [619, 4] }),
  contentView: scrollView(437, 246, { in: 'letter', size: [619, 322] }),
  itemBottomBg: image(746.5, 232, { in: 'letter', frame: 'boardNew/ui_board53.png', size: [619, 4] }),
  cell1: slot(0),
  cell2: slot(1),
  cell3: slot(2),
  cell4: slot(3),
  cell5: slot(4),
  acceptBtn: sideButton(986, 173, { in: 'letter', text: '领取' }),

  empty: node(0, 0, { visible: false }),
  noMailImg: sprite(246.5, 390, { in: 'empty', frame: 'iconNew/mailIcon_2.png' }),
  noItemDesLabel1: label(246.5, 340, { in: 'empty', text: '暂无邮件', color: 0x795547 }),
  noContentBg: sprite(746.5, 410, { in: 'empty', outPic: 'ui_mailTips.png' }),
  noContentDesLabel: label(746.5, 290, { in: 'empty', text: '江湖路远，还没有人来信', color: 0x795547 }),

  deleteBtn: sideButton(826, 63, { text: '删除' }),
  acceptAllBtn: mainButton(994, 63, { text: '一键领取' }),
})

export const mailItemView = layout('mailItemView.ExportJson', [301, 101], {
  bg: image(150.5, 50.5, { frame: 'plate/row.png', size: [301, 101] }),
  selectImg: image(150.5, 50.5, { frame: 'plate/chosen.png', size: [301, 101], visible: false }),
  mailImg: sprite(42, 50.5, {}),
  titleLabel: label(80, 67, { anchor: [0, 0.5], maxWidth: 205 }),
  dateLabel: label(80, 34, { anchor: [0, 0.5], fontSize: 18, color: 0x795547 }),
  timeLabel: label(285, 34, { anchor: [1, 0.5], fontSize: 18, color: 0x795547 }),
  fujianImg: sprite(267, 36, { frame: 'iconNew/ui_boxIcon1.png', scale: 0.5 }),
})
