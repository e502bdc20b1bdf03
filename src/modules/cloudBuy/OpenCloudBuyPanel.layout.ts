import { button, image, label, mainButton, node, popup, sideButton, sprite } from '../../ui/layout/layout'

const cell = (place: number) => node(401 + 94 * place, 270, { size: [86, 86] })
const caption = (y: number, text: string) => label(411, y, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text })
const value = (x: number, y: number) => label(x, y, { anchor: [0, 0.5], fontSize: 20 })
const onScene = { anchor: [0, 0.5] as [number, number], shadow: true as const }

/** The grand prize on its stone. Next to it, the small prize of each share, recent buyers and the button. */
export const openCloudBuyPanel = popup('openCloudBuyPanel.ExportJson', [1012, 500], '云购', {
  bg: image(506, 250, { outPic: 'cloudBuy/cloudBuyPanelBg.png' }),
  bigAwardCell: node(153.5, 198, { size: [86, 86], scale: 1.2 }),
  prizeFoot: image(205.5, 79, { frame: 'plate/dusk.png', size: [325, 72] }),
  prizeCaption: label(108, 97, { ...onScene, fontSize: 22, color: 0xf6dfa4, text: '云购大奖' }),
  periodLabel: label(196, 97, { ...onScene, fontSize: 20, color: 0xf3ebdf }),
  valueCaption: label(128, 64, { ...onScene, fontSize: 20, color: 0xf6dfa4, text: '价值' }),
  valueIcon: sprite(190, 64, { frame: 'iconNew/ui_moneyIcon0.png', scale: 0.8 }),
  valueLabel: label(212, 64, { ...onScene, fontSize: 20, color: 0xf3ebdf }),

  awardSheet: image(679, 342, { frame: 'plate/sheet.png', size: [584, 192] }),
  awardCaption: label(411, 398, { anchor: [0, 0.5], fontSize: 22, color: 0x64312c, text: '每份云购可得' }),
  descriptionBtn: button(940, 398, { frame: 'iconNew/ui_iconImg2.png' }),
  cell_0: cell(0),
  cell_1: cell(1),
  cell_2: cell(2),
  cell_3: cell(3),
  cell_4: cell(4),
  cell_5: cell(5),

  noticeBand: image(605, 203, { frame: 'barNew/ui_bar26.png', size: [436, 44] }),
  awardLogBtn: sideButton(901, 203, { text: '中奖记录' }),

  saleSheet: image(679, 102, { frame: 'plate/sheet.png', size: [584, 124] }),
  preTimeLabel: caption(138, '活动倒计时：'),
  timeLabel: value(535, 138),
  preTotalNumLabel: caption(102, '开奖剩余份数：'),
  totalNumLabel: value(555, 102),
  preSelfNumLabel: caption(66, '您已购买：'),
  selfNumLabel: value(514, 66),
  tipsLabel: label(852, 138, { fontSize: 18, color: 0x795547, text: '（14:00后不限购买份数）' }),
  buyBtn: mainButton(861, 84),
  buyCaption: label(54, 27, { in: 'buyBtn', fontSize: 24, text: '购买' }),
  buyIcon: sprite(106, 27, { in: 'buyBtn', frame: 'iconNew/ui_moneyIcon0.png', scale: 0.8 }),
  moneyLabel: label(124, 27, { in: 'buyBtn', anchor: [0, 0.5], fontSize: 24 }),
})
