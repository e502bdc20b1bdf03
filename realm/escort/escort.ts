import { isDoubleAt } from '../../src/data/activity/HuSongInfo'
import { COSTTYPE } from '../../src/data/types/CostType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { TASKTYPE } from '../../src/data/types/TaskType'
import {
  EscortAcceptAnswer,
  EscortAcceptRequest,
  EscortCountsAnswer,
  EscortCountsRequest,
  EscortResultAnswer,
} from '../../src/net/world/worldMessages'
import { bagOf } from '../bag/bagOf'
import { keepForToday, secondsOfDay, tellEveryDay } from '../daily/days'
import { countForToday, DAILY } from '../daily/liveness'
import type { Player } from '../Player'
import { gainExp } from '../player/experience'
import { earn } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'

const RUNS_A_DAY = 3
/** Milliseconds of a run. */
const WAY = 30_000
/** The rate at which the usual experience is gained. */
const WHOLE = 10_000

const wayOf = keepForRoles(() => ({ isOnTheWay: false }))
const runsOf = keepForToday(() => ({ completed: 0 }))

/** The player leads somebody through the country, better paid the more tokens it took. */
export function escort(realm: Realm) {
  const { costTemplateList, taskTemplateList, playerLevelTemplateList, itemTemplateList } = realm.templates

  tellEveryDay(realm, tellCounts)
  realm.on(EscortCountsRequest, tellCounts)

  realm.on(EscortAcceptRequest, (player, { taskId }) => {
    const { role } = player
    const choice = TASKTYPE.HUSONGTASKS.indexOf(taskId)
    const price = costTemplateList.getCostInfo(COSTTYPE.HUSONG_FIGURE_NUMS[choice] ?? 0)
    const way = wayOf(role)
    const bag = bagOf(role)
    const success =
      price !== undefined &&
      !way.isOnTheWay &&
      runsOf(role).completed < RUNS_A_DAY &&
      bag.take(itemTemplateList.huSongLing, price.value2)
    if (success) {
      way.isOnTheWay = true
      bag.tell(player)
      // The player may have come back over another connection meanwhile.
      realm.after(WAY, () => arrive(role.player ?? player, taskId, choice))
    }
    player.send(EscortAcceptAnswer, { success })
  })

  function arrive(player: Player, taskId: number, choice: number) {
    const { role } = player
    wayOf(role).isOnTheWay = false
    runsOf(role).completed++
    countForToday(player, DAILY.escort)
    const isDouble = isDoubleAt(secondsOfDay(realm))
    const times = isDouble ? 2 : 1
    const pay = costTemplateList.getCostInfo(COSTTYPE.HUSONG_COST[choice] ?? 0)
    const copper = times * (pay?.value ?? 0)
    const type = taskTemplateList.getTask(taskId)?.type ?? 0
    const usual = playerLevelTemplateList.getInfo(role.level)?.getExpByTaskType(type) ?? 0
    const exp = Math.floor((times * usual * (pay?.value2 ?? 0)) / WHOLE)
    earn(player, MONEYTYPE.tongBi, copper)
    gainExp(player, exp)
    tellCounts(player)
    player.send(EscortResultAnswer, { isDouble, copper, exp })
  }

  function tellCounts(player: Player) {
    player.send(EscortCountsAnswer, { firstNum: 0, completeNums: runsOf(player.role).completed })
  }
}
