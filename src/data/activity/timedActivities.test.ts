import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { app, gameData } from '../../core/app'
import { descriptionFile } from '../../core/DescriptionTable'
import { bytesOf } from '../../core/kinds'
import { MS } from '../../core/utils/times'
import { QuizChoicesAnswer, QuizNoticeAnswer, QuizQuestionAnswer } from '../../net/activity/sceneActivityMessages'
import { ServerTimeAnswer } from '../../net/common/commonMessages'
import { ActivityIconAnswer } from '../../net/world/worldMessages'
import { fill } from '../tables/templateFile'
import { EVENTTYPE } from '../types/EventType'
import { TIMINGACTIVITYTPYE } from '../types/TimingActivityType'

const { QUESTION, WAR_SPORT } = TIMINGACTIVITYTPYE
const LUCKY_DRAW = 40

let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame({ level: 30 })
  fill(gameData.templates.dailyTemplateList, [
    { dailyId: QUESTION, level: 30 },
    { dailyId: WAR_SPORT, level: 31 },
    { dailyId: LUCKY_DRAW, level: 1 },
  ])
})

const setState = (type: number, state: number) =>
  client.receive(ActivityIconAnswer, { type, state, startTime: 0, endTime: 900 })

it('invites players once to each open activity of their level', () => {
  const { activityIconInfo, answerInfo } = gameData
  const announced = dataOf(activityIconInfo, EVENTTYPE.mainmenu_activityIconUpdate)
  expect(answerInfo.isEnd()).toBe(true)
  for (const type of [QUESTION, WAR_SPORT, LUCKY_DRAW, 99]) setState(type, 1)
  expect(announced).toEqual([QUESTION, LUCKY_DRAW])
  const invited = () => [QUESTION, WAR_SPORT, LUCKY_DRAW].filter((type) => activityIconInfo.isShowActivity(type))
  expect([invited(), answerInfo.isEnd()]).toEqual([[QUESTION], false])
  activityIconInfo.setHasClick(QUESTION)
  app.resetGameState()
  setState(QUESTION, 1)
  expect(invited()).toEqual([])
  setState(QUESTION, 2)
  expect(answerInfo.isEnd()).toBe(true)
})

it.each([
  [0, '   [0x04c416]林小雨[-]选择了答案[0xff7200]李白[-]，它会是本轮的大话答案吗？'],
  [1990, '   [0x04c416]林小雨[-]选择了[0x04c416]支持率最低[-]的答案！'],
  [7, '   [0x04c416]林小雨[-]抛弃了[0xff7200]支持率最高[-]的答案！'],
])("shows other players' answers in the quiz (%i)", (kind, text) => {
  app.descriptionTable.init(bytesOf(descriptionFile, [{ key: '301', text: '李白' }]))
  client.receive(QuizNoticeAnswer, { kind, answerId: 301, name: '林小雨' })
  expect(gameData.answerInfo.noticeList).toEqual([text])
  gameData.clearDataWhenCrossDays()
  expect(gameData.answerInfo.noticeList).toEqual([])
})

it("a player's name in the quiz cannot contain a link", () => {
  client.receive(QuizNoticeAnswer, { kind: 1990, answerId: 0, name: '{4$1$1$来$1$0$0$0}' })
  expect(gameData.answerInfo.noticeList[0]).not.toMatch(/\{\d/)
})

it.each([
  [1, 0, 0, 1],
  [1, 301, 0, 0],
  [2, 301, 0, 1],
  [2, 301, 302, 0],
  [3, 0, 0, 0],
])('in round %i with the answers %i and %i, the player can choose: %i', (round, firstChoice, secondChoice, state) => {
  const question = { time: 20, num: 1, questionId: 300, totalNum: 0, answerNumList: [] }
  client.receive(QuizQuestionAnswer, { ...question, round })
  client.receive(QuizChoicesAnswer, { firstChoice, secondChoice })
  expect(gameData.answerInfo.getState()).toBe(state)
})

it.each([
  ['15:59:59', false],
  ['16:00:00', true],
  ['16:30:00', true],
  ['16:30:01', false],
  ['21:29:59', false],
  ['22:00:00', true],
])('at %s an escort pays double: %s', (time, isDouble) => {
  client.receive(ServerTimeAnswer, { time: Date.parse(`2026-03-07T${time}Z`) / MS.second, timeZone: 0 })
  expect(gameData.huSongInfo.isDoubleTime()).toBe(isDouble)
})
