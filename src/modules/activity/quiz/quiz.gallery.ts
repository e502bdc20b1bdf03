import { app, gameData } from '../../../core/app'
import { TIMINGACTIVITYTPYE } from '../../../data/types/TimingActivityType'
import { becomePlayer } from '../../../gallery/becomePlayer'
import { specimen } from '../../../gallery/gallery'

const names = ['顾长风', '欧阳惊鸿客', '沈青梧', '叶孤鸿']
const tellings = [
  '选择了答案[0xff7200]半个时辰以内[-]，它会是本轮的大话答案吗？',
  '抛弃了[0xff7200]支持率最高[-]的答案！',
  '选择了[0x04c416]支持率最低[-]的答案！',
]

/** Opens a round of the eleventh question, or the countdown with `time` seconds left. */
function open(state: number, round: number, { time = 12, chosen = -1, won = 0 } = {}) {
  becomePlayer()
  const { answerInfo } = gameData
  const type = TIMINGACTIVITYTPYE.QUESTION
  gameData.activityIconInfo.updateActivityIcon({ type, state, startTime: 0, endTime: 900 })
  const { questionId = 0, answerIdArr = [] } = gameData.templates.answerTemplateList.recordsInOrder[10] ?? {}
  answerInfo.noticeList.length = 0
  app.panelManager.showPanel('AnswerPanel')
  if (round) {
    for (let i = 0; i < 9; i++) answerInfo.updateNotice(`   [0x04c416]${names[i % 4]}[-]${tellings[i % 3]}`)
  }
  const votes = [120, 7, 7, 23]
  const answerNumList = answerIdArr.map((id, i) => {
    return { answerId: Number(id), count: votes[i] ?? 0, isChosen: i === chosen }
  })
  const choice = chosen < 0 ? 0 : Number(answerIdArr[chosen])
  answerInfo.updateMainInfo({ time, num: round && 11, round, questionId, totalNum: 157, answerNumList })
  answerInfo.updateState({ firstChoice: choice, secondChoice: round > 2 ? choice : 0 })
  answerInfo.applyUpdate({ score: won ? 200 : 0, exp: won, copper: won })
}

specimen('AnswerPanel', 'before the first question', () => open(1, 0, { time: 28 }))
specimen('AnswerPanel', 'first choice', () => open(1, 1))
specimen('AnswerPanel', 'votes', () => open(1, 2, { chosen: 1, won: 128_400 }))
specimen('AnswerPanel', 'answer', () => open(1, 3, { time: 5, chosen: 0, won: 99_999_999 }))
specimen('AnswerPanel', 'end', () => {
  open(2, 3, { won: 99_999_999 })
  gameData.answerInfo.updateResult('本次答题共获得200积分，名列第1')
})
