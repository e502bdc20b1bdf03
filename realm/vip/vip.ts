import { MS, SECONDS } from '../../src/core/utils/times'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { Trial } from '../../src/data/vip/VipInfo'
import { VipCardRequest, VipInfoAnswer, VipLevelAnswer, VipTrialRequest } from '../../src/net/vip/vipMessages'
import { onUse } from '../bag/itemUses'
import { inform } from '../chat/notices'
import { keepForToday, sendEveryDay } from '../daily/days'
import { sendRecoveries } from '../daily/recoveries'
import { sendNewManuals } from '../juexue/juexue'
import type { Player } from '../Player'
import { reward, toReward } from '../player/rewards'
import { onSpend, pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { onArrive } from '../scene/onArrive'

/** The duration of the trial, in seconds. */
const TRIAL_SECONDS = 1800
/** The VIP level during the trial. */
const TRIAL_LEVEL = 4
/** Experience for each day in the game. */
const EXP_PER_DAY = 5
/** The spent ingots that bring another point of experience. */
const INGOTS_PER_EXP = 100

const vipOf = keepForRoles(() => ({
  exp: 0,
  /** Ingots that have not counted for a point yet. */
  spent: 0,
  /** In seconds: when the VIP time ends. */
  until: 0,
  trialState: Trial.none as number,
  /** The highest level whose rewards were already given. */
  paidLevel: 0,
  hasTried: false,
  /** If true, the trial has ended and the player has not been told yet. */
  isNews: false,
  /** Stops the timer for the end of the VIP time. */
  stopTimer: () => {},
}))
onArrive(({ role, player }) => {
  const vip = vipOf(role)
  const { isNews } = vip
  vip.isNews = false
  if (player && isNews) send(player)
})

function send(player: Player) {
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
  sendNewManuals(player)
  sendRecoveries(player)
}
/** Gives the rewards of each new level, once. */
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
  // The remaining time of a trial does not count.
  const start = vip.trialState === Trial.none ? Math.max(now, vip.until) : now
  Object.assign(vip, { exp: Math.max(vip.exp, exp), until: start + days * SECONDS.day, trialState: Trial.none })
  sendUntilEnd(player)
  inform(player, `VIP时长增加${days}天`)
}
/** Sends the new time, and sends it again when the time is over. */
function sendUntilEnd(player: Player) {
  const { role } = player
  const { realm } = role
  const vip = vipOf(role)
  send(player)
  vip.stopTimer()
  vip.stopTimer = realm.after((vip.until - realm.seconds) * MS.second, () => {
    if (role.player) send(role.player)
  })
}

const countDay = keepForToday((role) => {
  vipOf(role).exp += EXP_PER_DAY
  return {}
})
function countSpending(player: Player, ingots: number) {
  const vip = vipOf(player.role)
  vip.spent += ingots
  const points = Math.floor(vip.spent / INGOTS_PER_EXP)
  vip.spent -= points * INGOTS_PER_EXP
  vip.exp += points
  if (points) send(player)
}
onSpend(countSpending)

/** Players buy VIP cards and can try the privileges once for free. */
export function vip(realm: Realm) {
  const { costTemplateList, shopTemplateList, vipTemplateList } = realm.templates
  const { VipZhizun, VipWhiteGold, VipYellowGold } = costTemplateList
  // Each card gives this VIP level
  const cards = [
    [VipYellowGold, 1],
    [VipWhiteGold, 2],
    [VipZhizun, 4],
  ].flatMap(([id = 0, level = 0]) => {
    const cost = costTemplateList.getCostInfo(id)
    const exp = vipTemplateList.records.get(level)?.minExp ?? 0
    return cost ? { days: cost.value, itemId: cost.value2, cardType: cost.costValues[1], exp } : []
  })

  sendEveryDay(realm, (player) => {
    const vip = vipOf(player.role)
    countDay(player.role)
    // If the trial has ended meanwhile, tell the player on the first map, because the client closes windows before
    // that.
    vip.isNews = vip.trialState === Trial.running && vip.until <= realm.seconds
    // Otherwise the client would report the end again after each login.
    if (vip.trialState === Trial.ended) vip.trialState = Trial.none
    send(player)
  })

  const priceOf = (itemId: number) => shopTemplateList.getLabaShopItemByTempId(itemId)?.price
  realm.on(VipCardRequest, (player, { cardType }) => {
    const card = cards.find((card) => card.cardType === cardType)
    const price = card && priceOf(card.itemId)
    if (price && pay(player, MONEYTYPE.yb, price)) extend(player, card.days, card.exp)
  })
  onUse(realm, CATEGORYTYPE.YBCARD, (player, { template: { templateId }, count }) => {
    const card = cards.find(({ itemId }) => itemId === templateId)
    // Does not count as spending: the ingots were counted when the card was bought.
    if (card) extend(player, card.days * count, card.exp)
    return card !== undefined
  })

  realm.on(VipTrialRequest, (player) => {
    const { role } = player
    const vip = vipOf(role)
    if (vip.hasTried || vip.until > realm.seconds) return
    Object.assign(vip, { until: realm.seconds + TRIAL_SECONDS, trialState: Trial.running, hasTried: true })
    sendUntilEnd(player)
  })
}
