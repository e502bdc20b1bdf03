import { button, image, label, layout, mainButton, node, sideButton, sprite } from '../../ui/layout/layout'

const SIZE = [984, 580] as const
const MIDDLE = SIZE[0] / 2

const dayX = (day: number) => MIDDLE + 128 * (day - 4)
const DAYS_Y = 448
const day = (i: number) => button(dayX(i), DAYS_Y, { frame: 'plate/letter.png', size: [92, 64], text: `第${i}天` })
const way = (i: number) => ({ x: dayX(i) + 64, size: [40, 10] as [number, number] })
const done = (i: number) => image(way(i).x, DAYS_Y, { frame: 'barNew/ui_expBar2.png', size: way(i).size })
const ahead = (i: number) => image(way(i).x, DAYS_Y, { frame: 'barNew/ui_bar25.png', size: way(i).size })

const sheetX = { everybody: 196, vip: MIDDLE, offer: 788 }
const SHEET = { frame: 'plate/letter.png', size: [280, 316] as [number, number] }
const line = (x: number) => image(x, 316, { frame: 'boardNew/ui_board53.png', size: [240, 4] })
const title = (x: number, text = '') => label(x, 342, { text, fontSize: 22, color: 0x64312c, maxWidth: 250 })
const cell = (x: number) => node(x, 224, { anchor: [0.5, 0.5], size: [86, 86], scale: 1.2 })
const claim = (x: number) => sideButton(x, 100, { text: '领取' })
const claimed = (x: number) => sprite(x, 100, { frame: 'flagNew/ui_hasGotFlag.png', visible: false })

/** The seven days in a row; below them the rewards of the selected day and the button to invest. */
export const actSevenInvestMentPanel = layout('actSevenInvestMentPanel.ExportJson', [...SIZE], {
  bg: sprite(MIDDLE, SIZE[1] / 2, { outPic: 'actSevenInvestMentBg.png' }),
  titleBand: image(MIDDLE, 540, { frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  titleLabel: label(MIDDLE, 540, { text: '七日投资', fontSize: 26, color: 0xf6dfa4, shadow: true }),
  closeBtn: button(SIZE[0] - 28, 552, { frame: 'btnNew/ui_closeBtn.png' }),

  way1: done(1),
  way2: done(2),
  way3: done(3),
  way4: done(4),
  way5: done(5),
  way6: done(6),
  overImg1: ahead(1),
  overImg2: ahead(2),
  overImg3: ahead(3),
  overImg4: ahead(4),
  overImg5: ahead(5),
  overImg6: ahead(6),
  dayBtn1: day(1),
  dayBtn2: day(2),
  dayBtn3: day(3),
  dayBtn4: day(4),
  dayBtn5: day(5),
  dayBtn6: day(6),
  dayBtn7: day(7),
  selectImg: image(dayX(1), DAYS_Y, { frame: 'plate/around.png', size: [98, 70] }),

  sheet1: image(sheetX.everybody, 210, SHEET),
  tabLabel1: title(sheetX.everybody),
  line1: line(sheetX.everybody),
  cell1: cell(sheetX.everybody),
  btn1: claim(sheetX.everybody),
  hasGetImg1: claimed(sheetX.everybody),

  sheet2: image(sheetX.vip, 210, SHEET),
  tabLabel2: title(sheetX.vip),
  line2: line(sheetX.vip),
  cell2: cell(sheetX.vip),
  btn2: claim(sheetX.vip),
  hasGetImg2: claimed(sheetX.vip),

  sheet3: image(sheetX.offer, 210, SHEET),
  offerLabel: title(sheetX.offer, '一次投资，七日返利'),
  line3: line(sheetX.offer),
  moneyIcon: sprite(sheetX.offer - 40, 250, { frame: 'iconNew/ui_moneyIcon0.png' }),
  price: label(sheetX.offer - 12, 250, { anchor: [0, 0.5], fontSize: 30 }),
  remainLabel: label(sheetX.offer, 192, { text: '剩余时间', fontSize: 20, color: 0x795547 }),
  remainTime: label(sheetX.offer, 162, { fontSize: 20 }),
  touZiLabel: mainButton(sheetX.offer, 100, { text: '投资' }),
})
