import { beforeEach, describe, expect, it } from 'vitest'
import type { AppContext } from '../../app/AppContext'
import type { GameData } from '../../app/GameData'
import { setApp, setGameData } from '../../core/app'
import { ByteArray } from '../../core/ByteArray'
import { bytesOf, text } from '../../core/kinds'
import { SECONDS } from '../../core/utils/times'
import { CopyCountInfo } from '../counters/CopyCountInfo'
import { TriggerInfo } from '../triggers/TriggerInfo'
import { CopyMissionTemplateInfo } from './CopyMissionTemplateInfo'
import { taskAwards } from './TaskAwardInfo'
import { TemplateRegistry } from './TemplateRegistry'
import { fill, row } from './templateFile'

let templates: TemplateRegistry
/** The state of the data models and of the server's clock. */
let copyCounts: Record<number, CopyCountInfo>
let records: number[]
let standing: [rank: number, value: number, name: string] | undefined
let restJoinNum: number
let openActivityAwardIdList: Record<number, number>
let day: number
let secondsOfDay: number

beforeEach(() => {
  templates = new TemplateRegistry()
  copyCounts = {}
  records = []
  standing = undefined
  restJoinNum = 1
  openActivityAwardIdList = {}
  day = 1
  secondsOfDay = 0
  const serverTime = {
    getOpenServerDay: () => day,
    getCreateAccountDay: () => 3,
    getServerDayStartTime: (from: number) => (from - 1) * SECONDS.day,
    getServerTimeSec: () => (day - 1) * SECONDS.day + secondsOfDay,
    getSecondsOfDay: () => secondsOfDay,
    getWeekDay: () => day,
  }
  setGameData({
    templates,
    serverTime,
    selfPlayerInfo: { level: 50, career: 2, vipLevel: 4 },
    taskInfo: { getClubTaskNums: () => [57, 70] },
    manArenaInfo: {
      get restJoinNum() {
        return restJoinNum
      },
    },
    vipInfo: { copyCounts, getCopyInfo: (id: number) => copyCounts[id] ?? new CopyCountInfo(id) },
    bagInfo: { getEquipByPos: () => ({ equipStage: 5 }) },
    shengQiInfo: { getLevel: () => 5 },
    openActivityInfo: {
      openActivityAwardIdList,
      getActivityRecord: (id: number) => records.includes(id) || undefined,
      get openActivityRankInfoList() {
        return { 1: standing }
      },
    },
  } as unknown as GameData)
})

const ids = (list: readonly { id: number }[] | undefined) => list?.map(({ id }) => id)
const ofText = (source: string) => new ByteArray().wrap(bytesOf(text, source))

describe('tasks', () => {
  it('can be looked up by NPC and by career level, and run their triggers', () => {
    fill(templates.costTemplateList, [
      { id: 134, value: 1, costValues: [0, 200] },
      { id: 135, value: 2, costValues: [0, 300] },
      { id: 136, value: 3, costValues: [0, 400] },
    ])
    const acceptTriggers = [new TriggerInfo({ type: 3, eventType: 103 })]
    const progressTriggers = [new TriggerInfo({ type: 4, eventType: 403 })]
    fill(templates.taskTemplateList, [
      { id: 250, type: 13, acceptNpcId: 7, acceptTriggers },
      { id: 201, type: 13, acceptNpcId: 7, acceptTriggers, progressTriggers },
      { id: 500, type: 13 },
      { id: 100, type: 1 },
    ])
    const tasks = templates.taskTemplateList
    expect(tasks.getFirstTaskId()).toBe(250)
    expect(ids(tasks.tasksByAcceptNpc.get(7))).toEqual([201, 250])
    expect([0, 1, 2, 3].map((level) => ids(tasks.getZhuanZhiTaskList(level)))).toEqual([
      [500],
      undefined,
      [250, 201],
      undefined,
    ])

    const events: number[] = []
    const doTriggers = (triggers: TriggerInfo[]) => events.push(...triggers.map(({ eventType }) => eventType))
    setApp({ triggerDispatcher: { doTriggers } } as unknown as AppContext)
    for (const id of [250, 201, 999]) tasks.runAcceptTriggers(id)
    expect(events).toEqual([103, 403])
  })

  it('have awards', () => {
    expect(taskAwards.read(ofText('100002,500||3,1,8,4,0,2|'))).toEqual([
      { templateId: 100002, count: 500, qhLevel: 0, quality: 0, career: 0 },
      { templateId: 3, count: 1, qhLevel: 8, quality: 4, career: 2 },
    ])
  })
})

