import { image, label, layout, sprite } from '../../ui/layout/layout'

/** Positions count from the middle of the panel. */
export const guideFunPrePanel = layout('guideFunPrePanel.ExportJson', [0, 0], {
  ground: image(0, 0, { frame: 'plate/float.png', size: [420, 96] }),
  icon: sprite(-158, 0, {}),
  description: label(-108, 16, { anchor: [0, 0.5], fontSize: 22, color: 0xeacfb6 }),
  levelLabel: label(-108, -18, { anchor: [0, 0.5], fontSize: 22, color: 0xff8070 }),
})
