import { image, label, layout, node } from '../../layout/layout'

/** The tip stacks its parts, because their heights depend on the skill. */
export const skillTip = layout('skillTip.ExportJson', [355, 329], {
  bgImg: image(0, 0, { anchor: [0, 0], frame: 'boardNew/ui_board1.png', size: [355, 329] }),

  headLayer: node(0, 0, {}),
  nameLabel: label(177, -26, { in: 'headLayer', fontSize: 22 }),
  cellImg: node(134.5, -148, { in: 'headLayer' }),

  textBg: image(11, 0, { anchor: [0, 0], frame: 'boardNew/ui_board18.png', size: [333, 100], color: 0x888888 }),
})
