import { beforeEach, expect, it } from 'vitest'
import { MS } from '../../src/core/utils/times'
import { MonsterTemplateInfo } from '../../src/data/tables/MonsterTemplateInfo'
import { SkillLevelInfo } from '../../src/data/tables/SkillLevelInfo'
import { TemplateRegistry } from '../../src/data/tables/TemplateRegistry'
import { fill, row } from '../../src/data/tables/templateFile'
import { RING, TASKTYPE } from '../../src/data/types/TaskType'
import {
  ExpAnswer,
  MoneyAnswer,
  RoleCareerAnswer,
  RoleLevelAnswer,
  SelfDataRequest,
  SkillsAnswer,
} from '../../src/net/player/playerMessages'
import {
  TaskAcceptRequest,
  TaskGroupsRemoveAnswer,
  TaskListAnswer,
  TaskSubmitRequest,
} from '../../src/net/task/taskMessages'
import { TransferRequest } from '../../src/net/world/worldMessages'
import { clubsByPower } from '../club/Club'
import { addMember, leave } from '../club/members'
import { payKill } from '../scene/payKill'
import { sceneRoleOf } from '../scene/SceneRole'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { countForTasks } from './tasks'

const GREET = 1
const WOLVES = 2
const LATER = 3
const WOLF = 5001
// Two for the first career level, three for the second
const [BONES, ROAR, BREATH, PULSE, MIND] = [11, 12, 13, 14, 15]
const [TALES, ERRAND] = [21, 22]
const [BRICKS, BEAMS] = [31, 32]
const PRIZE = 50
const FOR_A_ROUND = 9
const USUAL = 4501
const THRUST = 4112

let host: TestRealm
let visitor: Visitor

beforeEach(async () => {
  const templates = new TemplateRegistry()
  const { expItemId, copperItemId } = templates.itemTemplateList
  const award = { qhLevel: 0, quality: 0, career: 0 }
  const task = { groupId: 1, type: TASKTYPE.MAINTASK, minLevel: 1, maxLevel: 99 }
  const career = { groupId: 2, type: TASKTYPE.CAREERTASK, maxLevel: 999 }
  fill(templates.taskTemplateList, [
    { ...task, id: GREET, awards: [{ ...award, templateId: expItemId, count: 100 }] },
    {
      ...task,
      id: WOLVES,
      preTaskIds: [GREET],
      targets: [[WOLF, 2]],
      awards: [
        { ...award, templateId: copperItemId, count: 7 },
        { ...award, templateId: copperItemId, count: 1000, career: 3 },
      ],
    },
    { ...task, id: LATER, preTaskIds: [GREET, WOLVES], minLevel: 50 },
    { ...career, id: BONES, minLevel: 100, nextTaskIds: [ROAR] },
    { ...career, id: ROAR, minLevel: 100, preTaskIds: [BONES] },
    { ...career, id: BREATH, minLevel: 200, nextTaskIds: [PULSE] },
    { ...career, id: PULSE, minLevel: 200, preTaskIds: [BREATH], nextTaskIds: [MIND] },
    { ...career, id: MIND, minLevel: 200, preTaskIds: [PULSE] },
    { ...task, groupId: 3, id: TALES, type: TASKTYPE.DAILYTASK },
    { ...task, groupId: 4, id: ERRAND, type: TASKTYPE.DAILYTASK, preTaskIds: [TALES] },
    { ...task, groupId: 5, id: BRICKS, type: TASKTYPE.CLUBTASK },
    { ...task, groupId: 6, id: BEAMS, type: TASKTYPE.CLUBTASK, preTaskIds: [BRICKS] },
  ])
  fill(templates.dropBagTemplateList, [{ bagId: TASKTYPE.DAILYTASK_REWARDID, templateId: copperItemId, count: PRIZE }])
  fill(templates.playerLevelTemplateList, [
    { level: 1, taskExps: [[TASKTYPE.DAILYTASK, FOR_A_ROUND]] },
    { level: 2, totalExp: 100 },
    { level: 3, totalExp: 101 },
  ])
  const learned = (...useLevels: number[]) =>
    useLevels.map((useLevel, i) => row(SkillLevelInfo, { useLevel, level: i + 1 }))
  fill(templates.skillTemplateList, [
    { templateId: USUAL, levels: learned(1) },
    { templateId: THRUST, levels: learned(2, 4) },
  ])
  host = await TestRealm.open({ templates })
  visitor = await host.enter()
  expect((await visitor.next(TaskListAnswer)).tasks).toEqual([])
})

const accept = (taskId: number) => visitor.send(TaskAcceptRequest, { taskId })
const submit = (taskId: number) => visitor.send(TaskSubmitRequest, { taskId, payFlag: 0 })
const next = async () => {
  const [task] = (await visitor.next(TaskListAnswer)).tasks
  return [task?.taskId, task?.stage]
}

