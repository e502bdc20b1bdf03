import { beforeEach, describe, expect, test } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { app, gameData } from '../../core/app'
import { MS } from '../../core/utils/times'
import { row } from '../../data/tables/templateFile'
import { COPYTYPE } from '../../data/types/CopyType'
import { BossAngerAnswer, BossStatusAnswer } from '../../net/boss/bossMessages'
import {
  CopyEnterAnswer,
  CopyExitAnswer,
  CopyExitRequest,
  CopyExpAnswer,
  CopyFinishedAnswer,
  CopyInspireAnswer,
  CopyKillsAnswer,
  CopyScoreAnswer,
  CopyTimeAnswer,
  CopyWaveAnswer,
} from '../../net/copy/copyMessages'
import { DropsEnterAnswer, DropsLeaveAnswer, SceneDropRecord } from '../../net/scene/thingMessages'
import { platform } from '../../platform/Platform'
import { SlideButton } from './SlideButton'
import { WarSportsCountDown } from './WarSportsCountDown'

const { COPY_BAPT, COPY_EXP, COPY_HORSE, COPY_SHILIAN, COPY_WYMS } = COPYTYPE
const DISCIPLE = 210_005
const WINE = 200_102
const GIFT = 270_002

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { level: 200 })
})
const isWalking = () => app.sceneModule?.sceneInfo.roleList.selfRole?.isMoving

async function enter(copyId: number, { mapId = places.trial as number, missionId = 0, needCountDown = false } = {}) {
  client.receive(CopyEnterAnswer, { copyId, entries: 1, missionId, needCountDown })
  await client.enterMap(mapId)
}
function slideButton() {
  const button = client.nodes.find((node) => node instanceof SlideButton)
  if (!button) throw new Error('There is no button')
  return button
}
const shows = (...texts: string[]) => texts.map((text) => client.texts.includes(text))
const isFighting = () => app.sceneModule?.sceneInfo.roleList.selfRole?.actionState.isAutoFighting()

test('shows the panel that belongs to the map in place of the tasks', async () => {
  expect(shows('任务', 'BOSS列表')).toEqual([true, false])
  await client.enterMap(places.bossDen)
  expect(shows('任务', 'BOSS列表')).toEqual([false, true])
  await enter(COPY_WYMS)
  expect(shows('任务', 'BOSS列表', '遗武密室')).toEqual([false, false, true])
  client.receive(CopyExitAnswer, { copyId: COPY_WYMS })
  expect(shows('任务', '遗武密室')).toEqual([false, false])
  await client.enterMap(places.town)
  expect(shows('任务')).toEqual([true])
})

test.each([
  [50_000, false],
  [50_001, true],
  [50_999, true],
  [51_000, false],
])('dungeon %i uses the common panel: %s', async (copyId, isCommon) => {
  await enter(copyId)
  expect(shows('击杀敌人(0/0)', '任务')).toEqual([isCommon, !isCommon])
})

test('slides a panel over the edge and back, and keeps its button within reach', async () => {
  await enter(COPY_EXP)
  const panel = () => client.findText('经验副本')?.getParent()
  const button = slideButton()
  client.tap(button)
  client.tick(8)
  client.tap(button)
  client.tick(20)
  expect([panel(), button.x]).toEqual([undefined, 18])
  client.tap(button)
  client.tick(20)
  expect([panel()?.x, button.x]).toEqual([0, 18])
})

test('slides only the panel away, and not the rewards at the other side of the screen', async () => {
  await enter(COPY_BAPT)
  client.tap(slideButton())
  client.tick(20)
  expect(shows('击杀顺序', '获得奖励')).toEqual([false, true])
})

describe('the fight', () => {
  test('begins by itself, with a countdown only on the first visit', async () => {
    await enter(COPY_SHILIAN)
    expect(isFighting()).toBe(true)
    client.receive(CopyExitAnswer, { copyId: COPY_SHILIAN })
    await client.enterMap(places.town)
    await enter(COPY_SHILIAN, { needCountDown: true })
    client.seconds(3.9)
    expect(isFighting()).toBe(false)
    client.seconds(0.2)
    expect(isFighting()).toBe(true)
  })
  test('waits as long as the server of the mount dungeon says', async () => {
    await enter(COPY_HORSE)
    const digits = () => client.nodes.filter((node) => node instanceof WarSportsCountDown).length
    client.receive(CopyTimeAnswer, { left: 360, total: 400 })
    expect(digits()).toBe(0)
    client.receive(CopyTimeAnswer, { left: 362, total: 400 })
    client.tap(slideButton())
    client.tick(20)
    expect(digits()).toBe(1)
    client.seconds(2.1)
    expect(digits()).toBe(0)
  })
})

