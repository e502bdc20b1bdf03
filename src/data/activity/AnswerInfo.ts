import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { TIMINGACTIVITYTPYE } from '../types/TimingActivityType'

interface Question {
  /** Seconds left to answer. */
  time: number
  num: number
  round: number
  questionId: number
  totalNum: number
  answerNumList: readonly { answerId: number; count: number; isChosen: boolean }[]
}
interface Gains {
  score: number
  exp: number
  copper: number
}

/**
 * The quiz of the whole server. All players answer, see how many chose each answer, and may change theirs once. Nothing
 * is reset at login, because the server sends it all again.
 */
export class AnswerInfo extends EventDispatcher implements Question, Gains {
  /** Messages about other players' answers. */
  readonly noticeList: string[] = []

  time = 0
  /** The number of the question. Below 1 before the first one. */
  num = 0
  round = 0
  questionId = 0
  /** Number of answers from all players. */
  totalNum = 0
  answerNumList: Question['answerNumList'] = []

  score = 0
  exp = 0
  copper = 0

  resultText = ''
  // The own answers in the two rounds. 0 = none yet
  firstChoice = 0
  secondChoice = 0
  /** The shuffled order of the answers. The window draws and keeps it. */
  randomArr: readonly number[] | undefined

  updateMainInfo({ time, num, round, questionId, totalNum, answerNumList }: Question) {
    Object.assign(this, { time, num, round, questionId, totalNum, answerNumList })
    this.announce(gameData.eventTypes.answer_maininfo_update)
  }
  applyUpdate({ score, exp, copper }: Gains) {
    Object.assign(this, { score, exp, copper })
    this.announce(gameData.eventTypes.answer_info_update)
  }
  updateNotice(text: string) {
    this.noticeList.push(text)
    this.announce(gameData.eventTypes.answer_notice_update, text)
  }
  updateResult(resultText: string) {
    this.resultText = resultText
    this.announce(gameData.eventTypes.answer_result_update)
  }
  updateState({ firstChoice, secondChoice }: { firstChoice: number; secondChoice: number }) {
    Object.assign(this, { firstChoice, secondChoice })
    this.announce(gameData.eventTypes.answer_state_update)
  }

  /** Each day has its own quiz. */
  clearDataWhenCrossDays() {
    this.noticeList.length = 0
  }

  isEnd() {
    return !gameData.activityIconInfo.isOpen(TIMINGACTIVITYTPYE.QUESTION)
  }
  /** Returns 1 while the player can still answer in this round, otherwise 0. */
  getState() {
    const isWaiting = (this.round === 1 && !this.firstChoice) || (this.round === 2 && !this.secondChoice)
    return Number(isWaiting)
  }
}
