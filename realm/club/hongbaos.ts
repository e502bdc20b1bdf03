import { sumOf } from '../../src/core/utils/lists'
import { MS } from '../../src/core/utils/times'
import { ClubHongbaoDetailInfo } from '../../src/data/club/ClubHongbaoDetailInfo'
import { ClubHongbaoItemInfo } from '../../src/data/club/ClubHongbaoItemInfo'
import { ClubHongbaoRecordInfo } from '../../src/data/club/ClubHongbaoRecordInfo'
import { ClubInfo } from '../../src/data/club/ClubInfo'
import { LEAST_SHARES, VIP_HONGBAO } from '../../src/data/club/hongbaoKinds'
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
import { earn, handOver } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { type Club, clubOf, clubsOf, type Hongbao, tellResult } from './Club'

/** Milliseconds: between two red packets from neighbours, and until a neighbour takes a share. */
const GENEROSITY = 3 * MS.minute
const GREED = 1500
const MOST_RECORDS = 50
/** Types of packets that a role earns and can hand out to its guild later. */
export const EarnedPacket = { recharge: 10, quiz: 19, monthCard: 20, investment: 181 } as const
/** The packet for new members, also used by neighbours. Its text does not mention payments. */
const WELCOME = 138
const { hongbaoMax, vipHbLevel, vipHbMax, hbMaxValue } = new ClubInfo()

const welcomeOf = keepForRoles(() => ({ isGiven: false }))
/** Packets that a role has paid for itself today. */
const givenTodayBy = keepForToday(() => ({ count: 0, money: 0 }))
let lastId = 0

/** Sends the guild's red packets to a player. */
export function tellHongbaos(role: Role, club: Club) {
  const welcome = welcomeOf(role)
  if (!welcome.isGiven) addHongbao(club, role, { type: WELCOME, money: worthOf(role.realm, WELCOME) })
  welcome.isGiven = true
  const player = role.player
  player?.send(HongbaoAnswer, {
    change: { operation: 0, changed: [...club.hongbaos.values()].map(({ item }) => item) },
  })
  player?.send(HongbaoRecordAnswer, { records: club.hongbaoRecords })
  player?.send(VipHongbaoCountAnswer, { count: givenTodayBy(role).count })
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
  const about = { id: ++lastId, roleId, name, career, careerLv, type, time }
  const item = new ClubHongbaoItemInfo({ ...about, isPublish: count > 0, totalNum: count, hasGetList: [] })
  club.hongbaos.set(item.id, { item, money, takers: [] })
  if (club.hongbaos.size > hongbaoMax) {
    const all = [...club.hongbaos.values()]
    drop(owner.realm, club, all.find((one) => isOver(owner.realm, one)) ?? all[0])
  }
  club.hongbaoRecords.unshift(new ClubHongbaoRecordInfo({ type, time, name }))
  club.hongbaoRecords.splice(MOST_RECORDS)
  club.send(HongbaoRecordAnswer, { records: club.hongbaoRecords })
  tellHongbao(club, item)
  return item
}
const restOf = ({ money, takers }: Hongbao) => money - sumOf(takers, (taker) => taker.money)
/** Whether a packet can be removed without loss: it is empty, or from a neighbour. */
function isOver(realm: Realm, hongbao: Hongbao) {
  const owner = realm.roles.get(hongbao.item.roleId)
  return !restOf(hongbao) || !owner || neighbourOf(owner) !== undefined
}
/** Removes a packet and mails the remaining money to its owner. */
function drop(realm: Realm, club: Club, hongbao: Hongbao | undefined) {
  if (!hongbao) return
  const { id, type, roleId } = hongbao.item
  club.hongbaos.delete(id)
  club.send(HongbaoAnswer, { change: { operation: -1, removed: [id] } })
  const owner = realm.roles.get(roleId)
  if (!owner || isOver(realm, hongbao)) return
  const money = type === VIP_HONGBAO ? 'ingots' : 'boundIngots'
  sendMail(owner, { title: '帮派红包', content: '红包里没人领的，都还给你。', [money]: restOf(hongbao) })
}
/** Call this when the guild is disbanded. */
export function returnHongbaos(realm: Realm, club: Club) {
  for (const hongbao of club.hongbaos.values()) drop(realm, club, hongbao)
}
const tellHongbao = (club: Club, item: ClubHongbaoItemInfo) => {
  club.send(HongbaoAnswer, { change: { operation: 1, changed: [item] } })
}

