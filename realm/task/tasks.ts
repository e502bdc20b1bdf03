import { TRANSFER_PRICE } from '../../src/data/career/transferRules'
import type { TaskAwardInfo } from '../../src/data/tables/TaskAwardInfo'
import type { TaskTemplateInfo } from '../../src/data/tables/TaskTemplateInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { DAILYTYPE } from '../../src/data/types/DailyType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { RING, TASKTYPE } from '../../src/data/types/TaskType'
import { RoleCareerAnswer } from '../../src/net/player/playerMessages'
import {
  TaskAcceptRequest,
  TaskGroupsRemoveAnswer,
  TaskListAnswer,
  TaskSubmitRequest,
} from '../../src/net/task/taskMessages'
import { TransferRequest } from '../../src/net/world/worldMessages'
import { bagOf } from '../bag/bagOf'
import { keepForToday, sendEveryDay } from '../daily/days'
import { countForToday } from '../daily/liveness'
import type { Player } from '../Player'
import { gainExp } from '../player/experience'
import { sendAttributes } from '../player/growth'
import { reward, rewardFromDropBag } from '../player/rewards'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { sceneRoleOf } from '../scene/SceneRole'

const { CLUBTASK, DAILYTASK, XUANSHANGTASK, CAREERTASK, CLIENT_CHECK } = TASKTYPE
/** Daily rounds for each type of ring task. A ring has ten rounds, and the first task of each type only opens it. */
const ringTasks: Record<number, number> = { [DAILYTASK]: 10, [XUANSHANGTASK]: 10, [CLUBTASK]: 70 }
/** Ingots that complete a task at once. */
const prices: Record<number, number> = { [TASKTYPE.DIANJIN_TASK1]: 60, [TASKTYPE.DIANJIN_TASK2]: 188 }

interface Task {
  template: TaskTemplateInfo
  /** The remaining count for each target. `undefined` once the task is finished. */
  progress: number[] | undefined
}

/** The latest task of each group. */
const tasksOf = keepForRoles(() => new Map<number, Task>())
/** Rounds that were started today, by group. */
const takenOf = keepForToday(() => new Map<number, number>())

/** Checks and pays tasks of a type that a feature manages itself. */
interface TaskRules {
  isDone: (role: Role, task: TaskTemplateInfo) => boolean
  pay: (player: Player, task: TaskTemplateInfo) => void
}
const taskRules = new Map<number, TaskRules>()
/** Registers a type of task that players cannot accept by themselves. */
export function registerTaskRules(type: number, rules: TaskRules) {
  taskRules.set(type, rules)
}
export function giveTask(player: Player, template: TaskTemplateInfo) {
  const task = { template, progress: [] }
  tasksOf(player.role).set(template.groupId, task)
  send(player, task, { isNews: true })
}
/** Marks the tasks for the role's current career level as finished. */
export function completeCareerTasks(role: Role) {
  const last = [...role.realm.templates.taskTemplateList.records.values()].findLast(
    (template) => careerLevelOf(template) === role.careerLevel,
  )
  if (last) tasksOf(role).set(last.groupId, { template: last, progress: undefined })
}

/** Players accept tasks, complete them and hand them in. The client shows the next one. */
export function tasks(realm: Realm) {
  const { taskTemplateList } = realm.templates

  sendEveryDay(realm, (player) => {
    renewRings(player)
    player.send(TaskListAnswer, {
      tasks: [...tasksOf(player.role).values()].map((task) => describe(player.role, task)),
    })
  })

  realm.on(TaskAcceptRequest, (player, { taskId }) => {
    const template = taskTemplateList.getTask(taskId)
    if (template && canTake(player.role, template)) send(player, take(player.role, template), { isNews: true })
  })

  realm.on(TaskSubmitRequest, (player, { taskId, payFlag }) => {
    const task = [...tasksOf(player.role).values()].find(({ template }) => template.id === taskId)
    if (!task?.progress) return
    // Tasks that only the client can count are trusted.
    const isCounted = task.template.condition === CLIENT_CHECK || task.progress.every((left) => left <= 0)
    const isDone = taskRules.get(task.template.type)?.isDone(player.role, task.template) ?? isCounted
    const price = payFlag ? prices[taskId] : undefined
    if (price ? pay(player, MONEYTYPE.yb, price) : isDone) finish(player, task)
  })

  realm.on(TransferRequest, (player) => {
    const { role } = player
    const last = [...taskTemplateList.records.values()].findLast((template) => leadsOn(role, template))
    if (!last || role.level < last.minLevel || !pay(player, MONEYTYPE.yb, TRANSFER_PRICE)) return
    const task = { template: last, progress: [] }
    tasksOf(role).set(last.groupId, task)
    finish(player, task)
  })
}

/**
 * Call this when a player has killed a monster, collected something, entered a dungeon or put on equipment. `target` is
 * the first number in the task's targets.
 */
export function countForTasks(player: Player, target: number, amount = 1) {
  for (const task of tasksOf(player.role).values()) {
    const { progress, template } = task
    const at = template.targets.findIndex(([id], i) => id === target && (progress?.[i] ?? 0) > 0)
    if (!progress || at < 0 || template.condition === CLIENT_CHECK) continue
    progress[at] = Math.max(0, (progress[at] ?? 0) - amount)
    send(player, task)
  }
}

// Rings

const isRound = ({ type, preTaskIds }: TaskTemplateInfo) => type in ringTasks && preTaskIds.length > 0

/** Returns the remaining rounds of a ring today. */
function leftOf(role: Role, { groupId, type }: TaskTemplateInfo) {
  const total = ringTasks[type]
  return total && total - (takenOf(role).get(groupId) ?? 0)
}

