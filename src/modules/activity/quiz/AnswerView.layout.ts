import { image, label, layout, node, sprite } from '../../../ui/layout/layout'

const question = { in: 'question' } as const
const result = { in: 'result' } as const

/** Covers the whole window. The answers stand between question and tip. */
export const answerView = layout('AnswerView.ExportJson', [1200, 720], {
  question: node(0, 0, {}),
  titleBg: image(760, 536, { ...question, frame: 'boardNew/ui_board39.png', size: [612, 174] }),
  titleBg2: sprite(740, 595, { ...question, outPic: 'answer/ui_4.png' }),
  numLabel: label(782, 595, { ...question, anchor: [0, 0.5], fontSize: 26, color: 0x64312c }),
  questionContentLabel: label(760, 522, { ...question, fontSize: 24, box: [564, 96] }),
  tipsBg: image(761.5, 123, { ...question, frame: 'barNew/ui_bar26.png', size: [612, 44] }),

  result: node(0, 0, { visible: false }),
  resultcontentBg: image(760, 337.5, { ...result, frame: 'boardNew/ui_board39.png', size: [480, 320] }),
  resultTitleBg: sprite(760, 454, { ...result, outPic: 'answer/ui_3.png' }),
  scoreLabel: label(760, 396, result),
  expLabel: label(760, 358, result),
  goldLabel: label(760, 320, result),
  line: image(760, 285, { ...result, frame: 'boardNew/ui_board53.png', size: [430, 4] }),
  desLabel: label(760, 236, { ...result, color: 0x64312c, box: [430, 80] }),
})
