import { BAGTYPE } from '../../src/data/bag/BagType'
import { ClubInfo } from '../../src/data/club/ClubInfo'
import { ClubJob } from '../../src/data/club/ClubJob'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import {
  WareHouseAnswer,
  WareHouseDestroyRequest,
  WareHouseDonateRequest,
  WareHouseEntry,
  WareHouseExchangeRequest,
  WareHouseHistoryAnswer,
  WareHouseRequest,
} from '../../src/net/club/clubGoodsMessages'
import { ClubResult } from '../../src/net/club/clubResults'
import { NoticeValue } from '../../src/net/notice/noticeParam'
import type { IdentifiedItem } from '../../src/net/wire/IdentifiedItem'
import { bagOf } from '../bag/bagOf'
import { NoticeKind, refuseWithNotice } from '../chat/notices'
import { handOnSuit } from '../forge/suits'
import { itemNamed } from '../named'
import { neighbourOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { type Club, clubOf, clubsOf, sendResult, sendStanding, standingOf } from './Club'

const Operation = { destroyed: -1, donated: 0, exchanged: 1 } as const
/** The warehouse always has these pills. */
const pillIn = (realm: Realm) => itemNamed(realm, '高级熔炼丹')
const MAX_ENTRIES = 50
const FIRST_PIECES = 6
const { warehouseMax } = new ClubInfo()

/** Members donate equipment to the guild's warehouse and use the points for other pieces. */
export function warehouse(realm: Realm) {
  clubsOf(realm).forEach(stockUp)
  realm.on(WareHouseRequest, (player) => {
    const club = clubOf(player.role)
    if (!club) return
    player.send(WareHouseAnswer, { change: { operation: 1, changed: [...club.warehouse.values()] } })
    player.send(WareHouseHistoryAnswer, { operation: 0, entries: club.history })
  })
  realm.on(WareHouseDonateRequest, (player, { itemId }) => {
    const club = clubOf(player.role)
    if (club) donate(player, club, itemId)
  })
  realm.on(WareHouseExchangeRequest, (player, { itemId, count }) => {
    const club = clubOf(player.role)
    if (!club || count < 1) return
    const item = club.warehouse.get(itemId)
    if (!item && itemId !== pillIn(realm)) return sendResult(player.role, ClubResult.itemGone)
    const isDone = item ? takeOut(player, club, item) : buyPills(player, club, count)
    if (isDone) sendResult(player.role, ClubResult.exchanged)
  })
  realm.on(WareHouseDestroyRequest, ({ role }, { itemIds }) => {
    const club = clubOf(role)
    if (club && role.club.clubJob >= ClubJob.deputy) destroy(club, role, itemIds)
  })
}

/** Gives the neighbours' guilds some equipment to start with. */
function stockUp(club: Club) {
  const { itemTemplateList } = club.realm.templates
  const offers = [...itemTemplateList.records.values()].filter(({ exchangeIntegral, category }) => {
    return exchangeIntegral > 0 && CATEGORYTYPE.isTotalEquip(category)
  })
  const [giver] = club.members.filter(neighbourOf)
  if (!giver) return
  for (const { templateId } of club.realm.draw(offers, FIRST_PIECES)) store(club, bagOf(giver).make(templateId, {}))
}

function donate(player: Player, club: Club, itemId: number) {
  const { role } = player
  const bag = bagOf(role)
  const found = bag.find(itemId)
  if (!found || found.item.bagType !== BAGTYPE.main || found.item.isBound) return
  if (!CATEGORYTYPE.isTotalEquip(found.template.category)) return
  if (club.warehouse.size >= warehouseMax) return sendResult(role, ClubResult.warehouseFull)
  bag.remove(found.item)
  bag.send(player)
  store(club, found.item)
  note(club, role, found.item, Operation.donated)
  changeScore(role, found.template.exchangeIntegral)
  sendResult(role, ClubResult.donated)
}

/**
 * Returns whether the role had enough points and room. It also needs the level at which it could wear the piece.
 * Otherwise new accounts could take everything, because each begins with some points.
 */
function takeOut(player: Player, club: Club, item: IdentifiedItem) {
  const { role } = player
  const bag = bagOf(role)
  const { exchangeIntegral: price = 0, useLevel = 0 } = bag.templateOf(item) ?? {}
  if (role.level < useLevel)
    return refuseWithNotice(player, NoticeKind.tooLow, { type: NoticeValue.level, value: useLevel })
  if (standingOf(role).wareHouseScore < price || bag.room(BAGTYPE.main) < 1) return false
  const { id, cellIndex: _, ...piece } = item
  handOnSuit(item, bag.put(item.templateId, { ...piece, bagType: BAGTYPE.main }))
  bag.send(player)
  drop(club, [id])
  note(club, role, item, Operation.exchanged)
  changeScore(role, -price)
  return true
}
/** Returns whether the role had enough points and room. */
function buyPills(player: Player, club: Club, count: number) {
  const { role } = player
  const bag = bagOf(role)
  const pill = pillIn(role.realm)
  const price = (bag.templateOf({ templateId: pill })?.exchangeIntegral ?? 0) * count
  if (standingOf(role).wareHouseScore < price || !bag.give(pill, count, true)) return false
  bag.send(player)
  note(club, role, bag.make(pill, {}), Operation.exchanged)
  changeScore(role, -price)
  return true
}

function destroy(club: Club, role: Role, itemIds: readonly number[]) {
  const items = [...new Set(itemIds)].flatMap((id) => club.warehouse.get(id) ?? [])
  const ids = items.map(({ id }) => id)
  drop(club, ids)
  for (const item of items) note(club, role, item, Operation.destroyed)
}

function changeScore(role: Role, score: number) {
  standingOf(role).wareHouseScore += score
  sendStanding(role)
}
function note(club: Club, { roleName: donateName }: Role, item: IdentifiedItem, operation: number) {
  const entry = new WareHouseEntry({ ...item, operation, donateName, donateTime: club.realm.seconds })
  club.history.unshift(entry)
  club.history.splice(MAX_ENTRIES)
  club.send(WareHouseHistoryAnswer, { operation: 1, entries: [entry] })
}

function store(club: Club, item: IdentifiedItem) {
  club.warehouse.set(item.id, item)
  club.send(WareHouseAnswer, { change: { operation: 1, changed: [item] } })
}
function drop(club: Club, ids: number[]) {
  for (const id of ids) club.warehouse.delete(id)
  club.send(WareHouseAnswer, { change: { operation: -1, removed: ids } })
}