/** Removes rounds of earlier days, finished or not. */
function renewRings({ role }: Player) {
  drop(role, ({ template }) => isRound(template) && !takenOf(role).has(template.groupId))
  startRounds(role)
}
/** Call this when a role leaves its guild. The round that it has not finished does not count for the day. */
export function dropGuildTasks(role: Role) {
  const taken = takenOf(role)
  for (const { template } of drop(role, ({ template, progress }) => template.type === CLUBTASK && !!progress)) {
    if (isRound(template)) taken.set(template.groupId, Math.max(0, (taken.get(template.groupId) ?? 0) - 1))
  }
}
/** Returns the tasks that were removed. */
function drop(role: Role, isDropped: (task: Task) => boolean) {
  const own = tasksOf(role)
  const dropped = [...own.values()].filter(isDropped)
  for (const { template } of dropped) own.delete(template.groupId)
  const groups = dropped.map(({ template: { id, groupId } }) => ({ groupId, taskId: id }))
  if (groups.length) role.player?.send(TaskGroupsRemoveAnswer, { groups })
  return dropped
}
/** Starts the next round of each open ring that has none in progress. */
function startRounds(role: Role) {
  const { records } = role.realm.templates.taskTemplateList
  return [...records.values()].flatMap((task) => (isRound(task) && canTake(role, task) ? [take(role, task)] : []))
}
export function continueRings(player: Player) {
  for (const task of startRounds(player.role)) send(player, task, { isNews: true })
}

/** Seconds after which a monster returns if a role on its map needs it for a task. */
export const NEEDED_RETURN_DELAY = 10
/** Whether the role has an unfinished task with this target. */
export const needsTarget = (role: Role, target: number) =>
  [...tasksOf(role).values()].some(({ template, progress }) =>
    template.targets.some(([id], i) => id === target && (progress?.[i] ?? 0) > 0),
  )

/** A piece that is already worn counts as done. */
const isWorn = (role: Role, target: number) =>
  CATEGORYTYPE.isEquipCategory(target) && bagOf(role).worn(target) !== undefined

/** Returns the career level that a task leads to: its level divided by 100. */
const careerLevelOf = ({ type, minLevel }: TaskTemplateInfo) =>
  type === CAREERTASK ? Math.floor(minLevel / 100) : undefined
const leadsOn = ({ careerLevel }: Role, template: TaskTemplateInfo) => careerLevelOf(template) === careerLevel + 1

function take(role: Role, template: TaskTemplateInfo): Task {
  const { groupId, targets } = template
  const progress = targets.map(([target = 0, count = 1]) => (isWorn(role, target) ? 0 : count))
  const task = { template, progress }
  tasksOf(role).set(groupId, task)
  if (isRound(template)) takenOf(role).set(groupId, (takenOf(role).get(groupId) ?? 0) + 1)
  return task
}
function canTake(role: Role, template: TaskTemplateInfo) {
  const { groupId, type, minLevel, maxLevel, preTaskIds } = template
  const current = tasksOf(role).get(groupId)
  if (taskRules.has(type)) return false
  if (current?.progress || leftOf(role, template) === 0) return false
  if (current?.template === template && !isRound(template)) return false
  if (role.level < minLevel || role.level > maxLevel || (type === CLUBTASK && role.club.clubId <= 0)) return false
  if (type === CAREERTASK && !leadsOn(role, template)) return false
  if (!preTaskIds.length) return !current || (type === CAREERTASK && !leadsOn(role, current.template))
  const finished = [...tasksOf(role).values()].filter(({ progress }) => !progress)
  return finished.some((task) => preTaskIds.includes(task.template.id))
}

/**
 * Pay first: the client looks for the next task as soon as this one has ended, and the player may need the new level
 * for it.
 */
function finish(player: Player, task: Task) {
  task.progress = undefined
  payFor(player, task.template)
  send(player, task, { isNews: true })
  if (task.template.type in ringTasks) continueRings(player)
}
function payFor(player: Player, template: TaskTemplateInfo) {
  const { role } = player
  const { groupId, type, awards, dropBagId, nextTaskIds } = template
  const rules = taskRules.get(type)
  if (rules) return rules.pay(player, template)
  const isOwn = ({ career }: TaskAwardInfo) => !career || career === role.career
  reward(player, awards.filter(isOwn))
  rewardFromDropBag(player, dropBagId)
  if (isRound(template)) {
    gainExp(player, role.realm.templates.playerLevelTemplateList.getInfo(role.level)?.getExpByTaskType(type) ?? 0)
    // Yesterday's rounds do not complete a ring.
    const taken = takenOf(role).get(groupId)
    if (taken && taken % RING === 0) {
      rewardFromDropBag(player, type === DAILYTASK ? TASKTYPE.DAILYTASK_REWARDID : TASKTYPE.CLUBTASK_REWARDID)
    }
    if (type === DAILYTASK) countForToday(player, DAILYTYPE.tasks)
    if (type === CLUBTASK) countForToday(player, DAILYTYPE.clubTasks)
  }
  if (type !== CAREERTASK || nextTaskIds.length) return
  role.careerLevel++
  sceneRoleOf(role).send(RoleCareerAnswer, { ...role, roleId: role.roleId })
  sendAttributes(player)
}

function send(player: Player, task: Task, news?: { isNews: boolean }) {
  player.send(TaskListAnswer, { tasks: [describe(player.role, task, news)] })
}
function describe(role: Role, { template, progress }: Task, { isNews = false } = {}) {
  return {
    groupId: template.groupId,
    taskId: template.id,
    leftHuanNum: leftOf(role, template) ?? 0,
    stage: progress ? { isNewAccept: isNews, progress } : { isSubmitted: isNews, unused: 0 },
  }
}
