import { image, label, layout, mainButton, node, sprite } from '../../ui/layout/layout'

/** A letter with a field for a gift code. */
export const welfareConvertPanel = layout('welfareConvertPanel.ExportJson', [1200, 720], {
  bg: sprite(588, 337.5, { outPic: 'welfare/ui_welfareGiftViewBg.png' }),
  sheet: image(588, 337.5, { frame: 'plate/letter.png', size: [560, 330] }),
  titleLabel: label(588, 462, { fontSize: 26, color: 0x64312c, text: '礼包兑换' }),
  line0: image(588, 432, { frame: 'boardNew/ui_board53.png', size: [310, 4] }),
  noteLabel: label(588, 396, { fontSize: 20, color: 0x795547, text: '输入礼包码，即可领取其中好礼' }),
  inputBg: image(588, 330, { frame: 'boardNew/ui_board2.png', size: [450, 50] }),
  labelLayer: node(363, 305, { size: [450, 50] }),
  getBtn: mainButton(588, 236, { text: '兑换' }),
})
