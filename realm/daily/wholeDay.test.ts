import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { sumOf } from '../../src/core/utils/lists'
import { MS } from '../../src/core/utils/times'
import type { CopyNewExitRewardInfo } from '../../src/data/copy/CopyNewExitRewardInfo'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { EVENTTYPE } from '../../src/data/types/EventType'
import { POPUPTYPE } from '../../src/data/types/PopUpType'
import { TASKTYPE } from '../../src/data/types/TaskType'
import { TIMINGACTIVITYTPYE } from '../../src/data/types/TimingActivityType'
import { EXP_PRAYER } from '../../src/data/welfare/WelfareInfo'
import { QuizPresence, QuizQuestionAnswer, QuizRequest } from '../../src/net/activity/sceneActivityMessages'
import { ArenaEnterRequest, ArenaJoinRequest, ArenaResultRequest } from '../../src/net/arena/arenaMessages'
import { CopyEnterRequest, CopyExitRequest } from '../../src/net/copy/copyMessages'
import { DoCountsAnswer } from '../../src/net/daily/dailyMessages'
import { TaskSubmitRequest } from '../../src/net/task/taskMessages'
import { EscortAcceptRequest } from '../../src/net/world/worldMessages'
import { activityIn } from '../activity/hours'
import { type Club, clubsByPower } from '../club/Club'
import { addMember } from '../club/members'
import type { Player } from '../Player'
import { gainExp } from '../player/experience'
import type { Role } from '../Role'
import { openScene } from '../scene/openScene'
import { sceneRoleOf } from '../scene/SceneRole'
import { travel } from '../scene/travel'
import { countForTasks } from '../task/tasks'
import { give, growTo } from '../testing/gifts'
import { slay, winDungeon } from '../testing/slay'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'
import { weekDayOf } from './days'

const LEVEL = 10
/** The reward for a recharge of 60 ingots, and its counterpart for higher levels. */
const [RECHARGED_TODAY, RECHARGED_TODAY_HIGHER] = [65, 67]
const { COPY_EXP } = COPYTYPE

let host: TestRealm
let client: WholeClient
let player: Player
beforeEach(async () => {
  host = await TestRealm.open()
  client = await WholeClient.inGame(host)
  player = [...host.realm.players][0] as Player
})

it('a player wins a dungeon, signs in, claims gifts and starts the next day with new counters', async () => {
  const { realm } = host
  const today = weekDayOf(realm)
  gainExp(player, 10 ** 7)
  await client.until(() => gameData.selfPlayerInfo.level > LEVEL)

  const results: CopyNewExitRewardInfo[] = []
  client.act(() => {
    app.eventBus.addEventListener(EVENTTYPE.copy_showCompletePanel, ({ data }) => results.push(data), results)
    app.copyTester.enterCopy(COPY_EXP, { show: true })
  })
  await client.until(() => gameData.copyInfo.copyId === COPY_EXP)
  winDungeon(host, player.role)
  client.act(() => app.copyTester.exitCopy())
  await client.until(() => gameData.copyInfo.copyId === 0)
  expect(results).toMatchObject([{ copyId: COPY_EXP }])
  const [award] = results[0]?.itemList ?? []
  await client.until(
    () => gameData.bagInfo.getItemCountByTempId(award?.template.templateId ?? 0) >= (award?.count ?? 1),
  )
  const counted = () => [
    gameData.vipInfo.getCopyInfo(COPY_EXP).enterCount,
    gameData.welfareInfo.expAmounted,
    gameData.openActivityInfo.getActivityRecord(RECHARGED_TODAY)?.count ?? 0,
    gameData.openActivityInfo.getActivityRecord(RECHARGED_TODAY_HIGHER)?.count ?? 0,
  ]

  const sender = () => app.welfareMessageSender
  client.act(() => sender().sendWeekSignInfo(today, 0))
  await client.until(() => gameData.welfareInfo.weekSignList.includes(today))
  client.act(() => sender().sendGetLevelAward(LEVEL))
  await client.until(() => gameData.selfPlayerInfo.unlockedIds.includes(LEVEL))
  client.act(() => app.selfDataMessageSender.sendSevenDayGet(1))
  await client.until(() => gameData.openActivityInfo.sevenDayLoginList[0] === 1)
  client.act(() => sender().sendReqQiYuan(EXP_PRAYER))
  await host.ask(`/game/api/pay_order.php?roleId=${player.role.roleId}&price=6&count=60`)
  client.act(() => app.selfDataMessageSender.sendGetLeiChongAward(RECHARGED_TODAY))
  await client.until(() => counted().every((count) => count === 1))
  expect(client.act(() => gameData.openActivityInfo.getSevenDayIsRedDotNum())).toBe(0)

  host.pass(MS.day)
  await client.until(() => counted().every((count) => count === 0))
  await client.until(() => gameData.openActivityInfo.getSevenDayIsRedDotNum() === 1)
  await client.until(() => gameData.selfPlayerInfo.loginDays === 2)
  expect(client.act(() => app.copyTester.getCopyResCount(COPY_EXP))).toBe(2)
  client.act(() => sender().sendWeekSignInfo(weekDayOf(realm), 0))
  await client.until(() => gameData.welfareInfo.weekSignList.length === 2)
})

