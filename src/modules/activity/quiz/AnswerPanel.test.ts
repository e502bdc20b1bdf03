import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../../../content/tables/places'
import { quizTexts } from '../../../../content/texts/quiz'
import { TestClient } from '../../../../test/client'
import { app, gameData } from '../../../core/app'
import { descriptionFile } from '../../../core/DescriptionTable'
import { bytesOf } from '../../../core/kinds'
import { COLORTYPE } from '../../../data/types/ColorType'
import { EVENTTYPE } from '../../../data/types/EventType'
import { TIMINGACTIVITYTPYE } from '../../../data/types/TimingActivityType'
import {
  QuizChoicesAnswer,
  QuizGainsAnswer,
  QuizNoticeAnswer,
  QuizQuestionAnswer,
  QuizRequest,
  QuizResultAnswer,
} from '../../../net/activity/sceneActivityMessages'
import { ActivityIconAnswer } from '../../../net/world/worldMessages'
import type { NxLabel } from '../../../ui/display/NxLabel'
import type { NxListView } from '../../../ui/scroll/NxListView'
import { legibleColor } from '../../../ui/text/legibleColor'
import type { AnswerNoticeItemView } from './AnswerNoticeItemView'

const [OPEN, ENDED] = [1, 2]
const texts = Object.entries(quizTexts).map(([key, text]) => ({ key, text }))

let client: TestClient
/** Answer ids of the first question, in table order. */
let answers: number[]
beforeEach(async () => {
  client = await TestClient.onMap(places.town)
  app.descriptionTable.init(bytesOf(descriptionFile, texts))
  gameData.answerInfo.randomArr = [0, 1, 2, 3]
  answers = (gameData.templates.answerTemplateList.recordsInOrder[0]?.answerIdArr ?? []).map(Number)
  setState(OPEN)
  openPanel()
})

const setState = (state: number) =>
  client.receive(ActivityIconAnswer, { type: TIMINGACTIVITYTPYE.QUESTION, state, startTime: 0, endTime: 900 })
function openPanel() {
  app.eventBus.announce(EVENTTYPE.showAnswerPanel)
  client.tick()
}
const panel = () => app.panelManager.getPanelByType('AnswerPanel')
const said = () => client.sent(QuizRequest).map(({ value }) => value)
const ask = (num: number, round: number, { time = 20, votes = [0, 0, 0, 0], totalNum = 0, chosen = -1 } = {}) =>
  client.receive(QuizQuestionAnswer, {
    time,
    num,
    round,
    questionId: num && (gameData.templates.answerTemplateList.recordsInOrder[num - 1]?.questionId ?? 0),
    totalNum,
    answerNumList: answers.slice(0, votes.length).map((answerId, i) => {
      return { answerId, count: votes[i] ?? 0, isChosen: i === chosen }
    }),
  })
const textOf = (answer: number | undefined) => app.descriptionTable.getDescription(answer)
const tap = (place: number) => client.tapText(textOf(answers[place]))
/** Vote shares and their colors, in table order. */
const rates = () => {
  const views = ['C', 'D', 'A', 'B'].map((letter) => client.findText(`${letter}:`)?.getParent())
  return views.map((view) => {
    const label = view?.children.find(({ name }) => name === 'rateLabel') as NxLabel
    return [label.getString(), label.color === legibleColor(COLORTYPE.red, COLORTYPE.brown) ? 'red' : 'green']
  })
}
/** The answers that are shown as chosen. */
const chosen = () =>
  answers.filter((answer) => {
    const view = client.findText(textOf(answer))?.getParent()
    return view?.children.some(({ name, visible }) => name === 'selectedBg' && visible)
  })

it('counts down to the first question', () => {
  const digits = () => client.named('countPos').children[0]?.children.length
  ask(0, 0, { time: 10 })
  expect([client.sees('距离首题揭晓').length, digits()]).toEqual([1, 2])
  client.seconds(1.1)
  expect(digits()).toBe(1)
  ask(1, 1)
  expect([client.sees('距离首题揭晓').length, digits()]).toEqual([0, 0])
  expect(client.sees(...answers.map(textOf))).toHaveLength(4)
  // Also counts down to the next quiz.
  ask(0, 0, { time: 10 })
  expect([client.sees('距离首题揭晓').length, digits(), client.sees(...answers.map(textOf)).length]).toEqual([1, 2, 0])
})

