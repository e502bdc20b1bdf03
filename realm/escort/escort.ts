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
import { keepForToday, secondsOfDay, tellEveryDay } from '../daily/days'
import { countForToday } from '../daily/liveness'
import type { Player } from '../Player'
import { gainExp } from '../player/experience'
import { earn } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { placeOf } from '../scene/placeOf'
import { sceneRoleOf } from '../scene/SceneRole'
import { employ, giveTask } from '../task/tasks'

/** Rows of the table of buff effects, for each who can be escorted: she walks behind the role. */
const COMPANIONS = [4, 41, 42, 43]
/** In the hours of which escorts pay twice. */
const DOUBLE_HOURS = [TIMINGACTIVITYTPYE.HUSONG, TIMINGACTIVITYTPYE.HUSONG2]
/** Pixels from whoever hands them over, and waits for them. */
const REACH = 300

/** Which of them the role escorts just now. */
const wayOf = keepForRoles(() => ({ choice: undefined as number | undefined }))
const runsOf = keepForToday(() => ({ completed: 0 }))
export const isEscorting = (role: Role) => wayOf(role).choice !== undefined

/** The player leads somebody through the country on foot, better paid the more tokens it took. */
export function escort(realm: Realm) {
  const { taskTemplateList, itemTemplateList, shopTemplateList } = realm.templates

  tellEveryDay(realm, tellCounts)
  realm.on(EscortCountsRequest, tellCounts)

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
      bagOf(role).tell(player)
      wayOf(role).choice = choice
      // Before the task, for which the player sets out at once: escorts go on foot.
      sceneRoleOf(role).setBuff(COMPANIONS[choice] ?? 0, true)
      giveTask(player, task)
    }
    player.send(EscortAcceptAnswer, { success })
  })
}

employ(TASKTYPE.HUSONGTASK, {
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
  const { choice = 0 } = wayOf(role)
  wayOf(role).choice = undefined
  sceneRoleOf(role).setBuff(COMPANIONS[choice] ?? 0, false)
  runsOf(role).completed++
  countForToday(player, DAILYTYPE.escort)
  const isDouble = isDoubleAt(secondsOfDay(realm))
  const event = DOUBLE_HOURS.find((type) => isOn(realm, type))
  if (event) countForToday(player, event)
  const times = isDouble ? 2 : 1
  const offer = escortOffer(realm.templates, choice, role.level)
  const [copper, exp] = [times * offer.copper, Math.floor(times * offer.exp)]
  earn(player, MONEYTYPE.tongBi, copper)
  gainExp(player, exp)
  tellCounts(player)
  player.send(EscortResultAnswer, { isDouble, copper, exp })
}

function tellCounts(player: Player) {
  player.send(EscortCountsAnswer, { firstNum: 0, completeNums: runsOf(player.role).completed })
}
