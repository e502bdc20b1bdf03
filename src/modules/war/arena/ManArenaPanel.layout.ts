import {
  button,
  emptySign,
  image,
  label,
  layout,
  mainButton,
  sideButton,
  sprite,
  tileContainer,
  windowTitle,
} from '../../../ui/layout/layout'

const white = 0xf3ebdf
const middle = 284
const band = (y: number) => image(middle, y, { frame: 'barNew/ui_bar26.png', size: [340, 44] })
const plate = (y: number) => image(680, y, { frame: 'plate/price.png', size: [352, 46] })
const caption = (y: number, text: string) => label(520, y, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text })

/** The player's rank on the left, the others of the division on the right, and the conditions for a fight below. */
export const manArenaPanel = layout('manArenaPanel.ExportJson', [1200, 720], {
  bg0: sprite(600, 360, { outPic: 'mainPanelBg2.png' }),
  titleLabel: windowTitle('竞技场'),
  closeBtn: button(1095, 681, { frame: 'btnNew/ui_closeBtn.png', depth: 2 }),

  bgBack: sprite(middle, 337.5, { outPic: 'manArena/bgBack.png' }),
  duanBand: band(609),
  txtIndex: label(middle, 609, { fontSize: 26, color: white, shadow: true }),
  picDuan: sprite(middle, 420, {}),
  rankBand: band(264),
  rankTitle: label(middle - 8, 264, { anchor: [1, 0.5], fontSize: 20, color: 0xf6dfa4, text: '当前名次' }),
  txtRank: label(middle + 8, 264, { anchor: [0, 0.5], fontSize: 24, color: white, shadow: true }),
  foot: image(middle, 67, { frame: 'plate/dusk.png', size: [370, 56] }),
  txt99: label(middle, 67, { fontSize: 20, color: 0xf6dfa4, maxWidth: 344 }),

  sheet: image(784, 337.5, { frame: 'plate/sheet.png', size: [592, 603] }),
  rankDataItem__1: tileContainer(498, 157, { size: [572, 476], spacing: 6 }),
  ...emptySign(784, 386, 'noTeamImg.png', '本段尚无对手，晋级挑战即可登榜'),
  line: image(784, 153, { frame: 'boardNew/ui_board53.png', size: [572, 4] }),
  numBg: plate(119),
  numTitle: caption(119, '挑战次数'),
  txtNum: label(620, 119, { anchor: [0, 0.5], fontSize: 22 }),
  btnAdd: button(830, 119, { frame: 'btnNew/ui_addBtn.png', scale: 0.86 }),
  timeBg: plate(67),
  timeTitle: caption(67, '下次挑战'),
  txtTime: label(620, 67, { anchor: [0, 0.5], fontSize: 22 }),
  txt2: label(846, 67, { anchor: [1, 0.5], fontSize: 18, color: 0x795547, text: '冷却中' }),
  upBtn: mainButton(974, 93, { text: '晋级挑战' }),
})

const note = (x: number, text: string) => label(x, 26, { anchor: [0, 0.5], fontSize: 18, color: 0x795547, text })
const value = (x: number) => label(x, 26, { anchor: [0, 0.5], fontSize: 20 })

export const manArenaRankItem = layout('manArenaRankItem.ExportJson', [572, 89], {
  bg: image(286, 44.5, { frame: 'plate/row.png', size: [572, 89] }),
  rankIcon: sprite(50, 44.5, {}),
  txtRank: label(50, 44.5, { fontSize: 24 }),
  touxian: sprite(137, 61, {}),
  txtName: label(100, 61, { anchor: [0, 0.5] }),
  lvTitle: note(100, '等级'),
  txtLv: value(144),
  powerTitle: note(216, '战力'),
  txtPower: value(260),
  btnDo: sideButton(500, 44.5, { size: [116, 50], text: '挑战' }),
})
