import { DAY } from '../../src/core/utils/times'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { VipCardRequest, VipInfoAnswer, VipLevelAnswer, VipTrialRequest } from '../../src/net/vip/vipMessages'
import { onUse } from '../bag/itemUses'
import { keepForToday, tellEveryDay } from '../daily/days'
import { tellNewManuals } from '../juexue/juexue'
import type { Player } from '../Player'
import { onSpend, pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { onArrive } from '../scene/onArrive'

// Seconds of the trial, and the level that it is about
const TRIAL = 1800
const TRIAL_LEVEL = 4
/** Experience for each day in the game, and the ingots that bring another point. */
const FOR_A_DAY = 5
const FOR_A_POINT = 100
const TrialState = { none: 0, running: 1, ended: 2 } as const

const vipOf = keepForRoles(() => ({ exp: 0, spent: 0, until: 0, trialState: TrialState.none as number, isNews: false }))
onArrive(({ role, player }) => {
  const vip = vipOf(role)
  if (player && vip.isNews) tell(player)
  vip.isNews = false
})

function tell(player: Player) {
  const { role } = player
  const { realm } = role
  const vip = vipOf(role)
  const leftTime = Math.max(0, vip.until - realm.seconds)
  if (!leftTime && vip.trialState === TrialState.running) vip.trialState = TrialState.ended
  role.vipLevel = leftTime ? levelOf(role) : 0
  player.send(VipInfoAnswer, { level: role.vipLevel, exp: vip.exp, leftTime, trialState: vip.trialState })
  player.send(VipLevelAnswer, { level: role.vipLevel })
  tellNewManuals(player)
}
function levelOf(role: Role) {
  const { exp, trialState } = vipOf(role)
  if (trialState === TrialState.running) return TRIAL_LEVEL
  const reached = [...role.realm.templates.vipTemplateList.records.values()].filter(({ minExp }) => minExp <= exp)
  return Math.max(0, ...reached.map(({ level }) => level))
}

function extend(player: Player, days: number) {
  const vip = vipOf(player.role)
  const now = player.role.realm.seconds
  // A trial leaves nothing behind.
  const start = vip.trialState === TrialState.none ? Math.max(now, vip.until) : now
  Object.assign(vip, { until: start + days * DAY, trialState: TrialState.none })
  tell(player)
}

const countDay = keepForToday((role) => {
  vipOf(role).exp += FOR_A_DAY
  return {}
})
function countSpending(player: Player, ingots: number) {
  const vip = vipOf(player.role)
  vip.spent += ingots
  const points = Math.floor(vip.spent / FOR_A_POINT)
  vip.spent -= points * FOR_A_POINT
  vip.exp += points
  if (points) tell(player)
}
onSpend(countSpending)

/** Sells cards, and lets everybody try once what they bring. */
export function vip(realm: Realm) {
  const { costTemplateList, shopTemplateList } = realm.templates
  const { VipZhizun, VipWhiteGold, VipYellowGold } = costTemplateList
  const cards = [VipYellowGold, VipWhiteGold, VipZhizun].flatMap((id) => costTemplateList.getCostInfo(id) ?? [])

  tellEveryDay(realm, (player) => {
    const vip = vipOf(player.role)
    const { trialState } = vip
    countDay(player.role)
    tell(player)
    // The first map closes what this opens.
    vip.isNews = vip.trialState !== trialState
  })

  const priceOf = (itemId: number) => shopTemplateList.getLabaShopItemByTempId(itemId)?.price
  realm.on(VipCardRequest, (player, { cardType }) => {
    const card = cards.find(({ costValues }) => costValues[1] === cardType)
    const price = card && priceOf(card.value2)
    if (price && pay(player, MONEYTYPE.yb, price)) extend(player, card.value)
  })
  onUse(CATEGORYTYPE.YBCARD, (player, { template: { templateId }, count }) => {
    const card = cards.find(({ value2 }) => value2 === templateId)
    if (card) {
      countSpending(player, (priceOf(templateId) ?? 0) * count)
      extend(player, card.value * count)
    }
    return card !== undefined
  })

  realm.on(VipTrialRequest, (player) => {
    const { role } = player
    const vip = vipOf(role)
    if (vip.until || vip.trialState !== TrialState.none) return
    Object.assign(vip, { until: realm.seconds + TRIAL, trialState: TrialState.running })
    tell(player)
    realm.after(TRIAL * 1000, () => role.player && vip.trialState === TrialState.running && tell(role.player))
  })
}