describe('the must-do list', () => {
  const DUNGEON = 70002
  beforeEach(() => {
    fill(templates.copyTemplateList, [{ id: DUNGEON, freeCount: 2 }])
    fill(templates.vipTemplateList, [{ level: 4, privileges: [[DUNGEON, 2]] }])
  })

  it.each([
    ['free entries are left', { enterCount: 1 }, 0, 4],
    ['VIP entries can be bought', { enterCount: 2 }, 0, 3],
    ['a bought entry is left', { enterCount: 2, currentVipBuyCount: 1 }, 0, 4],
    ['nothing is left', { enterCount: 4, currentVipBuyCount: 2 }, 0, 1],
    ['the player can still help others', { enterCount: 4, currentVipBuyCount: 2 }, 10, 2],
    ['an item gave an entry', { enterCount: 4, currentVipBuyCount: 2, userItemAddCount: 1 }, 0, 4],
  ])('ranks a dungeon when %s', (_, counts, helpFightScore, rank) => {
    fill(templates.copyTemplateList, [{ id: DUNGEON, freeCount: 2, helpFightScore }])
    fill(templates.dailyTemplateList, [{ dailyId: 1, type: 1, dup_id: DUNGEON }])
    copyCounts[DUNGEON] = Object.assign(new CopyCountInfo(DUNGEON), counts)
    expect(templates.dailyTemplateList.getInfo(1)?.getSortNum()).toBe(rank)
  })

  it('begins with unfinished and unlocked activities', () => {
    restJoinNum = 0
    fill(templates.dailyTemplateList, [
      { dailyId: 3, type: 1, count: 10 },
      { dailyId: 9, type: 1, count: 1 },
      { dailyId: 11, type: 1, count: 1 },
      { dailyId: 5, type: 1, level: 60, count: 1 },
      { dailyId: 8, type: 1, count: 0 },
      { dailyId: 4, type: 2 },
    ])
    const list = templates.dailyTemplateList
    list.getInfo(9)?.setDoCount(1)
    list.getInfo(8)?.setDoCount(7)
    expect(list.getBiZuoList().map(({ dailyId }) => dailyId)).toEqual([8, 11, 5, 3, 9])
    expect(list.getInfo(11)?.doneCount).toBe(57)
    expect(list.getOpenBiZuoList()).toHaveLength(4)
  })
})

describe('the schedule', () => {
  beforeEach(() => {
    const everyDay = [1, 2, 3, 4, 5, 6, 7]
    fill(templates.activityTimeTemplateList, [
      { activityType: 19, name: '夜镖', startTime: 72000, endTime: 75600, day: everyDay, showInDaily: true },
      { activityType: 14, name: '镖', startTime: 36000, endTime: 39600, day: everyDay, showInDaily: true },
      { activityType: 13, name: '答题', startTime: 36000, endTime: 36600, day: [1, 3, 7], showInDaily: true },
      { activityType: 18, name: '联赛', startTime: 0, endTime: 100, day: [2], showInDaily: true },
    ])
  })
  const types = (list: readonly { activityType: number }[]) => list.map(({ activityType }) => activityType)

  it('lists the activities of the current day', () => {
    const schedule = templates.activityTimeTemplateList
    expect(types(schedule.getActivityList())).toEqual([14, 13, 19])
    day = 2
    expect(types(schedule.getActivityList())).toEqual([18, 14, 19])
  })

  it('shows one of the two escorts, and activities of other days at the end', () => {
    const schedule = templates.activityTimeTemplateList
    // The evening's escort comes first in the file.
    secondsOfDay = 75600
    expect(types(schedule.getDaliyList())).toEqual([19, 13, 18])
    secondsOfDay++
    expect(types(schedule.getDaliyList())).toEqual([14, 13, 18])
  })

  it('knows when an activity takes place', () => {
    const schedule = templates.activityTimeTemplateList
    expect([13, 14, 99].map((type) => schedule.getTimeStr(type))).toEqual(['周一、三、日开启', '每天开启', '开启'])
    expect([...(schedule.getZhouLiList().get(3) ?? [])]).toEqual([
      [36000, ['镖', '答题']],
      [72000, ['夜镖']],
    ])
    const quiz = schedule.recordsInOrder.find(({ activityType }) => activityType === 13)
    const isOn = (seconds: number) => {
      secondsOfDay = seconds
      return quiz && schedule.checkActivityIntime(quiz)
    }
    expect([35999, 36000, 36600, 36601].map(isOn)).toEqual([false, true, true, false])
    day = 2
    expect(isOn(36000)).toBe(false)
  })
})

