import { MonthCardOrder } from '../../src/data/activity/OpenMonthInvestInfo'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { INVESTMENT } from '../../src/data/welfare/giftRules'
import {
  IngotPlanAnswer,
  IngotPlanAwardRequest,
  IngotPlanRequest,
  MonthCardAnswer,
  MonthCardAwardRequest,
  MonthCardRequest,
} from '../../src/net/activity/activityMessages'
import { SevenInvestAnswer, SevenInvestAwardRequest, SevenInvestRequest } from '../../src/net/welfare/welfareMessages'
import { EarnedPacket, earnHongbao } from '../club/hongbaos'
import { dayOf, sendEveryDay } from '../daily/days'
import type { Player } from '../Player'
import { onRise } from '../player/onRise'
import { reward, toReward } from '../player/rewards'
import { earn, pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'

const { yb, bindYb } = MONEYTYPE

const investmentsOf = keepForRoles(() => ({
  /** The claimed steps of each ingot plan. */
  plans: new Map<number, Set<number>>(),
  /** The day on which the month card was bought, and the number of claimed rewards. */
  month: { day: 0, claimed: 0 },
  /** The day of the investment, and the claimed days of each reward list. */
  week: { day: 0, claimed: [[], []] as [number[], number[]] },
}))

/** Players invest ingots and get them back as bound ingots, by level or day by day. */
export function investments(realm: Realm) {
  ingotPlan(realm)
  monthCard(realm)
  sevenDays(realm)
}

const plansOf = (player: Player) => investmentsOf(player.role).plans
const heldBy = (player: Player) => Math.max(0, ...plansOf(player).keys())
/** Returns the steps that can be claimed now. Only the player's highest plan pays. */
function claimable(player: Player, plan: number) {
  const { level, realm } = player.role
  const steps = plan === heldBy(player) ? (realm.templates.openYBPlanTemplateList.ybInvestList[plan] ?? []) : []
  return steps.filter(
    ({ id, needLv, maxLevel }) => needLv <= level && level <= maxLevel && !plansOf(player).get(plan)?.has(id),
  )
}
function sendIngotPlans(player: Player) {
  const plans = [...plansOf(player)].map(([level, claimed]) => ({
    level,
    claimedIds: [...claimed],
    claimableIds: claimable(player, level).map(({ id }) => id),
  }))
  player.send(IngotPlanAnswer, { plans })
}

onRise(sendIngotPlans)

function ingotPlan(realm: Realm) {
  const { openYBPlanTemplateList } = realm.templates
  realm.onEnter(sendIngotPlans)

  realm.on(IngotPlanRequest, (player, { planLevel }) => {
    const held = heldBy(player)
    const price = planLevel - held
    const steps = openYBPlanTemplateList.ybInvestList[planLevel]
    if (steps && price > 0 && pay(player, yb, price)) {
      const claimed = new Set(plansOf(player).get(held))
      plansOf(player).set(planLevel, claimed)
      // Pay the difference for steps that were already claimed in the lower plan.
      for (const step of steps.filter(({ id }) => claimed.has(id))) {
        earn(player, bindYb, step.getAwardMoney(planLevel) - step.getAwardMoney(held))
      }
      earnHongbao(player.role, EarnedPacket.investment)
    }
    sendIngotPlans(player)
  })
  realm.on(IngotPlanAwardRequest, (player, { id }) => {
    const level = heldBy(player)
    const step = claimable(player, level).find((step) => step.id === id)
    if (!step) return
    plansOf(player).get(level)?.add(id)
    earn(player, bindYb, step.getAwardMoney(level))
    sendIngotPlans(player)
  })
}

function monthCard(realm: Realm) {
  const { monthInvestList, monthInvestPrice } = realm.templates.openYBPlanTemplateList
  const cardOf = (player: Player) => investmentsOf(player.role).month
  /** Days since the purchase, counted from 1. 0 = no card. */
  const ageOf = ({ day }: { day: number }) => (day ? dayOf(realm) - day + 1 : 0)
  /** One reward a day, in order. */
  const nextFor = (player: Player) => {
    const card = cardOf(player)
    return card.claimed < ageOf(card) ? monthInvestList[card.claimed] : undefined
  }
  const send = (player: Player) => {
    const card = cardOf(player)
    const gotId = monthInvestList[card.claimed - 1]?.id ?? 0
    const next = nextFor(player)
    const firstId = Number(card.claimed === 0)
    const day = Math.min(ageOf(card), monthInvestList.length)
    player.send(MonthCardAnswer, { cards: day ? [{ day, gotId, firstId, canId: next?.id ?? gotId }] : [] })
  }
  sendEveryDay(realm, send)

  realm.on(MonthCardRequest, (player, { kind }) => {
    const card = cardOf(player)
    if (kind === MonthCardOrder.buy && !card.day && pay(player, yb, monthInvestPrice)) {
      card.day = dayOf(realm)
      earnHongbao(player.role, EarnedPacket.monthCard)
    }
    send(player)
  })
  realm.on(MonthCardAwardRequest, (player, { id }) => {
    const next = nextFor(player)
    if (next?.id !== id) return
    cardOf(player).claimed++
    earn(player, bindYb, next.getMonthAward())
    send(player)
  })
}

function sevenDays(realm: Realm) {
  const steps = realm.templates.activityRewardTemplateList.getEntriesByType(INVESTMENT)
  const weekOf = (player: Player) => investmentsOf(player.role).week
  const ageOf = (player: Player) => {
    const { day } = weekOf(player)
    return day ? Math.min(steps.length, dayOf(realm) - day + 1) : 0
  }
  const send = (player: Player) => {
    const [gotDays, vipGotDays] = weekOf(player).claimed
    player.send(SevenInvestAnswer, { day: ageOf(player), gotDays, vipGotDays })
  }
  sendEveryDay(realm, send)

  realm.on(SevenInvestRequest, (player) => {
    const price = steps[0]?.tierValue
    if (price && !weekOf(player).day && pay(player, yb, price)) weekOf(player).day = dayOf(realm)
    send(player)
  })
  realm.on(SevenInvestAwardRequest, (player, { day, kind }) => {
    const step = steps[day - 1]
    const claimed = weekOf(player).claimed[kind]
    const isForVip = kind === 1
    if (!step || !claimed || claimed.includes(day) || day > ageOf(player)) return
    if (isForVip && player.role.vipLevel < (step.vipNeed[0] ?? 0)) return
    claimed.push(day)
    const awards = isForVip ? step.vipAwards : step.awards
    reward(player, awards.map(toReward))
    send(player)
  })
}
