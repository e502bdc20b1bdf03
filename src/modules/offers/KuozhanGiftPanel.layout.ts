import { image, label, mainButton, node, popup } from '../../ui/layout/layout'

const MIDDLE = 280
const cell = (i: number) => node(MIDDLE + 94 * (i - 2), 218, { anchor: [0.5, 0.5], size: [86, 86] })

/** The rewards for downloading the whole game. */
export const kuozhanGiftPanel = popup('kuozhanGiftPanel.ExportJson', [560, 400], '资源礼包', {
  tipLabel1: label(MIDDLE, 312, { text: '下载资源拓展包，领取丰厚奖励', fontSize: 22, color: 0x64312c }),
  well: image(MIDDLE, 218, { frame: 'plate/well.png', size: [478, 102] }),
  cell1: cell(0),
  cell2: cell(1),
  cell3: cell(2),
  cell4: cell(3),
  cell5: cell(4),
  tipLabel2: label(MIDDLE, 134, { fontSize: 18, color: 0x795547 }),
  btn1: mainButton(MIDDLE, 72, { size: [124, 60], fontSize: 22, text: '立即下载' }),
})
