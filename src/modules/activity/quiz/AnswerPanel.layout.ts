import { button, image, label, layout, listView, node, sprite, windowTitle } from '../../../ui/layout/layout'

const gain = (x: number, text: string) => label(x, 80, { fontSize: 18, color: 0x795547, text })
const amount = (x: number) => label(x, 54, { fontSize: 20, maxWidth: 104 })
/** x of the three gains. */
const gainX = { score: 151.5, exp: 261.5, gold: 371.5 }

const rules = '答案不问对错：选的人最多，便是大话答案。\n第一轮亮票之后，还能改一次主意。'

/** On the left the quiz master, notices about other players and the own gains; on the right the question. */
export const answerPanel = layout('AnswerPanel.ExportJson', [1200, 720], {
  bigBg: sprite(600, 360, { outPic: 'mainPanelBg2.png' }),
  titleLabel: windowTitle('大话江湖'),
  backBtn: button(1095, 681, { frame: 'btnNew/ui_closeBtn.png' }),

  Image_27: sprite(261.5, 564, { outPic: 'answer/ui_1.png' }),
  noticeBg: image(261.5, 292, { frame: 'plate/sheet.png', size: [331, 362] }),
  noticeList: listView(109, 127, { size: [308, 330] }),
  gainBg: image(261.5, 65.5, { frame: 'plate/foot.png', size: [331, 59] }),
  scoreTitle: gain(gainX.score, '积分'),
  expTitle: gain(gainX.exp, '经验'),
  goldTitle: gain(gainX.gold, '铜钱'),
  scoreLabel: amount(gainX.score),
  expLabel: amount(gainX.exp),
  goldLabel: amount(gainX.gold),

  sceneBg: sprite(761.5, 337.5, { outPic: 'answer/answerBg.png' }),
  ready: node(0, 0, { visible: false }),
  readyBg: image(761.5, 408, { in: 'ready', frame: 'barNew/ui_bar26.png', size: [400, 44] }),
  readyLabel: label(761.5, 408, { in: 'ready', fontSize: 26, color: 0xf3ebdf, shadow: true, text: '距离首题揭晓' }),
  rulesBg: image(761.5, 142, { in: 'ready', frame: 'barNew/ui_bar26.png', size: [612, 76] }),
  rulesLabel: label(761.5, 142, { in: 'ready', fontSize: 22, color: 0xf3ebdf, shadow: true, text: rules }),
  countPos: node(761.5, 275, {}),
})
