import { beforeEach, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { SECONDS } from '../../core/utils/times'
import {
  CopyClearWaitRequest,
  CopyEnterAnswer,
  CopyEnterRequest,
  CopyExitRequest,
  CopyFinishedAnswer,
  CopySettleRequest,
  MapReturnRequest,
} from '../../net/copy/copyMessages'
import type { SelfPlayerInfo } from '../player/SelfPlayerInfo'
import { CopyMissionTemplateInfo } from '../tables/CopyMissionTemplateInfo'
import { fill, row } from '../tables/templateFile'
import { COPYTYPE } from '../types/CopyType'

const { COPY_EXP, COPY_SHILIAN, WARSPORTS_ID } = COPYTYPE
const FREE = 50001
const WAITING = 50002
const UNKNOWN = 50003
const BOSS_MAP = 6001
const TICKET = 300
const WAR_SPORT = 17

const mission = (id: number, ...conditionLst: number[][]) => row(CopyMissionTemplateInfo, { id, conditionLst })

let client: TestClient
let player: SelfPlayerInfo
let questions: { text: string; okHandler: () => void }[]
beforeEach(async () => {
  client = await TestClient.inGame()
  gameData.vipInfo.getCopyInfo(WAITING).lastEnterTime = gameData.serverTime.getServerTimeSec() - 10
  questions = []
  const show = (_type: number, text: string, { okHandler }: { okHandler: () => void }) =>
    questions.push({ text, okHandler })
  Object.assign(gameData, { getAlert: () => ({ show }) })
  player = Object.assign(gameData.selfPlayerInfo, { level: 50 })
  fill(gameData.templates.itemTemplateList, [{ templateId: TICKET, name: '令牌' }])
  fill(gameData.templates.bossTemplateList, [{ bossID: 1, mapID: BOSS_MAP }])
  fill(gameData.templates.activityTimeTemplateList, [
    { activityType: WAR_SPORT, day: [1, 2, 3, 4, 5, 6, 7], startTime: 20 * SECONDS.hour, endTime: 21 * SECONDS.hour },
  ])
  fill(gameData.templates.copyTemplateList, [
    { id: FREE, freeCount: 999, missions: [mission(11), mission(12, [1, TICKET]), mission(13, [3, 51])] },
    { id: WAITING, freeCount: 999, cdRestMoney: 20, cdTotalTime: 60, missions: [] },
    { id: COPY_EXP, freeCount: 3, missions: [] },
    { id: COPY_SHILIAN, freeCount: 3, missions: [] },
    { id: WARSPORTS_ID, freeCount: 999, missions: [] },
  ])
  fill(gameData.templates.vipTemplateList, [{ level: 1, privileges: [[COPY_EXP, 1]] }])
})

const atHour = (hour: number) => vi.spyOn(gameData.serverTime, 'getSecondsOfDay').mockReturnValue(hour * SECONDS.hour)
/** Uses up all of today's entries, including a bought one. */
const useUp = (copyId: number) =>
  Object.assign(gameData.vipInfo.getCopyInfo(copyId), { enterCount: 4, currentVipBuyCount: 1 })
/** Returns the codes of all requests that were sent. */
const requests = () => client.socket.sent.map((bytes) => new DataView(bytes.buffer, bytes.byteOffset).getInt16(2))
const entered = () => client.sent(CopyEnterRequest).map(({ copyId, mission }) => [copyId, mission])

it.each<[string, number, number, () => void, string]>([
  ['from a boss map', FREE, 11, () => Object.assign(gameData, { currentMapId: BOSS_MAP }), '当前地图不允许进入副本！'],
  ['from another dungeon', FREE, 11, () => Object.assign(gameData.copyInfo, { copyId: 1 }), '当前已经在活动中！'],
  ['with an escort', FREE, 11, () => Object.assign(player, { escorting: true }), '护送中'],
  ['when all entries are used', COPY_EXP, 0, () => useUp(COPY_EXP), '副本次数不足'],
  ['to helpers without a team', COPY_SHILIAN, 0, () => useUp(COPY_SHILIAN), '副本次数已用完，助战可得商城积分'],
  ['without the ticket', FREE, 12, () => {}, '令牌不足!'],
  ['below the required level', FREE, 13, () => {}, '副本进入等级为最低51级！'],
  ['before a battle begins', WARSPORTS_ID, 0, () => atHour(19), '活动尚未开启'],
])('refuses entry %s', (_, copyId, missionId, prepare, text) => {
  prepare()
  const always = ['护送中', '活动尚未开启'].includes(text)
  app.copyTester.enterCopy(copyId, { missionId })
  client.tick()
  expect(client.texts.includes(text)).toBe(always)
  app.copyTester.enterCopy(copyId, { missionId, show: true })
  client.tick()
  expect(client.texts).toContain(text)
  expect(requests()).toEqual([])
  vi.restoreAllMocks()
})

it.each<[string, number, number, () => void, number]>([
  ['a stage by its index', FREE, 13, () => player.setLevel(51), 3],
  ['a dungeon with an entry left', COPY_EXP, 0, () => {}, 1],
  [
    'a dungeon to help the team',
    COPY_SHILIAN,
    0,
    () => [useUp(COPY_SHILIAN), Object.assign(gameData.teamInfo, { teamId: 7 })],
    1,
  ],
  ['a battle during its hours', WARSPORTS_ID, 0, () => atHour(21), 1],
])('enters %s', (_, copyId, missionId, prepare, place) => {
  prepare()
  app.copyTester.enterCopy(copyId, { missionId, show: true })
  expect([entered(), questions]).toEqual([[[copyId, place]], []])
  vi.restoreAllMocks()
})

it('opens the windows that sell entries and tickets', () => {
  const openModule = vi.spyOn(app.moduleManager, 'openModule').mockReturnValue(undefined)
  useUp(COPY_EXP)
  app.copyTester.sweepCopy(COPY_EXP)
  expect(openModule).not.toHaveBeenCalled()
  app.copyTester.enterCopy(COPY_EXP, { show: true })
  app.copyTester.enterCopy(FREE, { missionId: 12, show: true })
  expect(openModule.mock.calls).toEqual([
    [7, [61002, COPY_EXP]],
    [7, [61001, FREE, TICKET]],
  ])
  client.tick()
  expect(client.texts).toContain('今日扫荡次数已用完')
})

it('offers to skip the waiting time for ingots', () => {
  app.copyTester.enterCopy(WAITING)
  expect(questions.map(({ text }) => text)).toEqual(['是否花费[0x04c416]20元宝[-]（优先绑元）清除副本冷却时间？'])
  questions[0]?.okHandler()
  client.tick()
  expect(client.texts).toContain('元宝不足')
  player.moneyInfo.bindYb = 20
  questions[0]?.okHandler()
  expect(entered()).toEqual([[WAITING, 1]])
  expect(client.sent(CopyClearWaitRequest)).toMatchObject([{ copyId: WAITING }])
})

it('asks before leaving a dungeon, but not once it is won, nor before leaving a personal map', () => {
  app.copyTester.exit()
  expect([requests(), questions]).toEqual([[MapReturnRequest.code], []])
  gameData.copyInfo.copyId = COPY_EXP
  app.copyTester.exit()
  expect(requests()).toHaveLength(1)
  questions[0]?.okHandler()
  expect(requests().slice(1)).toEqual([CopySettleRequest.code, CopyExitRequest.code])
  client.receive(CopyEnterAnswer, { copyId: COPY_EXP, entries: 1, missionId: 0, needCountDown: false })
  client.receive(CopyFinishedAnswer, {})
  app.copyTester.exit()
  expect([requests().slice(3), questions.length]).toEqual([[CopySettleRequest.code, CopyExitRequest.code], 1])
  // Outside of dungeons there are no results to request.
  gameData.copyInfo.copyId = 0
  app.copyTester.exitCopy()
  expect(requests().slice(5)).toEqual([CopyExitRequest.code])
})

it('ignores dungeons that are missing in the tables', () => {
  app.copyTester.enterCopy(UNKNOWN, { show: true })
  expect(requests()).toEqual([])
})