describe('when all are dead', () => {
  const tip = (seconds: number) => shows(`副本已结束，${seconds}秒后将自动退出`)[0]
  const drop = row(SceneDropRecord, { dropId: 4, templateId: WINE, x: 900, y: 900 })

  test.each([COPY_SHILIAN, COPY_EXP])('leads the player out of %i as soon as everything is picked up', async (id) => {
    await enter(id)
    client.receive(DropsEnterAnswer, { drops: [drop] })
    client.receive(CopyFinishedAnswer, {})
    client.seconds(3)
    expect(tip(5)).toBe(false)
    client.receive(DropsLeaveAnswer, { dropIds: [drop.dropId ?? 0] })
    client.seconds(1)
    expect([tip(5) || tip(4), client.sent(CopyExitRequest)]).toEqual([true, []])
    client.seconds(5.1)
    expect(client.sent(CopyExitRequest).length).toBe(1)
  })
  test('waits at most ten seconds for drops that cannot be picked up', async () => {
    await enter(COPY_SHILIAN)
    client.receive(DropsEnterAnswer, { drops: [drop] })
    client.receive(CopyFinishedAnswer, {})
    client.seconds(9.8)
    expect(tip(5)).toBe(false)
    client.seconds(0.3)
    expect(tip(5)).toBe(true)
  })
  test.each([
    [1, 3, '晋级成功，5秒后进入下一层'],
    [1, 2, '挑战成功，5秒后退出副本'],
    [1, 1, '副本已结束，5秒后将自动退出'],
    [10, 3, '副本已结束，5秒后将自动退出'],
  ])('floor %i of the chambers with %i stars: %s', async (floor, stars, text) => {
    const missions = COPYTYPE.getCopyTemplate(COPY_WYMS)?.missions ?? []
    await enter(COPY_WYMS, { missionId: missions[floor - 1]?.id ?? 0 })
    client.receive(CopyScoreAnswer, { stars, time: 30 })
    client.receive(CopyKillsAnswer, { left: 0, total: 5 })
    expect(shows(`第${floor}层`, text)).toEqual([true, true])
    client.seconds(6)
    expect(client.sent(CopyExitRequest)).toEqual([])
  })
})

test('the trial shows whom to kill, and how long the stars last', async () => {
  await enter(COPY_SHILIAN)
  client.receive(CopyWaveAnswer, { wave: 1, total: 3, monsterId: 0 })
  client.receive(CopyKillsAnswer, { left: 10, total: 10 })
  expect(shows('第1波:击杀敌人(0/10)')).toEqual([true])
  client.receive(CopyWaveAnswer, { wave: 2, total: 3, monsterId: DISCIPLE })
  client.receive(CopyTimeAnswer, { left: 500, total: 600 })
  client.receive(CopyScoreAnswer, { stars: 2, time: 40 })
  expect(shows('第2波:击杀试炼武师(0/10)', '100%物品掉落', '抓紧！')).toEqual([true, true, true])
  client.seconds(5.1)
  expect(shows('00:35后降为', '1星评价')).toEqual([true, true])
})

test('the stars keep running out while the map loads and during the countdown', async () => {
  client.receive(CopyEnterAnswer, { copyId: COPY_SHILIAN, entries: 1, missionId: 0, needCountDown: true })
  client.receive(CopyTimeAnswer, { left: 600, total: 600 })
  client.receive(CopyScoreAnswer, { stars: 3, time: 60 })
  const start = platform.clock.elapsed()
  client.seconds(20)
  await client.enterMap(places.trial)
  client.seconds(10)
  const left = Math.ceil(60 - (platform.clock.elapsed() - start) / MS.second)
  expect(shows(`00:${left}后降为`)).toEqual([true])
})

test.each([
  [9999, '9999'],
  [12_345_678, '1234万'],
  [123_456_789, '1.23亿'],
  [12_345_678_901, '123亿'],
])('shows %i experience as %s', async (exp, text) => {
  await enter(COPY_EXP)
  client.receive(CopyExpAnswer, { exp })
  expect(shows(text, '未鼓舞')).toEqual([true, true])
  client.receive(CopyInspireAnswer, { byCopper: 2, byIngots: 1 })
  expect(shows('30%')).toEqual([true])
})

describe('on the maps of bosses', () => {
  const bossesOf = (map: number) =>
    [...gameData.templates.bossTemplateList.records.values()].filter(({ mapID }) => mapID === map)

  test('shows when a boss is back', async () => {
    await client.enterMap(places.voidRealm)
    const [boss] = bossesOf(places.voidRealm)
    const { serverTime } = gameData
    // Starts with a whole second, so that the countdown shows all of the two.
    serverTime.setServerTime(serverTime.getServerTimeSec() + 2)
    const refreshTime = serverTime.getServerTimeSec() + 2
    client.receive(BossStatusAnswer, { bosses: [{ bossId: boss?.bossID ?? 0, refreshTime, kills: [] }] })
    const back = () => client.texts.filter((text) => text === '已刷新').length
    expect([back(), ...shows('00:00:02')]).toEqual([2, true])
    client.seconds(2.1)
    expect(back()).toBe(3)
  })

  test('shows one boss reminder after the other, and leads to the boss', async () => {
    await client.enterMap(places.bossDen)
    const [first, second] = bossesOf(places.bossDen).reverse()
    app.bossTester.remindBoss(first)
    client.tapText('立即前往')
    expect([app.bossTester.currRemindBoss, isWalking(), ...shows('立即前往')]).toEqual([undefined, true, false])
    app.bossTester.remindBoss(second)
    expect(shows('立即前往', second?.getMonsterTemplate()?.name ?? '')).toEqual([true, true])
  })

  test('offers new items only after the player has answered the reminder', async () => {
    app.createMainPopTester()
    app.bossTester.remindBoss(bossesOf(places.bossDen)[0])
    app.mainPopTester?.quickUseAdd(client.give(GIFT))
    client.tick()
    expect(shows('立即前往', '使 用')).toEqual([true, false])
    client.tapText('立即前往')
    client.tick()
    expect(shows('立即前往', '使 用')).toEqual([false, true])
  })

  test('the void realm sends away players who anger it, but ignores anger from before their visit', async () => {
    await enter(COPYTYPE.COPY_XWJD, { mapId: places.voidRealm })
    const warnings = dataOf(app.eventBus, gameData.eventTypes.showBossExpellPanel)
    const anger = (value: number) => client.receive(BossAngerAnswer, { value, time: 0 })
    anger(100)
    client.seconds(31)
    expect(warnings).toEqual([])
    anger(95)
    anger(100)
    client.seconds(30.1)
    expect(warnings).toEqual([10])
    expect(client.sent(CopyExitRequest)).toEqual([])
    client.seconds(10.1)
    expect(client.sent(CopyExitRequest).length).toBe(1)
  })
})
