import { app, gameData } from '../../../core/app'
import { SecondCounter } from '../../../core/SecondCounter'
import { getDotValue } from '../../../core/utils/numberTexts'
import { TIMINGACTIVITYTPYE } from '../../../data/types/TimingActivityType'
import { QuizPresence } from '../../../net/activity/sceneActivityMessages'
import { notifyAtEnd } from '../../../ui/display/notifyAtEnd'
import { onQuietPress } from '../../../ui/display/onPress'
import { NumbersView } from '../../../ui/number/NumbersView'
import { BasePanel } from '../../../ui/panels/BasePanel'
import { AnswerNoticeItemView } from './AnswerNoticeItemView'
import type { answerPanel } from './AnswerPanel.layout'
import { AnswerView } from './AnswerView'

const { QUESTION } = TIMINGACTIVITYTPYE
const DIGIT_WIDTH = 105
/** Number of notices that fit into view. */
const AT_ONCE = 8
/** Number of older notices that are added in each frame. */
const PER_FRAME = 4

/** The quiz of the whole server, from the countdown to the results. */
export class AnswerPanel extends BasePanel<typeof answerPanel> {
  private readonly notices = this.getChildByName('noticeList')
  private readonly count = this.getChildByName('countPos').addChild(new NumbersView('answer/{0}.png'))
  private readonly counter = this.keep(new SecondCounter((left) => this.showTime(left)))
  private readonly earlier = gameData.answerInfo.noticeList.slice(0, -AT_ONCE)
  /** `undefined` before the first question. */
  private question: AnswerView | undefined

  constructor() {
    super('AnswerPanel.ExportJson')
    const { answerInfo, activityIconInfo, eventTypes } = gameData
    for (const text of answerInfo.noticeList.slice(-AT_ONCE)) this.addNotice(text)
    this.everyFrame(this.addEarlier)
    onQuietPress(this.getChildByName('backBtn'), () => this.askToLeave())
    this.listen(answerInfo, eventTypes.answer_info_update, this.showGains)
    this.listen(answerInfo, eventTypes.answer_maininfo_update, this.update)
    this.listen(answerInfo, eventTypes.answer_notice_update, ({ data: text }) => this.addNotice(text))
    this.listen(activityIconInfo, eventTypes.mainmenu_activityIconUpdate, this.endWithQuiz)
    this.listen(app.eventBus, eventTypes.global_socketClosed, () => activityIconInfo.inviteAgain(QUESTION))
    this.showGains()
    this.endWithQuiz()
    app.commonMessageSender.sendAnswer(QuizPresence.come)
    notifyAtEnd(this, () => app.commonMessageSender.sendAnswer(QuizPresence.leave))
  }

  private askToLeave() {
    if (gameData.answerInfo.isEnd()) return this.dispose()
    const okHandler = () => this.dispose()
    gameData.ask('退出将错过题目及大量经验和铜钱奖励，大侠三思啊！', okHandler)
  }

  private showGains() {
    const { score, exp, copper } = gameData.answerInfo
    this.getChildByName('scoreLabel').setString(score)
    this.getChildByName('expLabel').setString(getDotValue(exp))
    this.getChildByName('goldLabel').setString(getDotValue(copper))
  }
  private addNotice(text: string) {
    this.notices.pushItem(new AnswerNoticeItemView(text))
    this.notices.jumpToBottomEnd()
  }

  /** Adds some of the earlier notices above the present ones. */
  private addEarlier() {
    const items = this.notices.getItems()
    for (const text of this.earlier.splice(-PER_FRAME).reverse()) {
      this.notices.pushItem(new AnswerNoticeItemView(text))
      items.unshift(...items.splice(-1))
    }
    this.notices.jumpToBottomEnd()
    if (!this.earlier.length) app.ticker.removeFrameCallback(this.addEarlier, this)
  }

  private endWithQuiz() {
    if (gameData.answerInfo.isEnd()) this.update()
  }
  private update() {
    const { answerInfo } = gameData
    const isWaiting = answerInfo.num < 1 && !answerInfo.isEnd()
    this.getChildByName('ready').setVisible(isWaiting)
    if (isWaiting) {
      // The window may still be open from the previous quiz.
      this.question?.dispose()
      this.question = undefined
    } else {
      this.question ??= this.addChild(new AnswerView())
      this.question.update()
    }
    this.counter.start(answerInfo.time)
  }
  private showTime(left: number) {
    this.question?.setTips(left)
    this.count.setNum(this.question || !left ? '' : left, DIGIT_WIDTH)
  }
}
