import { image, label, layout, sprite } from '../../ui/layout/layout'

export const openFunctionPanel = layout('openFunctionPanel.ExportJson', [514, 346], {
  broad: image(257, 173, { frame: 'boardNew/ui_board1.png', size: [514, 346] }),
  flagImg: sprite(257, 322, {}),
  light: sprite(257, 190, { outPic: 'club/ui_brightImg.png' }),
  iconImg: sprite(257, 196, { scale: 1.3 }),
  titleLabel: label(257, 108, { fontSize: 24, color: 0x64312c }),
  tipsLabel: label(250, 64, { anchor: [1, 0.5], fontSize: 20, color: 0x795547 }),
  skillLabel: label(256, 64, { anchor: [0, 0.5], fontSize: 20 }),
})
