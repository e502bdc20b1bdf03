import { boardSize } from '../../../data/welfare/boardSquares'
import { image, label, layout, mainButton, node, popup, sideButton, sprite } from '../../../ui/layout/layout'

const { width, height } = boardSize
const paid = (x: number) => label(x, 97, { anchor: [0, 0.5], fontSize: 18, color: 0xf6dfa4, shadow: true })
const tip = (x: number, y: number, text = '') => label(x, y, { fontSize: 18, color: 0xf3ebdf, text, visible: false })
const band = (y: number) => image(480, y, { frame: 'barNew/ui_bar26.png', size: [280, 28], visible: false })

/** A lake with a path of stones. The die rolls in its middle; the price of a throw stands below. */
export const actMiJingPanel = popup('actMiJingPanel.ExportJson', [width, height], '传说秘境', {
  lake: sprite(width / 2, 323.5, { outPic: 'actChuanShuoMiJingBg.png' }),
  shuaiZiIcon: sprite(480, 255, { outPic: 'miJingNum1.png' }),
  tipsBg3: sprite(480, 402, { outPic: 'actChuanShuoMiJingTips.png', visible: false }),
  tipsBg1: band(364),
  tipsLabel1: tip(470, 364, '今日剩余重置：'),
  restNumsLabel: tip(544, 364),
  tipsBg2: band(334),
  tipsLabel2: tip(480, 334, '重置后可免费扔骰子3次'),

  squares: node(0, 0, { depth: 5 }),
  figurePos: node(0, 0, { depth: 5 }),
  numFlag: sprite(720, 130, { anchor: [0.76, 0], outPic: 'miJingFlag.png', depth: 10 }),

  foot: image(480, 62, { frame: 'plate/dusk.png', size: [940, 108], depth: 11 }),
  label1: label(36, 62, { anchor: [0, 0.5], fontSize: 20, color: 0xf6dfa4, text: '当前拥有：', depth: 12 }),
  goodsLabel: label(136, 62, { anchor: [0, 0.5], fontSize: 20, maxWidth: 220, depth: 12 }),
  label2: { ...paid(440), depth: 12 },
  goldLabel: { ...paid(493), depth: 12 },
  moneyIcon: sprite(518, 97, { frame: 'iconNew/ui_moneyIcon0.png', scale: 0.7, visible: false, depth: 12 }),
  okBtn: mainButton(480, 49, { depth: 12 }),
  btnLabel: sprite(86, 27, { in: 'okBtn', frame: 'flagNew/ui_openActBtnTitle_4.png' }),
  exchangeBtn: sideButton(854, 62, { text: '礼券兑换', depth: 12 }),
})

/** The effect of a square, below an arrow or a cloud. */
export const actMiJingGridItem = layout('actMiJingGridItem.ExportJson', [68, 56], {
  band: image(36, 8, { frame: 'boardNew/ui_grayBoard.png', size: [76, 22], depth: 2 }),
  label1: label(18, 8, { fontSize: 18, color: 0xf3ebdf, text: '前进', depth: 2 }),
  numLabel: label(42, 8, { fontSize: 18, color: 0xf6dfa4, depth: 2 }),
  label2: label(57, 8, { fontSize: 18, color: 0xf3ebdf, text: '格', depth: 2 }),
})
/** Scrolls on a square. */
export const actMiJingReelItem = layout('actMiJingReelItem.ExportJson', [68, 56], {
  imgIcon: node(0, 0, { size: [68, 56] }),
})
