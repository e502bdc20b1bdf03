import { image, label, layout, node, sprite } from '../../ui/layout/layout'

export const sceneTaskAdtRewardPanel = layout('sceneTaskAdtRewardPanel.ExportJson', [796, 230], {
  bg: image(398, 115, { outPic: 'commonRewardPanelBg.png', size: [760, 230] }),
  wordPic: sprite(398, 186, { outPic: 'taskFinishWord.png' }),
  despLabel: label(398, 138, { color: 0xf3ebdf, shadow: true }),
  awardPos: node(398, 71, {}),
})