const { COPY_XWJD, MAN_ARENA } = COPYTYPE
const { DAILYTASK, CLUBTASK, DAILYTASK_PRE_ID, CLUBTASK_PRE_ID, HUSONGTASK0 } = TASKTYPE
/** Seconds. Longer than the wait between two fights. */
const PAUSE = 301

/** The client hands in a round and starts the next one by itself. */
async function playRound(type: number, opening: number) {
  const current = () => gameData.taskInfo.getCurrentTaskByType(type)
  if (!client.act(current)) {
    client.act(() => app.taskAutoTester.acceptTask(opening))
    await client.until(current)
    client.act(() => app.selfDataMessageSender.sendSubmitTask(opening))
    await client.until(() => gameData.taskInfo.getFinishedTask(opening) && current())
  }
  const round = client.act(current)
  for (const [target = 0, count] of round?.template.targets ?? []) countForTasks(player, target, count)
  await client.until(() => current() !== round)
  await client.settled()
}
async function playDungeon(copyId: number) {
  client.act(() => app.copyTester.enterCopy(copyId, { show: true }))
  await client.until(() => gameData.copyInfo.copyId === copyId)
  if (copyId !== COPY_XWJD) winDungeon(host, player.role)
  client.act(() => app.copyTester.exitCopy())
  await client.until(() => gameData.copyInfo.copyId === 0)
  await client.skip(PAUSE)
}
async function challenge() {
  client.act(() => {
    const rank = gameData.manArenaInfo.myRank === 1 ? 2 : 1
    app.messageManager.request(ArenaJoinRequest, { promotion: 0, rank, unused: 0 })
    app.messageManager.request(ArenaEnterRequest, {})
  })
  await client.until(() => gameData.copyInfo.copyId === MAN_ARENA)
  client.act(() => app.messageManager.request(ArenaResultRequest, {}))
  await client.until(() => gameData.copyInfo.copyId === 0)
  await client.skip(PAUSE)
}
async function escort() {
  goTo('acceptNpcId', player.role)
  client.act(() => app.messageManager.request(EscortAcceptRequest, { taskId: HUSONGTASK0 }))
  await client.settled()
  goTo('submitNpcId', player.role)
  client.act(() => app.selfDataMessageSender.sendSubmitTask(HUSONGTASK0))
  await client.settled()
}
/** Moves the role to the character at the start or end of the escort. */
function goTo(end: 'acceptNpcId' | 'submitNpcId', role: Role) {
  const { taskTemplateList, npcTemplateList } = host.realm.templates
  const goal = npcTemplateList.getNpc(taskTemplateList.getTask(HUSONGTASK0)?.[end] ?? 0)
  if (goal) travel(role, openScene(host.realm, goal.mapId), goal)
}
async function hunt() {
  const { mapID = 0, bossID, posList = [] } = host.realm.templates.bossTemplateList.getBossesByType(1)[0] ?? {}
  travel(player.role, openScene(host.realm, mapID), posList[0])
  await client.skip(PAUSE)
  slay(
    player.role,
    [...sceneRoleOf(player.role).scene.monsters].filter(({ template }) => template.id === bossID),
  )
}