it.each([
  [1, 0, '第一轮选择，剩余20秒'],
  [1, 1, '已锁定答案，20秒后揭晓第一轮答案票选'],
  [2, 1, '亮票！20秒内可更换一次答案'],
  [2, 2, '已更换答案，20秒后揭晓最终结果'],
  [3, 2, '答案揭晓，20秒后进入下一题'],
])('shows in round %i, after %i choices, what to do', (round, choices, tip) => {
  ask(1, round)
  const firstChoice = choices > 0 ? 7 : 0
  const secondChoice = choices > 1 ? 7 : 0
  client.receive(QuizChoicesAnswer, { firstChoice, secondChoice })
  expect(client.sees(tip)).toEqual([tip])
})

it.each([
  [[1, 1, 2], 4, ['25% red', '25% red', '50% green', '0% red']],
  [[1, 1, 2, 0], 4, ['25% green', '25% green', '50% green', '0% red']],
  [[1, 2, 0, 0], 3, ['33.3% green', '66.7% green', '0% red', '0% red']],
])('shows votes of %j only from the second round on', (votes, totalNum, expected) => {
  ask(1, 1, { votes, totalNum })
  expect(client.texts.filter((text) => text.startsWith('支持率'))).toEqual([])
  ask(1, 2, { votes, totalNum })
  expect(rates().map((rate) => rate.join(' '))).toEqual(expected.map((rate) => `支持率:${rate}`))
})

describe('an answer', () => {
  it('can be changed until the server has recorded it', () => {
    ask(1, 1)
    const [first = 0, second = 0] = answers
    tap(0)
    tap(1)
    tap(1)
    expect([said(), chosen()]).toEqual([[0, first, second], [second]])
    // The server recorded the earlier choice.
    client.receive(QuizChoicesAnswer, { firstChoice: first, secondChoice: 0 })
    tap(2)
    expect([said(), chosen()]).toEqual([[0, first, second], [first]])
    ask(1, 2)
    tap(2)
    expect(said().at(-1)).toBe(answers[2])
  })
  it('is forgotten at the next question, but survives reopening the window', () => {
    ask(1, 1)
    tap(0)
    openPanel()
    ask(1, 2, { chosen: 0 })
    expect(chosen()).toEqual([answers[0]])
    ask(2, 1)
    expect(client.nodes.filter(({ name }) => name === 'selectedBg')).toEqual([])
    expect(said()).toEqual([0, answers[0], 1, 0])
  })
})

it('lists notices about other players, including those from before it opened', () => {
  const tell = (name: string) => client.receive(QuizNoticeAnswer, { kind: 1990, answerId: 0, name })
  const names = Array.from({ length: 30 }, (_, i) => `路人${i}`)
  for (const name of names.slice(0, -1)) tell(name)
  openPanel()
  tell(names.at(-1) ?? '')
  client.tick(10)
  const list = client.named('noticeList') as NxListView<AnswerNoticeItemView>
  expect(list.getItems().map(({ text }) => text.match(/路人\d+/)?.[0])).toEqual(names)
  expect(list.isScrolledToEnd()).toBe(true)
})

describe('leaving', () => {
  const leave = () => client.tapNamed('backBtn')
  it('asks for confirmation during the quiz', () => {
    ask(1, 1)
    leave()
    expect([panel()?.isOnScreen, said()]).toEqual([true, [0]])
    client.tapText('确 认')
    expect([panel(), said()]).toEqual([undefined, [0, 1]])
  })
  it('asks nothing after the quiz, when the results are shown', () => {
    ask(1, 3)
    client.receive(QuizGainsAnswer, { score: 12, exp: 34_000, copper: 900 })
    client.receive(QuizResultAnswer, { text: '名列第1' })
    setState(ENDED)
    const result = ['获得积分：12', '获得经验：3.4万', '获得铜钱：900', '名列第1']
    expect(client.sees(textOf(answers[0]), ...result)).toEqual(result)
    leave()
    expect([panel(), said()]).toEqual([undefined, [0, 1]])
  })
  it('sends nothing when the connection is lost, and the player is invited again', () => {
    const { activityIconInfo, selfPlayerInfo } = gameData
    const { level } = selfPlayerInfo
    activityIconInfo.setHasClick(TIMINGACTIVITYTPYE.QUESTION)
    client.socket.close()
    app.eventBus.announce(EVENTTYPE.global_socketClosed)
    client.connect()
    app.resetGameState()
    expect([panel(), said()]).toEqual([undefined, []])
    selfPlayerInfo.level = level
    setState(OPEN)
    expect(activityIconInfo.isShowActivity(TIMINGACTIVITYTPYE.QUESTION)).toBe(true)
  })
})
