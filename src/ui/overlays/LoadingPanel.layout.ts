import { image, label, layout, sprite } from '../layout/layout'

export const loadingPanel = layout('loadingPanel.ExportJson', [1280, 720], {
  /** Hides the map while the picture is still loading. */
  maskBg: image(640, 360, { frame: 'boardNew/ui_blackBoard.png', size: [1280, 720] }),
  bg: sprite(640, 360, {}),
  tipsBg: image(640, 112, { frame: 'boardNew/ui_board106.png', size: [900, 40] }),
  tipsLabel: label(640, 112, { fontSize: 22, color: 0xfbf3e0, shadow: true }),
})
