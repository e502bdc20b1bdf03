import { image, label, mainButton, popup } from '../../ui/layout/layout'

const MIDDLE = 257
const cell = (i: number) => image(MIDDLE + 94 * (i - 1.5), 176, { frame: 'cellNew/ui_cellImg1.png' })

/** The next reward for staying online, and the remaining time. */
export const onlineAwardPanel = popup('onlineAwardPanel.ExportJson', [514, 346], '在线奖励', {
  nameLabel: label(MIDDLE, 262, { fontSize: 22, maxWidth: 430 }),
  well: image(MIDDLE, 176, { frame: 'plate/well.png', size: [384, 102] }),
  cell1: cell(0),
  cell2: cell(1),
  cell3: cell(2),
  cell4: cell(3),
  getBtn: mainButton(MIDDLE, 66, { text: '领取' }),
})
