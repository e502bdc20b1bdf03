import { expect, it } from 'vitest'
import { branches } from '../../content/tables/story'
import { app, gameData } from '../../src/core/app'
import type { TaskTemplateInfo } from '../../src/data/tables/TaskTemplateInfo'
import type { TaskProgressInfo } from '../../src/data/task/TaskProgressInfo'
import { walkToPerson } from '../../src/data/triggers/walkToPerson'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { RING, TASKTYPE } from '../../src/data/types/TaskType'
import { NpcPanel } from '../../src/hud/dialogs/NpcPanel'
import { clubsOf } from '../club/Club'
import { addMember } from '../club/members'
import { seededChance } from '../HostileLink'
import type { RealmOptions } from '../Realm'
import { sceneRoleOf } from '../scene/SceneRole'
import { growTo } from '../testing/gifts'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'
import { countForTasks } from './tasks'

const { CLUBTASK, DAILYTASK, GOLDTASK, XUANSHANGTASK } = TASKTYPE
/** Steps of the game between two looks at the screen, which is twice a second. */
const GLANCE = 10
/** Looks for which the role does nothing until the player taps the task again. */
const TIMEOUT = 4
/** A player who has to tap a task more often gives up. */
const MAX_TAPS = 20
const APPLY = '一键申请'
const [LOW, HIGH] = [20, 62]

let host: TestRealm
let player: WholeClient
async function begin(options: RealmOptions) {
  host = await TestRealm.open({ random: seededChance(1), ...options })
  player = await WholeClient.inGame(host)
  return host.newestRole
}

const isComplete = ({ state, template }: TaskProgressInfo) =>
  state === COMMONSTATICTYPE.taskCanSubmit && template.type !== TASKTYPE.MAINTASK

/** The player taps through talks, and taps the task when it is complete or the role does nothing. */
async function carryOut(tapTask: () => void, isOver: () => boolean) {
  let beats = 0
  let calm = TIMEOUT
  let taps = 0
  await player.playUntil((client) => {
    if (isOver()) return true
    if (++beats % GLANCE) return false
    const dialog = client.nodes.find((node) => node instanceof NpcPanel)
    if (dialog) client.tap(dialog)
    const { isMoving, actionState } = app.sceneModule?.sceneInfo.roleList.selfRole ?? {}
    const isAtWork = actionState?.isFighting() && ![...gameData.taskInfo.currentTasks.values()].some(isComplete)
    const isBusy = !actionState || dialog || isMoving || actionState.isCollecting || isAtWork
    calm = isBusy ? 0 : calm + 1
    if (calm < TIMEOUT) return false
    calm = 0
    if (++taps > MAX_TAPS) throw new Error('The task leads nowhere')
    if (client.sees(APPLY).length) client.tapText(APPLY)
    app.layerManager.topPanel?.dispose()
    tapTask()
    return false
  })
}
const tap = ({ type, id }: TaskTemplateInfo) =>
  app.eventBus.announce(gameData.eventTypes.guide_taskViewSwitch, [type, id])
const taskCalled = (title: string) =>
  [...host.realm.templates.taskTemplateList.records.values()].find(
    (task) => task.title[0] === title,
  ) as TaskTemplateInfo

it.each(branches.map(({ title }) => title))('a player can finish the side task %s', async (title) => {
  await begin({ isGrown: true })
  const task = taskCalled(title)
  await carryOut(
    () => tap(task),
    () => gameData.taskInfo.finishedTasks.has(task.id),
  )
})

it.each([
  ['江湖轶事', DAILYTASK, [GOLDTASK, GOLDTASK]],
  ['悬赏告示', XUANSHANGTASK, []],
  ['帮派建设', CLUBTASK, []],
])('a player can finish the rounds of %s, and is offered no more on a higher level', async (title, type, others) => {
  const role = await begin({})
  const [club] = clubsOf(host.realm).values()
  if (club) addMember(club, role)
  // Otherwise each new feature would stop the role to introduce itself.
  player.act(() => Object.assign(gameData, { knownLevel: HIGH }))
  growTo(role, LOW)
  sceneRoleOf(role).attributeShare = 20
  await player.answered()

  const { id, acceptNpcId } = taskCalled(title)
  const round = () =>
    [...gameData.taskInfo.currentTasks.values()].find(({ template }) => template.type === type && template.id !== id)
  const left = () => TASKTYPE.getLeftHuanNum(round()?.template.id ?? 0)
  const resume = () => {
    const current = round()
    if (current) tap(current.template)
    else app.triggerDispatcher.handler(walkToPerson(acceptNpcId))
  }
  await carryOut(resume, () => left() === RING - 2)
  // The player has seen how it works.
  for (let task = player.act(round); task; task = player.act(round)) {
    const before = player.act(left)
    if (role.player) countForTasks(role.player, task.template.targets[0]?.[0] ?? 0, Number.POSITIVE_INFINITY)
    await player.playUntil(() => left() !== before)
  }
  growTo(role, HIGH)
  await player.answered()
  const offers = player.act(() => gameData.taskInfo.getAcceptableTasksByNpc(acceptNpcId))
  expect(offers.filter((task) => task.type !== TASKTYPE.BRANCHTASK).map((task) => task.type)).toEqual(others)
})
