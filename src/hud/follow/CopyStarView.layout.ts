import { image, label, layout, sprite } from '../../ui/layout/layout'

const white = 0xf3ebdf

export const copyStarView = layout('copyStarView.ExportJson', [229, 64], {
  bg: image(114.5, 32, { frame: 'plate/float.png', size: [229, 64] }),
  starIcon: sprite(36, 32, { frame: 'iconNew/ui_copyStar3.png', depth: 3 }),
  timeLabel: label(66, 32, { anchor: [0, 0.5], fontSize: 16, color: white, shadow: true }),
  targetLabel: label(66, 32, { anchor: [0, 0.5], fontSize: 16, color: white, shadow: true }),
})
