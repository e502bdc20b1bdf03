import { MS, SECONDS } from '../../src/core/utils/times'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { Trial } from '../../src/data/vip/VipInfo'
import { VipCardRequest, VipInfoAnswer, VipLevelAnswer, VipTrialRequest } from '../../src/net/vip/vipMessages'
import { onUse } from '../bag/itemUses'
import { inform } from '../chat/notices'
import { keepForToday, tellEveryDay } from '../daily/days'
import { tellNewManuals } from '../juexue/juexue'
import type { Player } from '../Player'
import { reward, toReward } from '../player/rewards'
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

const vipOf = keepForRoles(() => ({
  exp: 0,
  /** Ingots that have not brought a point yet. */
  spent: 0,
  /** The second at which the rights end. */
  until: 0,
  trialState: Trial.none as number,
  /** The highest level whose awards were handed over. */
  paidLevel: 0,
  hasTried: false,
  /** The trial has ended, and the player has not heard of it. */
  isNews: false,
}))
onArrive(({ role, player }) => {
  const vip = vipOf(role)
  const { isNews } = vip
  vip.isNews = false
  if (player && isNews) tell(player)
})

function tell(player: Player) {
  const { role } = player
  const { realm } = role
  const vip = vipOf(role)
  const leftTime = Math.max(0, vip.until - realm.seconds)
  if (!leftTime && vip.trialState === Trial.running) vip.trialState = Trial.ended
  role.vipLevel = leftTime ? levelOf(role) : 0
  const trialState = vip.isNews ? Trial.none : vip.trialState
  if (vip.trialState !== Trial.running) payLevels(player)
  player.send(VipInfoAnswer, { level: role.vipLevel, exp: vip.exp, leftTime, trialState })
  player.send(VipLevelAnswer, { level: role.vipLevel })
  tellNewManuals(player)
}
/** What each level brings, once. */
function payLevels(player: Player) {
  const { role } = player
  const vip = vipOf(role)
  const { records } = role.realm.templates.vipTemplateList
  while (vip.paidLevel < role.vipLevel) reward(player, (records.get(++vip.paidLevel)?.awards ?? []).map(toReward))
}
function levelOf(role: Role) {
  const { exp, trialState } = vipOf(role)
  if (trialState === Trial.running) return TRIAL_LEVEL
  const reached = [...role.realm.templates.vipTemplateList.records.values()].filter(({ minExp }) => minExp <= exp)
  return Math.max(0, ...reached.map(({ level }) => level))
}

function extend(player: Player, days: number, exp: number) {
  const vip = vipOf(player.role)
  const now = player.role.realm.seconds
  // A trial leaves nothing behind.
  const start = vip.trialState === Trial.none ? Math.max(now, vip.until) : now
  Object.assign(vip, { exp: Math.max(vip.exp, exp), until: start + days * SECONDS.day, trialState: Trial.none })
  begin(player)
  inform(player, `VIP时长增加${days}天`)
}
/** Tells of the time, and again at its end, unless more was bought. */
function begin(player: Player) {
  const { role } = player
  const { realm } = role
  const { until } = vipOf(role)
  tell(player)
  realm.after((until - realm.seconds) * MS.second, () => {
    if (role.player && vipOf(role).until === until) tell(role.player)
  })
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
  const { costTemplateList, shopTemplateList, vipTemplateList } = realm.templates
  const { VipZhizun, VipWhiteGold, VipYellowGold } = costTemplateList
  // With the level that each stands for
  const cards = [
    [VipYellowGold, 1],
    [VipWhiteGold, 2],
    [VipZhizun, 4],
  ].flatMap(([id = 0, level = 0]) => {
    const cost = costTemplateList.getCostInfo(id)
    const exp = vipTemplateList.records.get(level)?.minExp ?? 0
    return cost ? { days: cost.value, itemId: cost.value2, cardType: cost.costValues[1], exp } : []
  })

  tellEveryDay(realm, (player) => {
    const vip = vipOf(player.role)
    countDay(player.role)
    // Told on the first map, which closes what has opened before: the trial has ended meanwhile.
    vip.isNews = vip.trialState === Trial.running && vip.until <= realm.seconds
    tell(player)
  })

  const priceOf = (itemId: number) => shopTemplateList.getLabaShopItemByTempId(itemId)?.price
  realm.on(VipCardRequest, (player, { cardType }) => {
    const card = cards.find((card) => card.cardType === cardType)
    const price = card && priceOf(card.itemId)
    if (price && pay(player, MONEYTYPE.yb, price)) extend(player, card.days, card.exp)
  })
  onUse(realm, CATEGORYTYPE.YBCARD, (player, { template: { templateId }, count }) => {
    const card = cards.find(({ itemId }) => itemId === templateId)
    // Whoever bought it has spent the ingots then.
    if (card) extend(player, card.days * count, card.exp)
    return card !== undefined
  })

  realm.on(VipTrialRequest, (player) => {
    const { role } = player
    const vip = vipOf(role)
    if (vip.hasTried || vip.until > realm.seconds) return
    Object.assign(vip, { until: realm.seconds + TRIAL, trialState: Trial.running, hasTried: true })
    begin(player)
  })
}