describe('the current timed activities', () => {
  it.each([
    ['include one that is always open', {}, true],
    ['exclude one that has just ended', { endTime: SECONDS.day }, false],
    ['include one that has just begun', { startTime: SECONDS.day }, true],
    ['include one from an earlier day of the server on', { openKind: 1, openValue: 2 }, true],
    ['exclude one from a later day of the server on', { openKind: 1, openValue: 3 }, false],
    ['include one from an earlier day of the role on', { openKind: 2, openValue: 3 }, true],
    ['exclude one that opens in an unknown way', { openKind: 3 }, false],
    ['exclude equipment that is no better than the worn piece', { condition: [10, 5] }, false],
    ['include equipment that is better than the worn piece', { condition: [10, 6] }, true],
    ['exclude an artifact that the player has already raised so far', { kind: 2, condition: [1, 5] }, false],
    ['ignore the condition of other kinds', { kind: 3, condition: [1, 5] }, true],
  ])('%s', (_, values, isShown) => {
    day = 2
    fill(templates.timedActivityTemplateList, [{ id: 1, kind: 1, endTime: 9 * SECONDS.day, ...values }])
    const { kind = 1 } = values as { kind?: number }
    expect(templates.timedActivityTemplateList.getCurrentActivities(kind)).toHaveLength(isShown ? 1 : 0)
  })
})

describe('activities of a new server', () => {
  const always = { startDay: 1, endDay: 99, endTime: 99 * SECONDS.day }

  it('run during their days', () => {
    const list = templates.openActivityTemplateList
    fill(list, [
      { id: 1, kind: 2, type: 6, ...always },
      { id: 2, kind: 2, cycleDay: 14, ...always },
      { id: 3, kind: 3, cycleDay: 5, ...always },
      { id: 4, kind: 4, ...always, endTime: 10 },
      { id: 5, kind: 5, ...always, endDay: 14 },
      { id: 6, kind: 6, type: 5, startTime: 9 },
      { id: 7, kind: 6, type: 5, startTime: 8 },
      // On day 14 the first one has just begun, and the second one has just ended.
      { id: 8, kind: 7, ...always, startDay: 14, startTime: 13 * SECONDS.day },
      { id: 9, kind: 8, ...always, endTime: 13 * SECONDS.day },
      // Kinds 31 to 37 are never listed here.
      ...[30, 31, 37, 38].map((kind) => ({ id: kind, kind, ...always, endDay: 15 })),
    ])
    const running = (on: number) => {
      day = on
      list.rebuildList()
      return [...list.runningByKind].map(([kind, activities]) => [kind, ids(activities)])
    }
    expect(running(14)).toEqual([
      [2, [1, 2]],
      [3, []],
      [7, [8]],
      [30, [30]],
      [31, []],
      [37, []],
      [38, [38]],
    ])
    expect(ids(list.getLeiChongList())).toEqual([1])
    expect(running(19)).toEqual([
      [2, [1]],
      [3, [3]],
      [7, [8]],
    ])
    expect(ids(list.holidayList)).toEqual([7, 6])
  })

  it.each([
    ['before its first day', 2, [1, 30000], 2],
    ['without a standing', 3, undefined, 2],
    ['by rank', 3, [1, 30000], 3],
    ['by the last rank that counts', 3, [3, 30000], 3],
    ['by a stage that is sent without its star', 3, [1, 3], 3],
    ['with too low a value', 3, [1, 29999], 2],
    ['with too low a rank', 3, [4, 30000], 2],
    ['by value alone', 3, [9, 50000], 3],
  ])('check the award of the mount race %s', (_, on, ranked, result) => {
    const list = templates.openActivityTemplateList
    fill(list, [
      { id: 8, kind: 50, type: 1, conditions: [[3, 1, 3]], ...always },
      { id: 9, kind: 50, type: 1, conditions: [[5]], ...always },
    ])
    day = on
    standing = ranked && [ranked[0] ?? 0, ranked[1] ?? 0, '']
    list.rebuildList()
    expect(list.checkOpenActivityAward(50)).toBe(result)
    expect(openActivityAwardIdList[50]).toBe(result === 3 ? (ranked?.[0] === 9 ? 9 : 8) : 0)
    records = [9]
    expect([list.checkItemResult(9), list.checkItemResult(99)]).toEqual([1, 0])
  })

  it('give the awards for the career of the winner', () => {
    fill(templates.dropBagTemplateList, [
      { bagId: 1, templateId: 10, count: 2, dropCareer: 1 },
      { bagId: 2, templateId: 20, count: 1, dropCareer: 1 },
      { bagId: 2, templateId: 21, count: 1, dropCareer: 2 },
      { bagId: 2, templateId: 22, count: 5 },
    ])
    const lottery = templates.openCloudBuyTemplateList
    fill(
      lottery,
      [1, 3, 2].map((periods) => ({ day: 2, periods, baseAward: 1, grandAward: periods === 1 ? 2 : 1 })),
    )
    expect([lottery.getPeriods(2), lottery.getPeriods(9)]).toEqual([3, 0])
    const draw = lottery.getTemplate(2, 1)
    expect(draw && [lottery.getBaseAward(draw), lottery.getGrandAward(draw)]).toEqual([
      [[10, 2]],
      [
        [21, 1],
        [22, 5],
      ],
    ])
    expect(lottery.getGrandAward3(2, 3, 2)).toEqual([[10, 2]])
    expect(lottery.getGrandAward3(3, 1, 2)).toBeUndefined()
  })
})

