import { image, label, layout } from '../../../ui/layout/layout'

const LOWER = 24
const caption = (x: number, text = '') => label(x, LOWER, { anchor: [0, 0.5], text, fontSize: 18, color: 0x795547 })
const gain = (x: number, maxWidth: number) =>
  label(x, LOWER, { anchor: [0, 0.5], fontSize: 20, maxWidth, color: 0x1f8a2b })

/** The question, and below it the remaining time and the gains. */
export const clubQuestionStrip = layout('clubQuestionStrip.ExportJson', [480, 117], {
  answerDesc: label(24, 78, { anchor: [0, 0.5], fontSize: 22, box: [432, 0], align: 'left', color: 0x64312c }),
  activityTip: caption(24),
  activityTime: label(104, LOWER, { anchor: [0, 0.5], fontSize: 20, color: 0x64312c }),
  expLabel: caption(178, '经验'),
  addExpLabel: gain(220, 110),
  banggongLabel: caption(346, '帮贡'),
  addBanggongLabel: gain(388, 76),
  stripLine: image(240, 2, { frame: 'boardNew/ui_board53.png', size: [480, 4] }),
})
