import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { getDotValue } from '../../../core/utils/numberTexts'
import { COLORTYPE } from '../../../data/types/ColorType'
import { platform } from '../../../platform/Platform'
import { NxNode } from '../../../ui/display/NxNode'
import { RichLabel } from '../../../ui/text/RichLabel'
import { AnswerItemView } from './AnswerItemView'
import type { answerView } from './AnswerView.layout'

const TIP = { x: 538.5, y: 110, width: 446 }
const places = [
  { letter: 'C', x: 454, y: 185 },
  { letter: 'D', x: 766, y: 185 },
  { letter: 'A', x: 454, y: 317 },
  { letter: 'B', x: 766, y: 317 },
]
/** Possible orders of the answers. They differ between players, so nobody can pass on a letter. */
const orders = [
  [0, 1, 2, 3],
  [1, 0, 3, 2],
  [2, 1, 0, 3],
  [3, 0, 1, 2],
  [0, 3, 2, 1],
  [1, 2, 3, 0],
  [2, 3, 0, 1],
  [3, 1, 2, 0],
]

/** The question with its answers and a tip, or the player's results after the last question. */
export class AnswerView extends NxNode<typeof answerView> {
  private readonly tip = this.getChildByName('question').addChild(new RichLabel(TIP.width, '', COLORTYPE.white))
  private readonly items = places.map((place, i) => this.newItem(place, orderOfAnswers()[i] ?? i))
  private chosen: AnswerItemView | undefined
  private shownNum = 0
  private secondsLeft = 0

  constructor() {
    super('AnswerView.ExportJson')
    const { answerInfo, eventTypes } = gameData
    this.tip.setPosition(TIP.x, TIP.y)
    this.listen(answerInfo, eventTypes.answer_state_update, this.onRecorded)
    this.listen(answerInfo, eventTypes.answer_info_update, this.showGains)
    this.listen(answerInfo, eventTypes.answer_result_update, this.showResult)
    this.showGains()
  }
  private newItem({ letter, x, y }: (typeof places)[number], place: number) {
    const item = this.getChildByName('question').addChild(new AnswerItemView(letter, place))
    item.setPosition(x, y)
    item.addListener(this, () => this.choose(item))
    return item
  }

  /** Shows the latest state from the server. */
  update() {
    const { answerInfo } = gameData
    const { num, questionId } = answerInfo
    const isEnd = answerInfo.isEnd()
    this.getChildByName('question').setVisible(!isEnd)
    this.getChildByName('result').setVisible(isEnd)
    this.getChildByName('numLabel').setString(num)
    this.getChildByName('questionContentLabel').setString(app.descriptionTable.getDescription(questionId))
    this.showResult()
    for (const item of this.items) item.update()
    if (num === this.shownNum) return
    this.shownNum = num
    // The player may have answered before reopening the window.
    this.mark(this.items.find(({ isUserChoose }) => isUserChoose))
  }

  private showGains() {
    const { score, exp, copper } = gameData.answerInfo
    this.getChildByName('scoreLabel').setString(`获得积分：${score}`)
    this.getChildByName('expLabel').setString(`获得经验：${getDotValue(exp)}`)
    this.getChildByName('goldLabel').setString(`获得铜钱：${getDotValue(copper)}`)
  }
  private showResult() {
    this.getChildByName('desLabel').setString(gameData.answerInfo.resultText)
  }

  // Tips

  setTips(seconds: number) {
    this.secondsLeft = seconds
    this.tip.setString(tipOf(`[${COLORTYPE.redStr}]${seconds}[-]`), true, true)
  }

  private choose(item: AnswerItemView) {
    const { answerInfo } = gameData
    if (answerInfo.isEnd()) return say('活动已结束')
    if (!answerInfo.getState() || item === this.chosen) return
    this.mark(item)
    app.commonMessageSender.sendAnswer(item.id)
    say('已锁定选项，耐心等待揭晓吧！')
  }
  /** After several quick answers, the server may have recorded an earlier one. */
  private onRecorded() {
    const { firstChoice, secondChoice } = gameData.answerInfo
    const recorded = this.items.find(({ id }) => id && id === (secondChoice || firstChoice))
    if (recorded) this.mark(recorded)
    this.setTips(this.secondsLeft)
  }
  private mark(item: AnswerItemView | undefined) {
    this.chosen?.selected(false)
    this.chosen = item
    item?.selected(true)
  }
}

/** Returns the order of the answers. It is chosen once and kept until the client restarts. */
function orderOfAnswers(): readonly number[] {
  const { answerInfo } = gameData
  answerInfo.randomArr ??= orders[Math.floor(platform.random() * orders.length)]
  return answerInfo.randomArr ?? []
}

function tipOf(seconds: string) {
  const { answerInfo } = gameData
  const canChoose = answerInfo.getState() === 1
  switch (answerInfo.round) {
    case 1:
      return canChoose ? `第一轮选择，剩余${seconds}秒` : `已锁定答案，${seconds}秒后揭晓第一轮答案票选`
    case 2:
      return canChoose ? `亮票！${seconds}秒内可更换一次答案` : `已更换答案，${seconds}秒后揭晓最终结果`
    default:
      return `答案揭晓，${seconds}秒后进入下一题`
  }
}