/** Members hand out red packets, and other members take shares. */
export function hongbaos(realm: Realm) {
  realm.on(HongbaoIssueRequest, (player, { id, money, count }) => {
    const { role } = player
    const club = clubOf(role)
    const own = club?.hongbaos.get(id)
    // Reject an unknown packet, so that the player does not pay for a new one instead.
    if (!club || count < 1 || (id && !own)) return
    const memberNum = club.members.length
    if (own) {
      if (own.item.roleId !== role.roleId || own.item.isPublish) return
      const most = Math.min(own.money, Math.max(LEAST_SHARES, memberNum))
      if (count < LEAST_SHARES || count > most) return
      Object.assign(own.item, { isPublish: true, totalNum: count })
      tellHongbao(club, own.item)
    } else {
      if (role.vipLevel < vipHbLevel || count > memberNum) return
      const given = givenTodayBy(role)
      if (money > hbMaxValue) return tellResult(role, ClubResult.hongbaoLimit)
      if (given.money + money > hbMaxValue) return tellResult(role, ClubResult.hongbaoDayLimit)
      if (money < count || given.count >= vipHbMax || !handOver(player, money)) return
      given.count++
      given.money += money
      player.send(VipHongbaoCountAnswer, { count: given.count })
      addHongbao(club, role, { type: VIP_HONGBAO, money, count })
    }
    player.send(HongbaoIssueAnswer, {})
    for (const member of club.members.filter(neighbourOf)) {
      realm.after(GREED, () => {
        for (const hongbao of club.hongbaos.values()) take(club, member, hongbao)
      })
    }
  })

  realm.on(HongbaoGetRequest, (player, { id, type }) => {
    const club = clubOf(player.role)
    const hongbao = club?.hongbaos.get(id)
    if (!club || !hongbao) return
    player.send(HongbaoGetAnswer, { id, type, result: Number(take(club, player.role, hongbao)) })
  })
  /** Returns false if no share was left. */
  function take(club: Club, role: Role, hongbao: Hongbao) {
    const { item, takers } = hongbao
    const left = item.totalNum - takers.length
    if (!item.isPublish || left < 1) return false
    if (item.hasGetList.includes(role.roleId)) return true
    const rest = restOf(hongbao)
    // Leave at least 1 for everyone who comes later.
    const most = Math.min(rest - left + 1, Math.ceil((rest / left) * 2))
    const share = left === 1 ? rest : 1 + Math.floor(realm.random() * most)
    takers.push({ nickName: role.roleName, career: role.career, careerLv: role.careerLevel, money: share })
    item.hasGetList.push(role.roleId)
    const player = role.player
    if (player) earn(player, item.type === VIP_HONGBAO ? MONEYTYPE.yb : MONEYTYPE.bindYb, share)
    tellHongbao(club, item)
    return true
  }

  realm.on(HongbaoDetailRequest, (player, { id }) => {
    const hongbao = clubOf(player.role)?.hongbaos.get(id)
    if (!hongbao) return
    const { item, money: totalMoney, takers } = hongbao
    const { roleId, type } = item
    player.send(HongbaoDetailAnswer, { detail: new ClubHongbaoDetailInfo({ id, roleId, type, totalMoney, takers }) })
  })

  realm.every(GENEROSITY, () => {
    for (const club of clubsOf(realm).values()) {
      const giver = realm.pick(club.members.filter(neighbourOf))
      const isSeen = club.members.some((role) => role.player)
      if (giver && isSeen)
        addHongbao(club, giver, { type: WELCOME, money: worthOf(realm, WELCOME), count: LEAST_SHARES })
    }
  })
  everyDay(realm, () => {
    for (const club of clubsOf(realm).values())
      for (const hongbao of club.hongbaos.values()) if (isOver(realm, hongbao)) drop(realm, club, hongbao)
    for (const role of realm.roles.values()) {
      const club = clubOf(role)
      if (club && role.player) tellHongbaos(role, club)
    }
  })
}
