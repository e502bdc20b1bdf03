import { sumOf } from '../../src/core/utils/lists'
import { MS } from '../../src/core/utils/times'
import { ClubHongbaoDetailInfo } from '../../src/data/club/ClubHongbaoDetailInfo'
import { ClubHongbaoItemInfo } from '../../src/data/club/ClubHongbaoItemInfo'
import { ClubHongbaoRecordInfo } from '../../src/data/club/ClubHongbaoRecordInfo'
import { ClubInfo } from '../../src/data/club/ClubInfo'
import { MIN_SHARES, VIP_HONGBAO } from '../../src/data/club/hongbaoKinds'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import {
  HongbaoAnswer,
  HongbaoDetailAnswer,
  HongbaoDetailRequest,
  HongbaoGetAnswer,
  HongbaoGetRequest,
  HongbaoIssueAnswer,
  HongbaoIssueRequest,
  HongbaoRecordAnswer,
  VipHongbaoCountAnswer,
} from '../../src/net/club/clubGoodsMessages'
import { ClubResult } from '../../src/net/club/clubResults'
import { everyDay, keepForToday } from '../daily/days'
import { sendMail } from '../mail/sendMail'
import { neighbourOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import { earn, handOver } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { type Club, clubOf, clubsOf, type Hongbao, sendResult } from './Club'

/** Milliseconds between two red packets from neighbours. With more of them, the red dot would never go out. */
const NEIGHBOUR_PACKET_INTERVAL = 30 * MS.minute
/** Milliseconds until a neighbour takes a share. */
const NEIGHBOUR_SHARE_DELAY = 1500
const MAX_RECORDS = 50
/** Types of packets that a role earns and can hand out to its guild later. */
export const EarnedPacket = { recharge: 10, quiz: 19, monthCard: 20, investment: 181 } as const
/** The packet for new members, also used by neighbours. Its text does not mention payments. */
const WELCOME_PACKET = 138
const { hongbaoMax, vipHbLevel, vipHbMax, hbMaxValue } = new ClubInfo()

const welcomeOf = keepForRoles(() => ({ isGiven: false }))
/** Packets that a role has paid for itself today. */
const paidPacketsOf = keepForToday(() => ({ count: 0, money: 0 }))
let lastId = 0

/** Sends the guild's red packets to a player. */
export function sendHongbaos(role: Role, club: Club) {
  const welcome = welcomeOf(role)
  if (!welcome.isGiven) addHongbao(club, role, { type: WELCOME_PACKET, money: worthOf(role.realm, WELCOME_PACKET) })
  welcome.isGiven = true
  const player = role.player
  player?.send(HongbaoAnswer, {
    change: { operation: 0, changed: [...club.hongbaos.values()].map(({ item }) => item) },
  })
  player?.send(HongbaoRecordAnswer, { records: club.hongbaoRecords })
  player?.send(VipHongbaoCountAnswer, { count: paidPacketsOf(role).count })
}

export function earnHongbao(role: Role, type: number) {
  const club = clubOf(role)
  if (club) addHongbao(club, role, { type, money: worthOf(role.realm, type) })
}

const worthOf = ({ templates }: Realm, type: number) => templates.costTemplateList.getCostInfo(type)?.value2 ?? 0

/** If `count` is given, the packet is handed out at once. */
function addHongbao(
  club: Club,
  owner: Role,
  { type, money, count = 0 }: { type: number; money: number; count?: number },
) {
  const { roleId, roleName: name, career, careerLevel: careerLv } = owner
  const time = owner.realm.seconds
  const common = { id: ++lastId, roleId, name, career, careerLv, type, time }
  const item = new ClubHongbaoItemInfo({ ...common, isPublish: count > 0, totalNum: count, hasGetList: [] })
  club.hongbaos.set(item.id, { item, money, takers: [] })
  club.hongbaoRecords.unshift(new ClubHongbaoRecordInfo({ type, time, name }))
  club.hongbaoRecords.splice(MAX_RECORDS)
  club.send(HongbaoRecordAnswer, { records: club.hongbaoRecords })
  sendHongbao(club, item)
  // This may be the new packet itself, so members have to know it already.
  if (club.hongbaos.size > hongbaoMax) drop(club, findDispensable(club))
  return item
}
const restOf = ({ money, takers }: Hongbao) => money - sumOf(takers, (taker) => taker.money)
/** Whether a packet can be removed without loss: it is empty, or from a neighbour. */
function isOver(realm: Realm, hongbao: Hongbao) {
  const owner = realm.roles.get(hongbao.item.roleId)
  return !restOf(hongbao) || !owner || neighbourOf(owner) !== undefined
}
/** Returns the oldest packet that is over, or else that was handed out. Earned packets stay as long as possible. */
function findDispensable({ realm, hongbaos }: Club) {
  const all = [...hongbaos.values()]
  return all.find((hongbao) => isOver(realm, hongbao)) ?? all.find(({ item }) => item.isPublish) ?? all[0]
}
/** Removes a packet. What its owner has paid for it and nobody took is returned. */
function drop(club: Club, hongbao: Hongbao | undefined) {
  if (!hongbao) return
  const { id, type, roleId } = hongbao.item
  club.hongbaos.delete(id)
  club.send(HongbaoAnswer, { change: { operation: -1, removed: [id] } })
  const owner = club.realm.roles.get(roleId)
  const ingots = restOf(hongbao)
  // The money in earned packets is only for members. Otherwise players would found guilds just to keep it.
  if (owner && ingots && type === VIP_HONGBAO) {
    sendMail(owner, { title: '帮派红包', content: '红包里没人领的，都还给你。', ingots })
  }
}
/** Call this when the guild is disbanded. */
export function returnHongbaos(club: Club) {
  for (const hongbao of club.hongbaos.values()) drop(club, hongbao)
}
const sendHongbao = (club: Club, item: ClubHongbaoItemInfo) => {
  club.send(HongbaoAnswer, { change: { operation: 1, changed: [item] } })
}

/** Members hand out red packets, and other members take shares. */
export function hongbaos(realm: Realm) {
  realm.on(HongbaoIssueRequest, (player, request) => {
    const club = clubOf(player.role)
    if (club && handOut(player, club, request)) player.send(HongbaoIssueAnswer, {})
  })
  realm.on(HongbaoGetRequest, (player, { id, type }) => {
    const club = clubOf(player.role)
    const hongbao = club?.hongbaos.get(id)
    if (!club || !hongbao) return
    player.send(HongbaoGetAnswer, { id, type, result: Number(take(club, player.role, hongbao)) })
  })
  realm.on(HongbaoDetailRequest, (player, { id }) => {
    const hongbao = clubOf(player.role)?.hongbaos.get(id)
    if (!hongbao) return
    const { item, money: totalMoney, takers } = hongbao
    const { roleId, type } = item
    player.send(HongbaoDetailAnswer, { detail: new ClubHongbaoDetailInfo({ id, roleId, type, totalMoney, takers }) })
  })
  realm.every(NEIGHBOUR_PACKET_INTERVAL, () => clubsOf(realm).forEach(letNeighbourGive))
  everyDay(realm, () => {
    for (const club of clubsOf(realm).values())
      for (const hongbao of club.hongbaos.values()) if (isOver(realm, hongbao)) drop(club, hongbao)
    for (const { role } of realm.playersInGame) {
      const club = clubOf(role)
      if (club) sendHongbaos(role, club)
    }
  })
}

/** Hands out an earned packet, or one that the player pays. Returns whether it did. */
function handOut(player: Player, club: Club, { id, money, count }: HongbaoIssueRequest) {
  const earned = club.hongbaos.get(id)
  // Reject an unknown packet, so that the player does not pay for a new one instead.
  if (count < 1 || (id && !earned)) return false
  if (!(earned ? handOutEarned(player.role, club, earned, count) : handOutPaid(player, club, money, count)))
    return false
  for (const member of club.members.filter(neighbourOf)) {
    club.realm.after(NEIGHBOUR_SHARE_DELAY, () => {
      for (const hongbao of club.hongbaos.values()) take(club, member, hongbao)
    })
  }
  return true
}
function handOutEarned({ roleId }: Role, club: Club, { item, money }: Hongbao, count: number) {
  const most = Math.min(money, Math.max(MIN_SHARES, club.members.length))
  if (item.roleId !== roleId || item.isPublish || count < MIN_SHARES || count > most) return false
  Object.assign(item, { isPublish: true, totalNum: count })
  sendHongbao(club, item)
  return true
}
function handOutPaid(player: Player, club: Club, money: number, count: number) {
  const { role } = player
  if (role.vipLevel < vipHbLevel || count > club.members.length) return false
  const given = paidPacketsOf(role)
  const isOverLimit = given.money + money > hbMaxValue
  if (isOverLimit) sendResult(role, money > hbMaxValue ? ClubResult.hongbaoLimit : ClubResult.hongbaoDayLimit)
  if (isOverLimit || money < count || given.count >= vipHbMax || !handOver(player, money)) return false
  given.count++
  given.money += money
  player.send(VipHongbaoCountAnswer, { count: given.count })
  addHongbao(club, role, { type: VIP_HONGBAO, money, count })
  return true
}

/** Returns false if no share was left. */
function take(club: Club, role: Role, hongbao: Hongbao) {
  const { item, takers } = hongbao
  const left = item.totalNum - takers.length
  if (!item.isPublish || left < 1) return false
  if (item.hasGetList.includes(role.roleId)) return true
  const money = shareOf(hongbao, left, club.realm)
  takers.push({ nickName: role.roleName, career: role.career, careerLv: role.careerLevel, money })
  item.hasGetList.push(role.roleId)
  const { player } = role
  if (player) earn(player, item.type === VIP_HONGBAO ? MONEYTYPE.yb : MONEYTYPE.bindYb, money)
  sendHongbao(club, item)
  return true
}
/** Returns a random share, but leaves at least 1 for each of the others. The last share is the whole rest. */
function shareOf(hongbao: Hongbao, left: number, { random }: Realm) {
  const rest = restOf(hongbao)
  const most = Math.min(rest - left + 1, Math.ceil((rest / left) * 2))
  return left === 1 ? rest : 1 + Math.floor(random() * most)
}

/** A neighbour in the guild hands out a packet if a player can take a share. */
function letNeighbourGive(club: Club) {
  const { realm, members } = club
  const giver = realm.pick(members.filter(neighbourOf))
  if (!giver || !members.some((role) => role.player)) return
  addHongbao(club, giver, { type: WELCOME_PACKET, money: worthOf(realm, WELCOME_PACKET), count: MIN_SHARES })
}
