import { image, mainButton, popup } from '../../ui/layout/layout'

const MIDDLE = 280
const cell = (i: number) => image(MIDDLE + 98 * ((i % 5) - 2), i < 5 ? 290 : 192, { frame: 'cellNew/ui_cellImg1.png' })

/** The rewards of an activity. */
export const activeAwardTips = popup('activeAwardTips.ExportJson', [560, 400], '活动奖励', {
  well: image(MIDDLE, 241, { frame: 'plate/well.png', size: [494, 200] }),
  cell1: cell(0),
  cell2: cell(1),
  cell3: cell(2),
  cell4: cell(3),
  cell5: cell(4),
  cell6: cell(5),
  cell7: cell(6),
  cell8: cell(7),
  cell9: cell(8),
  cell10: cell(9),
  okBtn: mainButton(MIDDLE, 72, { text: '确定' }),
})
