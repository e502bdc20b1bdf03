import { button, image, label, layout, mainButton, node, sprite, tileContainer } from '../../ui/layout/layout'

const WIDTH = 960
const MIDDLE = WIDTH / 2
const cell = (i: number) => node(MIDDLE + 102 * (i - 2) - 43, 142, {})

/** The gifts of the first seven logins: the days in a row, and below them the selected gift. */
export const sevenDayLoginPanel = layout('sevenDayLoginPanel.ExportJson', [WIDTH, 580], {
  bg: sprite(MIDDLE, 290, { outPic: 'SevenDayLoginBg.png' }),
  titleBand: image(MIDDLE, 540, { frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  titleLabel: label(MIDDLE, 540, { text: '七日登录好礼', fontSize: 26, color: 0xf6dfa4, shadow: true }),
  closeBtn: button(WIDTH - 28, 552, { frame: 'btnNew/ui_closeBtn.png' }),
  itemLayer__1: tileContainer(46, 260, { size: [868, 244], direction: 'horizontal' }),
  sheet: image(MIDDLE, 185, { frame: 'plate/letter.png', size: [540, 118] }),
  cell1: cell(0),
  cell2: cell(1),
  cell3: cell(2),
  cell4: cell(3),
  cell5: cell(4),
  receiveBtn: mainButton(MIDDLE, 78, { frame: 'btnNew/ui_btn1_2.png' }),
})

export const sevenDayLoginItem = layout('sevenDayLoginItem.ExportJson', [124, 244], {
  bg: image(62, 122, { frame: 'plate/letter.png', size: [116, 236] }),
  dayLabel: label(62, 214, { fontSize: 22, color: 0x64312c }),
  infoImg: sprite(62, 128, {}),
  titleLabel: label(62, 40, { fontSize: 20, color: 0x795547, maxWidth: 104 }),
  isReceiveFlag: sprite(62, 128, { frame: 'flagNew/ui_hasGotFlag.png', visible: false }),
  selectImg: image(62, 122, { frame: 'plate/around.png', size: [122, 242], visible: false }),
})
