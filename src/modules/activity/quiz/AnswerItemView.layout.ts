import { image, label, layout } from '../../../ui/layout/layout'

export const answerItemView = layout('AnswerItemView.ExportJson', [300, 120], {
  bg: image(150, 60, { frame: 'boardNew/ui_board39.png', size: [300, 120] }),
  selectedBg: image(150, 60, { frame: 'plate/chosen.png', size: [300, 120], visible: false }),
  numLabel: label(24, 68, { anchor: [0, 0.5], fontSize: 26, color: 0x64312c }),
  answerLabel_0: label(66, 68, { anchor: [0, 0.5], fontSize: 24, maxWidth: 214 }),
  rateBg: image(150, 25, { frame: 'plate/price.png', size: [284, 34], visible: false }),
  rateLabel: label(150, 25, { fontSize: 20 }),
})
