import { beforeEach, describe, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { dataOf, listen } from '../../../test/events'
import { app, gameData } from '../../core/app'
import { MS, SECONDS } from '../../core/utils/times'
import {
  ActivityProgressAnswer,
  ActivityRecordsAnswer,
  CloudBuyAnswer,
  CloudBuyLogAnswer,
  IngotPlanAnswer,
  MonthCardAnswer,
  RaceStandingAnswer,
  SevenDayGetAnswer,
} from '../../net/activity/activityMessages'
import { ServerTimeAnswer } from '../../net/common/commonMessages'
import type { SelfPlayerInfo } from '../player/SelfPlayerInfo'
import { fill } from '../tables/templateFile'
import { EVENTTYPE } from '../types/EventType'

/** Midnight in the servers' time zone. */
const OPENING = 1000 * SECONDS.day

let client: TestClient
let player: SelfPlayerInfo
let announced: unknown[]
beforeEach(async () => {
  client = await TestClient.inGame()
  player = gameData.selfPlayerInfo
  gameData.serverOpenTime = OPENING
  player.createTime = OPENING * MS.second
  announced = []
})

/** Sets the day of the server, which starts at 1, and the seconds since midnight. */
const setTime = (day: number, seconds = 12 * SECONDS.hour) =>
  client.receive(ServerTimeAnswer, { time: OPENING + (day - 1) * SECONDS.day + seconds, timeZone: 0 })

it('makes daily awards claimable again after midnight', () => {
  const { openActivityInfo } = gameData
  setTime(1, SECONDS.day - 1)
  const records = [2, 65, 70, 71].map((id) => ({ id, time: 0, count: 1 }))
  listen(announced, openActivityInfo, EVENTTYPE.openInfo_recordsUpdate, EVENTTYPE.openInfo_stateRefresh)
  client.receive(ActivityRecordsAnswer, { records })
  const { openInfo_recordsUpdate: changed } = EVENTTYPE
  expect(announced.splice(0)).toEqual([[changed, 2], [changed, 65], [changed, 70], [changed, 71], changed])
  // A time message must not hide the change of day.
  setTime(2, 1)
  expect([2, 65, 70, 71, 99].map((id) => openActivityInfo.getSelfCountById(id))).toEqual([1, 1, 1, 1, -1])
  client.seconds(2)
  expect([2, 65, 70, 71].filter((id) => !openActivityInfo.checkTypeCanGetById(id))).toEqual([2, 71])
  client.seconds(10)
  expect(announced).toEqual([EVENTTYPE.openInfo_stateRefresh])
})

it.each([
  ['the first pair for all levels in the first week', 7, 250, [1, 2]],
  ['those of the own level later', 8, 200, [3, 4]],
  ['the first pair above the highest level', 8, 201, [1, 2]],
])('daily recharge rewards: %s', (_, day, level, ids) => {
  const { openActivityInfo, templates } = gameData
  const bands = [100, 100, 200, 200]
  const running = { kind: 55, endDay: 99, endTime: 2 ** 31 - 1 }
  fill(
    templates.openActivityTemplateList,
    bands.map((highest, i) => ({ ...running, id: i + 1, conditions: [[0, highest, 60]] })),
  )
  player.level = level
  setTime(day)
  templates.openActivityTemplateList.rebuildList()
  expect(openActivityInfo.getDailyRechargePair().map(({ id }) => id)).toEqual(ids)
})

it('counts the login gifts that can be claimed', () => {
  const { openActivityInfo } = gameData
  setTime(3)
  player.level = 50
  client.receive(SevenDayGetAnswer, { claimedDays: [0, 1, 3, 9] })
  expect(openActivityInfo.sevenDayLoginList).toEqual([1, 0, 3, 0, 0, 0, 0])
  expect([openActivityInfo.getSevenDayIsRedDotNum(), openActivityInfo.getIsShowSevenDayIcon()]).toEqual([1, true])
  client.receive(SevenDayGetAnswer, { claimedDays: [1, 2, 3, 4, 5, 6, 7] })
  expect([openActivityInfo.getSevenDayIsRedDotNum(), openActivityInfo.getIsShowSevenDayIcon()]).toEqual([0, false])
})

it.each([
  [70, 7, true],
  [69, 7, false],
  [70, 8, false],
])('at level %i on day %i of a role, total recharge rewards are offered: %s', (level, day, isOffered) => {
  player.level = level
  setTime(day)
  expect(gameData.openActivityInfo.isLeiChongOffered()).toBe(isOffered)
})

it('a race award needs the rank and the value, and can be claimed once', () => {
  const { openActivityInfo, templates } = gameData
  const always = { endDay: 99, endTime: 2 ** 31 - 1, count: 1 }
  fill(templates.openActivityTemplateList, [
    { id: 1, type: 11, kind: 48, conditions: [[50, 1, 3]], ...always },
    { id: 2, type: 11, kind: 48, conditions: [[40]], ...always },
    { id: 3, type: 16, kind: 53, conditions: [[100]], ...always },
  ])
  const stand = (type: number, rank: number, value: number) =>
    client.receive(RaceStandingAnswer, { standings: [{ type, rank, value, name: '林小雨' }] })
  stand(11, 4, 60)
  stand(16, 1, 500)
  setTime(2)
  openActivityInfo.refreshOpenActivityState()
  expect(openActivityInfo.openActivityAwardInfoList).toMatchObject({ 48: 3, 53: 2 })
  expect(openActivityInfo.openActivityAwardIdList).toMatchObject({ 48: 2, 53: 0 })
  client.receive(ActivityRecordsAnswer, { records: [{ id: 2, time: 0, count: 1 }] })
  expect(openActivityInfo.checkOpenActivityAwardInfo()).toMatchObject({ 48: 1 })
})

it('collects the targets of the first days', () => {
  const { openActivityInfo } = gameData
  fill(gameData.templates.openDayTargetTemplateList, [{ id: 1 }, { id: 2 }])
  listen(announced, gameData.openActivityInfo, EVENTTYPE.activity_progressUpdate, EVENTTYPE.activity_progressAllUpdate)
  client.receive(ActivityProgressAnswer, { targets: [{ type: 4, value: 10, reachedIds: [1] }] })
  expect([openActivityInfo.getTargetProgress(4), openActivityInfo.isAllTargetsReached()]).toEqual([10, false])
  const more = [5, 6].map((type) => ({ type, value: 1, reachedIds: [2] }))
  client.receive(ActivityProgressAnswer, { targets: more })
  expect(openActivityInfo.isAllTargetsReached()).toBe(true)
  expect(announced).toEqual([
    [EVENTTYPE.activity_progressUpdate, 4],
    EVENTTYPE.activity_progressAllUpdate,
    EVENTTYPE.activity_progressAllUpdate,
  ])
})

describe('the cloud-buy lottery', () => {
  const draw = { day: 3, periods: 1, newBuyTimes: 0, totalCanBuyNum: 10, participants: [] as string[] }

  beforeEach(() => {
    fill(gameData.templates.openCloudBuyTemplateList, [
      { day: 3, periods: 1, personalLimit: 2 },
      { day: 3, periods: 2, personalLimit: 2 },
    ])
    fill(gameData.templates.vipTemplateList, [{ level: 1, cloudBuyNum: 1 }])
    player.vipLevel = 1
    player.moneyInfo.yb = 30
  })

  const at = (hour: number, minutes = 0) => Date.UTC(2026, 2, 7, hour, minutes) / MS.second
  it.each([
    ['with all conditions met', {}, at(13, 59), 3, undefined, true],
    [
      'with the own shares used up',
      { newBuyTimes: 3 },
      at(13, 59),
      3,
      '个人购买次数上限，提升VIP等级可增加次数',
      false,
    ],
    ['for everybody in the afternoon', { newBuyTimes: 3 }, at(14), 3, undefined, true],
    ['when all shares are sold', { totalCanBuyNum: 0 }, at(10), 3, '本期云购已结束', false],
    ['in the evening', {}, at(21), 3, undefined, false],
    ['after the last draw of the day', { periods: 2, totalCanBuyNum: 0 }, at(10), 3, undefined, false],
    ['on the first day', {}, at(10), 1, undefined, false],
    ['on the fifteenth day', {}, at(10), 15, undefined, false],
  ])('%s', (_, values, time, day, notice, canStart) => {
    client.receive(ServerTimeAnswer, { time, timeZone: 0 })
    gameData.serverOpenTime = time - (day - 0.5) * SECONDS.day
    client.receive(CloudBuyAnswer, { ...draw, ...values })
    expect(gameData.openActivityInfo.openCloudBuyInfo.checkCanStart(true)).toBe(canStart)
    client.tick(2)
    expect(client.texts.filter((text) => /云购|上限/.test(text))).toEqual(notice ? [notice] : [])
  })

  it.each([
    [14, false],
    [15, true],
  ])('on day %i it is already over in the morning: %s', (day, isOver) => {
    client.receive(ServerTimeAnswer, { time: at(10), timeZone: 0 })
    gameData.serverOpenTime = at(10) - (day - 0.5) * SECONDS.day
    client.receive(CloudBuyAnswer, { ...draw, day })
    expect(gameData.openActivityInfo.openCloudBuyInfo.isOver()).toBe(isOver)
  })

  it('names its buyers one after the other, even after a shorter list arrives', () => {
    const named = dataOf(gameData.openActivityInfo, EVENTTYPE.openInfo_cloudBuyParticipant)
    const names = () => named.join('')
    client.receive(CloudBuyAnswer, { ...draw, participants: ['甲', '乙', '丙'] })
    client.seconds(9)
    expect(names()).toBe('甲乙丙')
    client.seconds(6)
    client.receive(CloudBuyAnswer, { ...draw, participants: ['丁'] })
    client.receive(CloudBuyAnswer, draw)
    client.seconds(6)
    expect(names()).toBe('甲乙丙甲乙丁丁')
    gameData.openActivityInfo.resetData()
    client.seconds(6)
    expect(names()).toBe('甲乙丙甲乙丁丁')
  })

  it('shows the own figure for draws without a winner', () => {
    player.career = 2
    const award = { roleId: 0, timestamp: 1, day: 3, periods: 1, career: 1 }
    client.receive(CloudBuyLogAnswer, { awards: ['', '林小雨'].map((name) => ({ ...award, name })) })
    expect(gameData.openActivityInfo.openCloudBuyInfo.openCloudBuyAwardInfoList).toMatchObject([
      { name: '无人中奖', career: 2 },
      { name: '林小雨', career: 1 },
    ])
  })
})

describe('investments', () => {
  it('the highest ingot plan replaces the others until it has paid everything', () => {
    const { openYBInvestInfo } = gameData.openActivityInfo
    const awards = [
      [500, 100],
      [1000, 200],
    ]
    const steps = [1, 2].map((id) => ({ id, type: 1, maxLevel: 300, needLv: 25 * id, awards }))
    fill(gameData.templates.openYBPlanTemplateList, steps)
    const hold = (...plans: [level: number, claimedIds: number[], claimableIds: number[]][]) =>
      client.receive(IngotPlanAnswer, {
        plans: plans.map(([level, claimedIds, claimableIds]) => ({ level, claimedIds, claimableIds })),
      })
    player.level = 299
    hold()
    expect([openYBInvestInfo.hasNotInvest(), openYBInvestInfo.getLevel(), openYBInvestInfo.checkOpen()]).toEqual([
      ...[true, 0, true],
    ])
    player.level = 300
    expect(openYBInvestInfo.checkOpen()).toBe(false)

    hold([1000, [1], [2]], [500, [], [1]])
    const isClaimable = (level: number, id: number) => openYBInvestInfo.isAwardClaimable(level, id)
    expect([isClaimable(500, 1), isClaimable(1000, 1), isClaimable(1000, 2)]).toEqual([false, false, true])
    expect([1, 2].map((id) => openYBInvestInfo.hasGotAward(500, id))).toEqual([true, true])
    expect([openYBInvestInfo.calcHasGotAward(1000), openYBInvestInfo.checkOpen()]).toEqual([200, true])
    hold([1000, [1, 2], []])
    expect([openYBInvestInfo.canGetAnyAward(), openYBInvestInfo.checkOpen()]).toEqual([false, false])
  })

  it.each([
    ['before it is bought', { day: 0, gotId: 0, firstId: 1, canId: 5 }, [false, false, false, false]],
    ['with the first award waiting', { day: 1, gotId: 0, firstId: 1, canId: 0 }, [true, true, false, false]],
    ['with an award for today', { day: 5, gotId: 4, firstId: 0, canId: 5 }, [true, true, true, true]],
    ['with nothing left for today', { day: 4, gotId: 4, firstId: 0, canId: 4 }, [true, false, true, false]],
  ])('the month card %s', (_, card, [hasInvested, canGetAny, hasGotFourth, canGetFifth]) => {
    client.receive(MonthCardAnswer, { cards: [card] })
    const { openMonthInvestInfo } = gameData.openActivityInfo
    expect(openMonthInvestInfo.hasInvested()).toBe(hasInvested)
    expect(openMonthInvestInfo.canGetAnyAward()).toBe(canGetAny)
    expect(openMonthInvestInfo.hasGotAward(4)).toBe(hasGotFourth)
    expect(openMonthInvestInfo.isAwardClaimable(5)).toBe(canGetFifth)
  })
})

it('clears everything before another role enters', () => {
  client.receive(ActivityRecordsAnswer, { records: [{ id: 2, time: 0, count: 1 }] })
  client.receive(IngotPlanAnswer, { plans: [{ level: 500, claimedIds: [], claimableIds: [1] }] })
  app.resetGameState()
  const { openActivityInfo } = gameData
  expect([openActivityInfo.getActivityRecord(2), openActivityInfo.openYBInvestInfo.getLevel()]).toEqual([undefined, 0])
})
