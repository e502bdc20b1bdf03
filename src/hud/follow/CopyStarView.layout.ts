import { image, label, layout, sprite } from '../../ui/layout/layout'

const white = 0xf3ebdf

export const copyStarView = layout('copyStarView.ExportJson', [229, 44], {
  bg: image(114.5, 22, { frame: 'plate/float.png', size: [229, 44] }),
  starIcon: sprite(36, 22, { frame: 'iconNew/ui_copyStar3.png', scale: 0.55, depth: 3 }),
  timeLabel: label(66, 22, { anchor: [0, 0.5], fontSize: 16, color: white, shadow: true }),
  targetLabel: label(66, 22, { anchor: [0, 0.5], fontSize: 16, color: white, shadow: true }),
})
