import { button, image, label, layout, loadingBar, mainButton, node, sideButton, sprite } from '../../ui/layout/layout'

const SIZE = [968, 560] as const
/** x of the middle of the sheet inside the ring. */
const MIDDLE = 416
const columnX = { captions: 244, values: 336 }
const caption = (y: number, text: string) =>
  label(columnX.captions, y, { text, anchor: [0, 0.5], fontSize: 20, color: 0x795547 })
const value = (y: number) => label(columnX.values, y, { anchor: [0, 0.5], fontSize: 20 })
const buttonX = { once: 322, tenTimes: 548 }
const icon = (x: number) => sprite(x - 24, 224, { frame: 'iconNew/ui_moneyIcon0.png', scale: 0.8 })
const price = (x: number) => label(x, 224, { anchor: [0, 0.5], fontSize: 24 })

/** A ring of prizes. Inside are the prices and the results, on the right the boxes. */
export const xydbPanel = layout('xydbPanel.ExportJson', [...SIZE], {
  bg: sprite(SIZE[0] / 2, SIZE[1] / 2, { outPic: 'xydbBg.png' }),
  titleBand: image(MIDDLE, 534, { frame: 'barNew/ui_bar26.png', size: [400, 40] }),
  titleLabel: label(MIDDLE, 534, { text: '幸运夺宝', fontSize: 26, color: 0xf6dfa4, shadow: true }),
  closeBtn: button(SIZE[0] - 28, 532, { frame: 'btnNew/ui_closeBtn.png' }),
  sheet: image(MIDDLE, 271, { frame: 'plate/letter.png', size: [486, 246] }),

  luckGround: image(205, 271, { frame: 'barNew/ui_bar28.png', rotation: 270 }),
  luckBar: loadingBar(205, 271, { frame: 'barNew/ui_bar27.png', rotation: 270, depth: 99, percent: 0 }),
  luckCaption: caption(360, '幸运值'),
  numlabel: value(360),
  timesCaption: caption(326, '已抽次数'),
  timesnumlabel: value(326),
  timeCaption: caption(292, '剩余时间'),
  tips_6: value(292),
  moneyPos: node(478, 360, { depth: 99 }),

  line: image(440, 262, { frame: 'boardNew/ui_board53.png', size: [410, 4] }),
  icon1: icon(buttonX.once),
  price1: price(buttonX.once),
  btn1: sideButton(buttonX.once, 182, { text: '抽一次' }),
  icon2: icon(buttonX.tenTimes),
  price2: price(buttonX.tenTimes),
  btn2: mainButton(buttonX.tenTimes, 182, { text: '抽十次' }),
})

export const xydbGoodsItem = layout('xydbGoodsItem.ExportJson', [102, 102], {
  cell: image(51, 51, { frame: 'plate/letter.png', size: [102, 102] }),
  tips: sprite(78, 86, { outPic: 'boss/rareFlag.png', scale: 0.6, depth: 5 }),
  select_icon: image(51, 51, { frame: 'plate/around.png', size: [110, 110], depth: 6, visible: false }),
})
