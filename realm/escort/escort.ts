import { getPointDistance } from '../../src/core/utils/points'
import { ESCORTS_A_DAY, escortOffer, isDoubleAt } from '../../src/data/activity/escortRules'
import { DAILYTYPE } from '../../src/data/types/DailyType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { TASKTYPE } from '../../src/data/types/TaskType'
import { TIMINGACTIVITYTPYE } from '../../src/data/types/TimingActivityType'
import {
  EscortAcceptAnswer,
  EscortAcceptRequest,
  EscortCountsAnswer,
  EscortCountsRequest,
  EscortResultAnswer,
} from '../../src/net/world/worldMessages'
import { isOn } from '../activity/schedule'
import { bagOf } from '../bag/bagOf'
import { takeOrBuy } from '../bag/takeOrBuy'
import { keepForToday, secondsOfDay, sendEveryDay } from '../daily/days'
import { countForToday } from '../daily/liveness'
import type { Player } from '../Player'
import { gainExp } from '../player/experience'
import { showResult } from '../player/showResult'
import { earn } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { placeOf } from '../scene/placeOf'
import { sceneRoleOf } from '../scene/SceneRole'
import { giveTask, registerTaskRules } from '../task/tasks'

/** Ids of buff effects, one for each companion who can be escorted. She walks behind the role. */
const COMPANIONS = [4, 41, 42, 43]
/** The activities during which escorts pay double. */
const DOUBLE_HOURS = [TIMINGACTIVITYTPYE.HUSONG, TIMINGACTIVITYTPYE.HUSONG2]
/** Pixels. How close the role must be to the characters at both ends. */
const REACH = 300

const escortOf = keepForRoles(() => ({
  /** The companion whom the role is escorting, or `undefined`. */
  choice: undefined as number | undefined,
  /** Whether the escort began when the window promised a double reward. */
  isDouble: false,
}))
const runsOf = keepForToday(() => ({ completed: 0 }))
export const isEscorting = (role: Role) => escortOf(role).choice !== undefined

/** Players escort a companion across the map on foot. The more tokens they spend, the higher the reward. */
export function escort(realm: Realm) {
  const { taskTemplateList, itemTemplateList, shopTemplateList } = realm.templates

  sendEveryDay(realm, sendCounts)
  realm.on(EscortCountsRequest, sendCounts)

  realm.on(EscortAcceptRequest, (player, { taskId }) => {
    const { role } = player
    const choice = TASKTYPE.HUSONGTASKS.indexOf(taskId)
    const task = taskTemplateList.getTask(taskId)
    const { tokens } = escortOffer(realm.templates, choice, role.level)
    const isFree = !isEscorting(role) && runsOf(role).completed < ESCORTS_A_DAY
    const { shopType_4 } = shopTemplateList
    const isOffered = choice >= 0 && !!task && role.level >= task.minLevel && isBeside(role, task.acceptNpcId)
    const success = isOffered && isFree && takeOrBuy(player, shopType_4, itemTemplateList.huSongLing, tokens)
    if (success) {
      bagOf(role).send(player)
      Object.assign(escortOf(role), { choice, isDouble: isDoubleAt(secondsOfDay(realm)) })
      // Set the buff before giving the task, because the player sets out at once and escorts go on foot.
      sceneRoleOf(role).setBuff(COMPANIONS[choice] ?? 0, true)
      giveTask(player, task)
    }
    player.send(EscortAcceptAnswer, { success })
  })
}

registerTaskRules(TASKTYPE.HUSONGTASK, {
  isDone: (role, { submitNpcId }) => isBeside(role, submitNpcId),
  pay: arrive,
})

function isBeside(role: Role, npcId: number) {
  const npc = role.realm.templates.npcTemplateList.records.get(npcId)
  const place = placeOf(role)
  return npc?.mapId === place.mapId && getPointDistance(npc, place) <= REACH
}

function arrive(player: Player) {
  const { role } = player
  const { realm } = role
  const { choice = 0, isDouble: isPromised } = escortOf(role)
  escortOf(role).choice = undefined
  sceneRoleOf(role).setBuff(COMPANIONS[choice] ?? 0, false)
  runsOf(role).completed++
  countForToday(player, DAILYTYPE.escort)
  const isDouble = isPromised || isDoubleAt(secondsOfDay(realm))
  const event = DOUBLE_HOURS.find((type) => isOn(realm, type))
  if (event) countForToday(player, event)
  const times = isDouble ? 2 : 1
  const offer = escortOffer(realm.templates, choice, role.level)
  const copper = times * offer.copper
  const exp = Math.floor(times * offer.exp)
  earn(player, MONEYTYPE.tongBi, copper)
  gainExp(player, exp)
  sendCounts(player)
  showResult(player, EscortResultAnswer, { isDouble, copper, exp })
}

function sendCounts(player: Player) {
  player.send(EscortCountsAnswer, { firstNum: 0, completeNums: runsOf(player.role).completed })
}
