import { image, label, layout, mainButton, node } from '../../../ui/layout/layout'

const caption = (x: number, text: string) =>
  label(x, 43, { in: 'rewardContainer', anchor: [0, 0.5], fontSize: 20, color: 0x795547, text })

/** The chapters or stages, and below them the rewards of the selected stage. */
export const copyLongWenTabPanel = layout('copyLongWenTabPanel.ExportJson', [1200, 720], {
  contentPos: node(96, 150, {}),
  foot: image(588, 90, { frame: 'plate/sheet.png', size: [984, 108] }),
  rewardTipsLabel: label(120, 90, { anchor: [0, 0.5], fontSize: 20, color: 0x795547, text: '选择章回，可查看奖励' }),
  rewardContainer: node(120, 47, { visible: false }),
  Label_21: caption(0, '首通可得'),
  cellRewardPos: node(96, 0, { in: 'rewardContainer', depth: 10 }),
  Label_22: caption(362, ''),
  longWenRewardPos: node(535, 43, { in: 'rewardContainer' }),
  fightBtn: mainButton(974, 90, { text: '挑战' }),
})
