import { image, label, mainButton, popup, secondButton } from '../../../ui/layout/layout'

const plateY = { now: 178, next: 130 }
const plate = (y: number) => image(257, y, { frame: 'plate/price.png', size: [430, 42] })
const badge = (y: number) => image(84, y, { frame: 'plate/vip.png' })
const badgeLevel = { fontSize: 18, color: 0xf6dfa4 }

/** The question, the limit at the player's VIP level, and the next level with a higher limit. */
export const copyBuyNumView = popup('copyBuyNumView.ExportJson', [514, 346], '购买次数', {
  nowBg: plate(plateY.now),
  vipFrom: badge(plateY.now),
  vipFromLabel: label(50, 14, { in: 'vipFrom', ...badgeLevel }),
  txtBuy0: label(134, plateY.now, { anchor: [0, 0.5], fontSize: 20 }),
  nextBg: plate(plateY.next),
  vipTo: badge(plateY.next),
  vipToLabel: label(50, 14, { in: 'vipTo', ...badgeLevel }),
  txtBuy1: label(134, plateY.next, { anchor: [0, 0.5], fontSize: 20, color: 0x795547 }),
  txtMax: label(257, plateY.next, { fontSize: 20, color: 0x795547, text: '已是最高次数' }),
  cancelBtn: secondButton(148, 58, { text: '取消' }),
  btnDo: mainButton(366, 58, { text: '购买' }),
})
