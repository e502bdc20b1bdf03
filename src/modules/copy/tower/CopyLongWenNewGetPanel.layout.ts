import { layout, node, sprite } from '../../../ui/layout/layout'

export const copyLongWenNewGetPanel = layout('copyLongWenNewGetPanel.ExportJson', [886, 451], {
  bgPos: sprite(443, 170, { outPic: 'commonAwardPanel/awardBack.png' }),
  head0: sprite(443, 240, { outPic: 'commonAwardPanel/award1.png' }),
  head2: sprite(443, 364, { outPic: 'open_reward.png' }),
  iconPos: node(0, 130, { depth: 11 }),
})
