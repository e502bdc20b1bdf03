import { image, label, mainButton, node, popup } from '../../../ui/layout/layout'

const heading = (y: number, text: string) => label(84, y, { anchor: [0, 0.5], color: 0x64312c, text })

export const clubEndRewardPanel = popup('clubEndRewardPanel.ExportJson', [880, 550], '终结奖励', {
  buffBg: image(440, 408, { frame: 'plate/sheet.png', size: [796, 150] }),
  buffTitle: heading(434, '盟主加成'),
  buffLabel: label(315, 434, { anchor: [0, 0.5] }),
  buffNote: label(315, 386, {
    anchor: [0, 0.5],
    fontSize: 18,
    color: 0x795547,
    text: '连胜越多，盟主帮派越强，终结它的奖励也越丰厚',
  }),
  awardBg: image(440, 215, { frame: 'plate/sheet.png', size: [796, 204] }),
  awardTitle: heading(215, '终结连胜可得'),
  awardPos: node(315, 172, { depth: 10 }),
  allotBtn: mainButton(752, 63, { text: '分配', visible: false }),
})
