import { image, label, mainButton, popup, secondButton } from '../../../ui/layout/layout'

const [now, next] = [178, 130]
const plate = (y: number) => image(257, y, { frame: 'plate/price.png', size: [430, 42] })
const badge = (y: number) => image(84, y, { frame: 'plate/vip.png' })
const badgeLevel = { fontSize: 18, color: 0xf6dfa4 }

/** The question, the limit at the player's VIP level, and the next level with a higher limit. */
export const copyBuyNumView = popup('copyBuyNumView.ExportJson', [514, 346], '购买次数', {
  nowBg: plate(now),
  vipFrom: badge(now),
  vipFromLabel: label(50, 14, { in: 'vipFrom', ...badgeLevel }),
  txtBuy0: label(134, now, { anchor: [0, 0.5], fontSize: 20 }),
  nextBg: plate(next),
  vipTo: badge(next),
  vipToLabel: label(50, 14, { in: 'vipTo', ...badgeLevel }),
  txtBuy1: label(134, next, { anchor: [0, 0.5], fontSize: 20, color: 0x795547 }),
  txtMax: label(257, next, { fontSize: 20, color: 0x795547, text: '已是最高次数' }),
  cancelBtn: secondButton(148, 58, { text: '取消' }),
  btnDo: mainButton(366, 58, { text: '购买' }),
})
