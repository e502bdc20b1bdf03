import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../../content/tables/places'
import { TestClient } from '../../../../test/client'
import { app, gameData } from '../../../core/app'
import { CHANNELTYPE } from '../../../data/types/ChannelType'
import { EVENTTYPE } from '../../../data/types/EventType'
import { TIMINGACTIVITYTPYE } from '../../../data/types/TimingActivityType'
import { ClubQuestionAnswer, ClubQuestionRequest, ClubQuizGainAnswer } from '../../../net/club/clubGoodsMessages'

const { CLUB_QUESTION } = TIMINGACTIVITYTPYE
const { club, world } = CHANNELTYPE
const GUILD = { clubId: 5, clubName: '青云', clubJob: 0, clubLevel: 1 }

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 300 })
  gameData.selfPlayerInfo.setClubInfo(GUILD)
})

/** Announces a quiz that begins in `wait` seconds and lasts 60. */
function announceQuiz(wait: number, state = 1) {
  const startTime = gameData.serverTime.getSecondsOfDay() + wait
  gameData.activityIconInfo.updateActivityIcon({ type: CLUB_QUESTION, state, startTime, endTime: startTime + 60 })
}
const enter = () => app.eventBus.announce(EVENTTYPE.playerInfo_selfInfoUpdate)
function open(channel: number = club) {
  app.eventBus.announce(EVENTTYPE.common_showChatPanel, channel)
  client.tick(60)
}
const close = () => {
  client.tapNamed('closeBtn')
  client.tick(60)
}
const shown = () => ['answerDesc', 'clubQuestionChatView', 'chatView6'].filter((name) => has(name))
const has = (name: string) => client.nodes.some((node) => node.name === name)
const notices = () => gameData.chatInfo.getChannelList(club).map(({ message }) => message)

it.each(['before', 'after'])('shows the quiz from its notice to its end; the notice came %s the chat', (order) => {
  if (order === 'before') announceQuiz(70, 0)
  enter()
  if (order === 'after') announceQuiz(70, 0)
  open()
  expect(client.textOf('answerDesc')).toMatch(/^2分钟后将举行丰盛的酒宴/)
  client.seconds(20)
  expect(client.textOf('answerDesc')).toMatch(/^1分钟后/)
  expect([client.sent(ClubQuestionRequest), client.textOf('activityTip')]).toEqual([[], '活动开始'])

  client.seconds(52)
  expect(client.textOf('activityTip')).toBe('活动结束')
  client.receive(ClubQuestionAnswer, { questionCount: 3, questionId: 2 })
  const asked = client.sent(ClubQuestionRequest).length
  expect(asked).toBeGreaterThan(1)
  client.receive(ClubQuizGainAnswer, { exp: 3000, contribution: 30 })
  client.seconds(3)
  expect(client.textOf('answerDesc')).toBe('3、兵器中被称为“百兵之君”的是？')
  expect(['addExpLabel', 'addBanggongLabel'].map((name) => client.textOf(name))).toEqual(['+3000', '+30'])
  expect(client.sent(ClubQuestionRequest)).toHaveLength(asked)
  client.receive(ClubQuestionAnswer, { questionCount: 11, questionId: 0 })
  expect(client.textOf('answerDesc')).toBe('')

  client.seconds(60)
  expect(notices()).toEqual([15, 10, 5].map((left) => `本次酒宴将在${left}秒后结束，期待再次共饮!`))
  const { questionId, clubAddTotalExp, isClubQuestionAct } = gameData.clubInfo
  expect([questionId, clubAddTotalExp, isClubQuestionAct]).toEqual([-1, 0, false])
})

it('makes room for the quiz strip until the quiz is over and the messages are read', () => {
  enter()
  open()
  expect(shown()).toEqual(['chatView6'])
  close()
  announceQuiz(0)
  open(world)
  expect(shown()).toEqual([])
  client.tapText('帮 派')
  expect(shown()).toEqual(['answerDesc', 'clubQuestionChatView'])
  close()
  open()
  expect(shown()).toEqual(['answerDesc', 'clubQuestionChatView'])
  announceQuiz(0, 2)
  expect(shown()).toEqual(['clubQuestionChatView'])
  close()
  open()
  expect(shown()).toEqual(['chatView6'])
})

it('ends when the player leaves the guild and begins when he joins another', () => {
  announceQuiz(0)
  enter()
  open()
  const { selfPlayerInfo } = gameData
  selfPlayerInfo.setClubInfo({ ...GUILD, clubId: 0 })
  expect([shown(), gameData.clubInfo.isClubQuestionAct]).toEqual([['clubQuestionChatView'], false])
  selfPlayerInfo.setClubInfo(GUILD)
  expect(shown()).toEqual(['answerDesc', 'clubQuestionChatView'])
})
