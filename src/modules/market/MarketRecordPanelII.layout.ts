import { emptySign, image, label, layout, node, tileContainer } from '../../ui/layout/layout'

// From the left end of the rows: the middles of the columns, and the right ends of the amounts.
const level = 400
const type = 514
const money = 640
const tax = 736
const time = 866
const left = 100
const head = (x: number, text: string) => label(left + x, 560, { fontSize: 20, color: 0x795547, text })

export const marketRecordPanelII = layout('marketRecordPanelII.ExportJson', [1200, 720], {
  sheet: image(588, 308, { frame: 'plate/sheet.png', size: [984, 544] }),
  headBg: image(588, 560, { frame: 'plate/foot.png', size: [978, 40] }),
  nameTitle: head(136, '物品'),
  levelTitle: head(level, '等级'),
  typeTitle: head(type, '类型'),
  moneyTitle: head(money - 22, '元宝'),
  taxTitle: head(tax - 22, '税金'),
  timeTitle: head(time, '时间'),
  itemscrollView__1: tileContainer(left, 39, { size: [976, 501], spacing: 6 }),
  ...emptySign(588, 290, 'noRecords.png', '暂无近期交易记录'),
})

const cell = (x: number) => label(x, 54, { fontSize: 20 })
const ingots = (x: number) => label(x, 54, { anchor: [1, 0.5], fontSize: 20 })

export const marketRecordItemII = layout('marketRecordItemII.ExportJson', [976, 108], {
  bg: image(488, 54, { outPic: 'ui_clubImg1.png', size: [976, 108] }),
  cell: node(11, 11, {}),
  nameLabel: label(114, 54, { anchor: [0, 0.5], maxWidth: 220 }),
  levelLabel: cell(level),
  typeLabel: cell(type),
  moneyLabel: ingots(money),
  moneyLabel2: ingots(tax),
  timeLabel: cell(time),
})
