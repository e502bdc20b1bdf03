import { image, label, layout, secondButton, sprite } from '../../ui/layout/layout'

export const matchingPanel = layout('matchingPanel.ExportJson', [514, 346], {
  broad: image(257, 173, { frame: 'boardNew/ui_board1.png', size: [514, 346] }),
  titleImg: sprite(257, 321, { outPic: 'matchTitleBg.png', scale: 0.8 }),
  timeLabel: label(257, 206, { fontSize: 40, color: 0x64312c }),
  tipsLabel: label(257, 148, { fontSize: 20, color: 0x795547, text: '正在寻找队友...' }),
  cancelBtn: secondButton(257, 58, { text: '取消' }),
})
