import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { SECONDS } from '../../core/utils/times'
import { MODULETYPE } from '../../data/types/ModuleType'
import { beginServerDay } from '../../gallery/beginServerDay'
import { ActivityAwardRequest, RaceRankingAnswer } from '../../net/activity/activityMessages'
import { races } from './races'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 300 })
})

const LEVELS = 0
/** Sets the server to six hours into this day. */
function begin(day: number) {
  const { openActivityInfo, serverTime } = gameData
  serverTime.setServerTime(serverTime.getServerTimeSec() - serverTime.getSecondsOfDay() + 6 * SECONDS.hour)
  beginServerDay(day)
  openActivityInfo.refreshOpenActivityState()
}
const awardsOf = (race: number) => gameData.openActivityInfo.getCurrentActivities(races[race]?.kind ?? 0)
/** Ranks the player in these races, with a value that reaches every award. */
function place(rank: number, ...won: number[]) {
  const standings = won.map((race) => ({ type: awardsOf(race)[0]?.type ?? 0, rank, value: 9_999_999, name: '' }))
  gameData.openActivityInfo.setOpenActivityRankInfo(standings)
}
function open() {
  client.open(MODULETYPE.openChongBang)
  client.tick(10)
  return client.textOf('titleLabel2')
}

it.each([
  [1, [], '我的等级'],
  [4, [], '侍从等级'],
  [4, [0], '我的等级'],
  [7, [0, 3], '充值元宝'],
  [8, [], '我的战力'],
])('on day %i, with awards of the races %j, opens %s', (day, won, caption) => {
  begin(day)
  place(1, ...won)
  expect(open()).toBe(caption)
  // Opening the window again changes nothing.
  client.tapText('升级冲榜')
  expect(open()).toBe(caption)
})

it('begins each race on its day; the level race lasts two days', () => {
  begin(1)
  expect(open()).toBe('我的等级')
  client.seconds(1)
  expect(client.textOf('timeLabel')).toMatch(/^1天17时59分5\d秒$/)
  expect(client.textsAfter(() => client.tapText('坐骑进阶'), '开服第3天开启该活动')).toHaveLength(1)
  expect(client.textOf('titleLabel2')).toBe('我的等级')
})

it('the fifth of a race can claim one award after the race', () => {
  begin(2)
  place(5, LEVELS)
  open()
  /** The numbers of seals and of claim buttons. */
  const marks = () => ['getFlag', 'getBtn'].map((name) => client.nodes.filter((node) => node.name === name).length)
  expect(marks()).toEqual([0, 0])
  begin(3)
  client.tick(5)
  expect(marks()).toEqual([2, 1])
  for (let taps = 0; taps < 3; taps++) client.tapNamed('getBtn')
  const id = awardsOf(LEVELS)[2]?.id ?? 0
  expect(client.sent(ActivityAwardRequest)).toEqual([{ id }])
  gameData.openActivityInfo.updateActivityRecords([{ id, time: 0, count: 1 }])
  expect(marks()).toEqual([3, 0])
})

it('a finished race leaves popups open that the player has opened since', () => {
  begin(3)
  place(5, LEVELS)
  open()
  app.panelManager.showPanel('OnlineAwardPanel')
  place(6, LEVELS)
  client.tick(5)
  expect(app.panelManager.getPanelByType('OnlineAwardPanel')).toBeDefined()
})

it('shows medals in the ranking, but not how much others have paid', () => {
  begin(6)
  open()
  client.tapText('充值排行', '查看排行')
  const standings = [1, 2, 3, 4].map((rank) => ({ name: `侠客${rank}`, rank, value: 700 + rank }))
  client.receive(RaceRankingAnswer, { standings })
  client.tick(5)
  expect(client.sees('充值榜', '未上榜', '侠客1', '侠客4', '4')).toHaveLength(5)
  expect(client.texts.filter((text) => text === '隐藏')).toHaveLength(4)
})
