import { image, label, layout, mainButton, node, sprite } from '../../ui/layout/layout'

const text = 0xf3ebdf
const caption = 0xf6dfa4
/** x of the middle of the left side. */
const COINS = 338
/** x of the middle of the right side. */
const EXPERIENCE = 838
/** Distance of the texts from the middle of their side. */
const EDGE = 218

const title = (x: number, text: string) => label(x, 609, { fontSize: 26, color: caption, text, shadow: true })
const band = (x: number) => image(x, 609, { frame: 'barNew/ui_bar26.png', size: [400, 44] })
const strip = (x: number) => image(x, 124, { frame: 'plate/dusk.png', size: [478, 170] })
const words = (x: number, y: number, color: number, text = '', fontSize = 20) =>
  label(x, y, { anchor: [0, 0.5], fontSize, color, text, shadow: true })
const atRight = (x: number, color: number, text = '') =>
  label(x, 148, { anchor: [1, 0.5], fontSize: 20, color, text, shadow: true })
const ingot = (layer: string) => sprite(62, 0, { in: layer, frame: 'iconNew/ui_moneyIcon0.png' })
const price = (layer: string) =>
  label(86, 0, { in: layer, anchor: [0, 0.5], fontSize: 24, color: text, shadow: true, maxWidth: 120 })

/** An altar for copper and one for experience, with the price below. */
export const welfareQiYuanPanel = layout('welfareQiYuanPanel.ExportJson', [1200, 720], {
  bg: sprite(588, 337.5, { outPic: 'welfare/qiYuanBg.png' }),
  coinBand: band(COINS),
  coinTitle: title(COINS, '祈求财富'),
  coinStrip: strip(COINS),
  coinGain: node(COINS - EDGE, 171, {}),
  remainCaption1: words(COINS - EDGE, 148, caption, '剩余次数'),
  remainLabel1: words(COINS - EDGE + 90, 148, text),
  timeLabel_0: atRight(COINS + EDGE - 92, caption, '距免费祈愿'),
  timeLabel: atRight(COINS + EDGE, text),
  vipNumLabel1: words(COINS - EDGE, 116, text, '', 18),
  coinLayer: node(COINS - EDGE, 76, {}),
  costCaption1: label(0, 0, { in: 'coinLayer', anchor: [0, 0.5], fontSize: 20, color: caption, text: '花费' }),
  costIcon1: ingot('coinLayer'),
  costLabel1: price('coinLayer'),
  coinBtn: mainButton(COINS + 124, 76, { size: [188, 60], text: '祈愿富有' }),

  expBand: band(EXPERIENCE),
  expTitle: title(EXPERIENCE, '祈求历练'),
  expStrip: strip(EXPERIENCE),
  expGain: node(EXPERIENCE - EDGE, 171, {}),
  remainCaption2: words(EXPERIENCE - EDGE, 148, caption, '剩余次数'),
  remainLabel2: words(EXPERIENCE - EDGE + 90, 148, text),
  vipNumLabel2: words(EXPERIENCE - EDGE, 116, text, '', 18),
  expLayer: node(EXPERIENCE - EDGE, 76, {}),
  costCaption2: label(0, 0, { in: 'expLayer', anchor: [0, 0.5], fontSize: 20, color: caption, text: '花费' }),
  costIcon2: ingot('expLayer'),
  costLabel2: price('expLayer'),
  expBtn: mainButton(EXPERIENCE + 124, 76, { size: [188, 60], text: '祈愿历练' }),
})