describe('dungeons', () => {
  it('know their missions and how long to wait', () => {
    const missions = [70001, 70002].map((id) => row(CopyMissionTemplateInfo, { id }))
    fill(templates.copyTemplateList, [
      { id: 1, missions, cdRestMoney: 5, cdTotalTime: 600 },
      { id: 2, cdTotalTime: 600, isTeamCopy: true },
    ])
    const [tower, team] = [1, 2].map((id) => templates.copyTemplateList.getItem(id))
    expect([tower?.getMissionTemplate(70002)?.id, tower?.getMissionTemplate(9)?.id]).toEqual([70002, 70001])
    expect([tower?.getMissionIndexById(70002), tower?.getMissionIndexById(9)]).toEqual([1, -1])
    expect(templates.copyTemplateList.teamCopyList).toEqual([team])

    secondsOfDay = 1000
    expect(tower?.getCDNum()).toBe(-1)
    for (const id of [1, 2]) copyCounts[id] = Object.assign(new CopyCountInfo(id), { lastEnterTime: 900 })
    expect([tower?.getCDNum(), team?.getCDNum()]).toEqual([500, -1])
  })

  it.each([
    [[], [-1, -1, -1]],
    [[[3, 30]], [undefined, 30, undefined]],
    [
      [
        [1, 185007],
        [3, 45],
        [1, 9],
      ],
      [185007, 45, undefined],
    ],
  ])('have the conditions %j', (conditionLst, expected) => {
    const mission = new CopyMissionTemplateInfo({ conditionLst })
    expect([mission.getTicket(), mission.getNeedLevel(), mission.getNeedYY()]).toEqual(expected)
  })

  it.each([
    ['8,2', [[8, 2]], [], '', ''],
    ['##8,3##5|6##7', [], [[8, 3]], '5|6', '7'],
  ])('have the awards %s', (source, rewards, passing, special0, special1) => {
    fill(templates.itemTemplateList, [{ templateId: 8, category: 1400 }])
    const awards = CopyMissionTemplateInfo.fields.awards.read(ofText(source))
    const pairs = [awards.rewardItems, awards.passItems].map((items) =>
      items.map((item) => [item.templateId, item.count]),
    )
    expect([...pairs, awards.special0, awards.special1]).toEqual([rewards, passing, special0, special1])
  })
})

describe('bosses', () => {
  it('are grouped by type and map', () => {
    fill(templates.mapTemplateList, [{ mapId: 1 }, { mapId: 2, limits: { ...noLimits, minLevel: 80 } }])
    const bosses = templates.bossTemplateList
    fill(bosses, [
      { bossID: 10, bossType: 3, mapID: 2 },
      { bossID: 11, bossType: 3, mapID: 2 },
      { bossID: 12, bossType: 3, mapID: 1 },
      { bossID: 9, bossType: 1 },
    ])
    expect([bosses.mapIDArr, bosses.mapIDArrByType.get(3), bosses.tireIDArr]).toEqual([[2, 1, 0], [2, 1], [9]])
    expect([bosses.getIndexByTypeAndId(1, 9), bosses.getIndexByTypeAndId(3, 12)]).toEqual([0, 2])
    expect(bosses.getTypeById(3, 12)).toBe(1)
    expect([bosses.getIndexByTypeAndId(1, 12), bosses.getTypeById(1, 12)]).toEqual([undefined, undefined])
    expect([10, 12, 9].map((id) => bosses.getTemplate(id)?.getMapOpenLvl())).toEqual([80, 1, 999999])
  })
  const noLimits = { minLevel: 0, maxLevel: 0, needVipLvl: 0, costYB: 0, freeVipLvl: 0 }
})