it('a new role goes from task to task, levels up and learns skills', async () => {
  visitor.send(SelfDataRequest, { value: 0 })
  const skills = async () => (await visitor.next(SkillsAnswer)).skills.map(({ id, state }) => [id, state?.level])
  expect(await skills()).toEqual([[USUAL, 1]])

  // Not available yet
  accept(WOLVES)
  accept(GREET)
  expect(await next()).toEqual([GREET, { isNewAccept: true, progress: [] }])
  submit(GREET)
  expect(await next()).toEqual([GREET, { isSubmitted: true, unused: 0 }])
  expect((await visitor.next(ExpAnswer)).exp).toBe(100)
  expect(await visitor.next(RoleLevelAnswer)).toMatchObject({ level: 2, totalHp: 2000 })
  expect(await skills()).toEqual([[THRUST, 1]])

  // The level is too low
  accept(LATER)
  accept(WOLVES)
  expect(await next()).toEqual([WOLVES, { isNewAccept: true, progress: [2] }])
  submit(WOLVES)
  const [player] = host.realm.players
  if (!player) throw new Error('The player is missing')
  countForTasks(player, 999)
  countForTasks(player, WOLF)
  expect(await next()).toEqual([WOLVES, { isNewAccept: false, progress: [1] }])
  countForTasks(player, WOLF, 5)
  expect(await next()).toEqual([WOLVES, { isNewAccept: false, progress: [0] }])
  submit(WOLVES)
  expect(await next()).toEqual([WOLVES, { isSubmitted: true, unused: 0 }])
  expect((await visitor.next(MoneyAnswer)).tb).toBe(10_000_007)
})

it('a kill counts for all teammates on the map', async () => {
  const friend = await host.enter('two', '慕容白')
  for (const player of [visitor, friend]) {
    player.send(TaskAcceptRequest, { taskId: GREET })
    player.send(TaskSubmitRequest, { taskId: GREET, payFlag: 0 })
    player.send(TaskAcceptRequest, { taskId: WOLVES })
    await player.arrive()
  }
  const [killer, mate] = host.realm.playersInGame.map(({ role }) => sceneRoleOf(role))
  if (!killer || !mate) throw new Error('The player is missing')
  const killWolf = () => payKill(killer, new MonsterTemplateInfo({ id: WOLF }))
  killer.role.teamId = 1
  mate.role.teamId = 1
  killWolf()
  for (const player of [visitor, friend]) {
    expect((await player.latest(TaskListAnswer)).tasks).toMatchObject([{ stage: { progress: [1] } }])
  }
  mate.role.teamId = 2
  killWolf()
  await friend.settled()
  expect(friend.count(TaskListAnswer)).toBe(0)
})

it('career levels are reached one after the other, also with ingots', async () => {
  const { newestRole } = host
  newestRole.level = 250
  accept(BREATH)
  accept(BONES)
  expect(await next()).toEqual([BONES, { isNewAccept: true, progress: [] }])

  visitor.send(TransferRequest, {})
  expect(await next()).toEqual([ROAR, { isSubmitted: true, unused: 0 }])
  expect((await visitor.next(RoleCareerAnswer)).careerLevel).toBe(1)
  expect((await visitor.next(MoneyAnswer)).yb).toBe(99_000)

  accept(BONES)
  accept(BREATH)
  expect(await next()).toEqual([BREATH, { isNewAccept: true, progress: [] }])
  submit(BREATH)
  accept(PULSE)
  submit(PULSE)
  for (const _ of [1, 2, 3]) await next()
  // A finished task cannot start again
  accept(BREATH)
  accept(MIND)
  expect((await next())[0]).toBe(MIND)
})

it('a ring continues round by round, pays at its end, and starts again the next day', async () => {
  const { newestRole } = host
  const round = async () => {
    const [task] = (await visitor.next(TaskListAnswer)).tasks
    return task && [task.taskId, task.leftHuanNum, 'isSubmitted' in task.stage]
  }
  accept(ERRAND)
  accept(TALES)
  submit(TALES)
  expect([await round(), await round()]).toEqual([
    [TALES, RING, false],
    [TALES, RING, true],
  ])
  for (let left = RING - 1; left >= 0; left--) {
    expect(await round()).toEqual([ERRAND, left, false])
    expect(newestRole.money.tb).toBe(10_000_000)
    submit(ERRAND)
    expect(await round()).toEqual([ERRAND, left, true])
  }
  expect([newestRole.exp, newestRole.money.tb]).toEqual([RING * FOR_A_ROUND, 10_000_000 + PRIZE])

  host.pass(MS.day)
  expect((await visitor.next(TaskGroupsRemoveAnswer)).groups).toEqual([{ groupId: 4, taskId: ERRAND }])
  const { tasks } = await visitor.next(TaskListAnswer)
  expect(tasks.map(({ taskId, leftHuanNum }) => [taskId, leftHuanNum])).toEqual([
    [TALES, RING],
    [ERRAND, RING - 1],
  ])
})

it('a round for the guild ends when the role leaves the guild, and does not count for the day', async () => {
  const { newestRole: role } = host
  const [club] = clubsByPower(host.realm)
  if (!club) throw new Error('There is no guild')
  const beams = async () => {
    const { tasks } = await visitor.latest(TaskListAnswer)
    return tasks.map(({ taskId, leftHuanNum }) => [taskId, leftHuanNum])
  }
  addMember(club, role)
  accept(BRICKS)
  submit(BRICKS)
  expect(await beams()).toEqual([[BEAMS, 69]])
  leave(role)
  expect((await visitor.next(TaskGroupsRemoveAnswer)).groups).toEqual([{ groupId: 6, taskId: BEAMS }])
  submit(BEAMS)
  await visitor.settled()
  expect(visitor.count(TaskListAnswer)).toBe(0)
  addMember(club, role)
  expect(await beams()).toEqual([[BEAMS, 69]])
})
