import { button, image, label, layout, mainButton, node, sprite } from '../../ui/layout/layout'

const SIZE = [984, 560] as const
/** x of the column with the rewards. */
const MIDDLE = 790
const cell = (i: number) =>
  node(MIDDLE + 92 * ((i % 2) - 0.5), 434 - 92 * Math.floor(i / 2), { anchor: [0.5, 0.5], size: [86, 86] })

/** A figure stands in front of the rewards. */
export const hundredTimesReturnPanel = layout('hundredTimesReturnPanel.ExportJson', [...SIZE], {
  bg: sprite(SIZE[0] / 2, SIZE[1] / 2, { outPic: 'hundredTimesReturnBg.png' }),
  figurePos: node(532, 168, { depth: 3 }),
  sheet: image(MIDDLE, 306, { frame: 'plate/letter.png', size: [228, 436] }),
  timeCaption: label(MIDDLE - 8, 500, { text: '剩余时间', anchor: [1, 0.5], fontSize: 20, color: 0x795547 }),
  timeLabel: label(MIDDLE + 8, 500, { anchor: [0, 0.5], fontSize: 20 }),
  cell1: cell(0),
  cell2: cell(1),
  cell3: cell(2),
  cell4: cell(3),
  cell5: cell(4),
  cell6: cell(5),
  getBtn: mainButton(MIDDLE, 176, { text: '领取' }),
  priceIcon: sprite(MIDDLE - 24, 118, { frame: 'iconNew/ui_moneyIcon0.png', scale: 0.8 }),
  price: label(MIDDLE, 118, { anchor: [0, 0.5], fontSize: 24 }),
  closeBtn: button(SIZE[0] - 28, 532, { frame: 'btnNew/ui_closeBtn.png' }),
})