it('all daily tasks can be completed, and then no red dot is left', async () => {
  const { role } = player
  growTo(role, 150)
  addMember(clubsByPower(host.realm)[0] as Club, role)
  for (const ticket of [240_202, 240_301, host.realm.templates.itemTemplateList.huSongLing]) give(role, ticket, 50)
  await client.answered()
  const ways: Record<string, () => Promise<void>> = {
    江湖轶事: () => playRound(DAILYTASK, DAILYTASK_PRE_ID),
    比武擂台: challenge,
    护送佳人: escort,
    世界首领: hunt,
    帮派建设: () => playRound(CLUBTASK, CLUBTASK_PRE_ID),
  }
  const { dailyActivityInfo, templates } = client.act(() => gameData)
  const dailies = client.act(() => templates.dailyTemplateList.getOpenBiZuoList()).filter(({ count }) => count)
  for (const { name, dup_id, count } of dailies) {
    const play = dup_id ? () => playDungeon(dup_id) : ways[name]
    for (let times = 0; times < count; times++) await play?.()
  }
  await client.answered()
  expect(dailies.filter(({ doneCount, count }) => doneCount !== count).map(({ name }) => name)).toEqual([])
  const kinds = [POPUPTYPE.DAILY_BIZUO, POPUPTYPE.DAILY_COPY_FREE]
  expect(kinds.map((kind) => client.act(() => app.mainPopTester?.getPopCount([kind])))).toEqual([0, 0])
  expect(dailyActivityInfo.activity).toBe(sumOf(dailies, ({ count, livenessPerTime }) => count * livenessPerTime))
})

it('scheduled activities count as daily tasks too', async () => {
  const visitor = await host.enter('two', '慕容白')
  const { newestRole: role, realm } = host
  role.level = 150
  addMember(clubsByPower(realm)[0] as Club, role)
  const enter = (copyId: number) => {
    visitor.send(CopyEnterRequest, { copyId, mission: 1 })
    visitor.send(CopyExitRequest, {})
  }
  const answer = async () => {
    visitor.send(QuizRequest, { value: QuizPresence.come })
    host.passSeconds(70)
    const { answerNumList } = await visitor.latest(QuizQuestionAnswer)
    visitor.send(QuizRequest, { value: answerNumList[0]?.answerId ?? 0 })
  }
  const { QUESTION, HUSONG, HUSONG2 } = TIMINGACTIVITYTPYE
  const deliver = async () => {
    goTo('acceptNpcId', role)
    visitor.send(EscortAcceptRequest, { taskId: HUSONGTASK0 })
    await visitor.settled()
    goTo('submitNpcId', role)
    visitor.send(TaskSubmitRequest, { taskId: HUSONGTASK0, payFlag: 0 })
  }
  const events: [type: number, play: () => unknown][] = [
    ...Object.entries(activityIn).map(([copyId, type]): [number, () => void] => [type, () => enter(Number(copyId))]),
    [QUESTION, answer],
    [HUSONG, deliver],
    [HUSONG2, deliver],
  ]
  for (const [type, play] of events) {
    host.begin(type)
    await play()
    expect((await visitor.latest(DoCountsAnswer)).counts.get(type), `${type}`).toBe(1)
  }
})
