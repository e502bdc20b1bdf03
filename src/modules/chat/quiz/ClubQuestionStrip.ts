import { app, gameData } from '../../../core/app'
import type { EventOf } from '../../../core/GameEvent'
import { SecondCounter } from '../../../core/SecondCounter'
import { SECONDS } from '../../../core/utils/times'
import { TIMINGACTIVITYTPYE } from '../../../data/types/TimingActivityType'
import { NxNode } from '../../../ui/display/NxNode'
import { onPress } from '../../../ui/display/onPress'
import type { clubQuestionStrip } from './ClubQuestionStrip.layout'

const { CLUB_QUESTION } = TIMINGACTIVITYTPYE
const QUIZ_OVER = 2
const UNKNOWN = -1
/** Seconds before the end at which the guild is warned. */
const WARNINGS = [15, 10, 5]

/** The strip of the guild quiz: remaining time, question and gains. */
export class ClubQuestionStrip extends NxNode<typeof clubQuestionStrip> {
  private readonly counter = this.keep(new SecondCounter((left) => this.count(left)))
  private hasBegun = false

  /** `changed` is called whenever the quiz may have begun or ended. `clubInfo.isClubQuestionAct` then says which. */
  constructor(private readonly changed: () => void) {
    super('clubQuestionStrip.ExportJson')
    const { activityIconInfo, clubInfo, selfPlayerInfo, eventTypes } = gameData
    this.listen(activityIconInfo, eventTypes.mainmenu_activityIconUpdate, this.onActivity)
    this.listen(activityIconInfo, eventTypes.mainmenu_activityIconRemove, this.onActivity)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_clubUpdate, this.updateActivityState)
    this.listen(clubInfo, eventTypes.updateClubQuestionInfo, this.updateActivityView)
    this.listen(clubInfo, eventTypes.updateClubQuestionAdward, this.updateClubQuestionAdward)
    onPress(this, () => {})
    this.updateActivityState()
  }

  /** The announced or running quiz. `undefined` for players without a guild. */
  private get quiz() {
    const quiz = gameData.activityIconInfo.timedIcons.get(CLUB_QUESTION)
    const isOver = !quiz || quiz.state === QUIZ_OVER || quiz.endTime <= gameData.serverTime.getSecondsOfDay()
    return isOver || gameData.selfPlayerInfo.clubId <= 0 ? undefined : quiz
  }
  private onActivity({ data: type }: EventOf<'mainmenu_activityIconUpdate' | 'mainmenu_activityIconRemove'>) {
    if (type === CLUB_QUESTION) this.updateActivityState()
  }
  private updateActivityState() {
    const { quiz } = this
    const { clubInfo, serverTime } = gameData
    clubInfo.isClubQuestionAct = quiz !== undefined
    if (quiz) {
      const now = serverTime.getSecondsOfDay()
      this.hasBegun = quiz.startTime <= now
      this.getChildByName('activityTip').setString(this.hasBegun ? '活动结束' : '活动开始')
      this.updateActivityView()
      this.counter.start((this.hasBegun ? quiz.endTime : quiz.startTime) - now)
    } else {
      this.counter.dispose()
      // Forget the old question, so that the next quiz starts fresh.
      Object.assign(clubInfo, { questionId: UNKNOWN, clubAddTotalExp: 0, clubAddTotalBanggong: 0 })
    }
    this.updateClubQuestionAdward()
    this.changed()
  }

  private count(left: number) {
    if (!left) return this.updateActivityState()
    this.getChildByName('activityTime').setString(`${left}S`)
    if (!this.hasBegun) return this.invite(Math.ceil(left / SECONDS.minute))
    if (gameData.clubInfo.questionId === UNKNOWN) app.clubMessageSender.sendClubQuestionInfo()
    if (WARNINGS.includes(left)) gameData.chatInfo.addActivityItem(`本次酒宴将在${left}秒后结束，期待再次共饮!`)
  }
  private invite(minutes: number) {
    const text = `${minutes}分钟后将举行丰盛的酒宴，进入酒宴大厅均可享受经验加成，获得大量帮贡！`
    this.getChildByName('answerDesc').setString(text)
  }

  /** Shows no question after the last one. */
  private updateActivityView() {
    const { questionId, questionCount } = gameData.clubInfo
    if (questionId === UNKNOWN) return
    const question = gameData.templates.clubQuestionTemplateList.getTempInfo(questionId)?.question
    this.getChildByName('answerDesc').setString(question ? `${questionCount}、${question}` : '')
  }
  private updateClubQuestionAdward() {
    const { clubAddTotalExp, clubAddTotalBanggong } = gameData.clubInfo
    this.getChildByName('addExpLabel').setString(`+${clubAddTotalExp}`)
    this.getChildByName('addBanggongLabel').setString(`+${clubAddTotalBanggong}`)
  }
}
