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
import type { IdentifiedItem } from '../../src/net/wire/IdentifiedItem'
import { bagOf } from '../bag/bagOf'
import { handOnSuit } from '../forge/suits'
import { neighbourOf } from '../neighbours/neighbours'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { type Club, clubOf, clubsOf, standingOf, tellResult, tellStanding } from './Club'

const Operation = { destroyed: -1, donated: 0, exchanged: 1 } as const
/** The warehouse always has these pills. */
const PILL = 175_003
const MOST_ENTRIES = 50
const STOCK = 6

/** Members donate equipment to the guild's warehouse and use the points for other pieces. */
export function warehouse(realm: Realm) {
  const { itemTemplateList } = realm.templates
  const { warehouseMax } = new ClubInfo()
  const scoreOf = (templateId: number) => itemTemplateList.records.get(templateId)?.exchangeIntegral ?? 0

  realm.on(WareHouseRequest, (player) => {
    const club = clubOf(player.role)
    if (!club) return
    player.send(WareHouseAnswer, { change: { operation: 1, changed: [...club.warehouse.values()] } })
    player.send(WareHouseHistoryAnswer, { operation: 0, entries: club.history })
  })

  realm.on(WareHouseDonateRequest, (player, { itemId }) => {
    const { role } = player
    const club = clubOf(role)
    const bag = bagOf(role)
    const found = bag.find(itemId)
    if (!club || !found || found.item.bagType !== BAGTYPE.main || found.item.isBound) return
    if (!CATEGORYTYPE.isTotalEquip(found.template.category)) return
    if (club.warehouse.size >= warehouseMax) return tellResult(role, ClubResult.warehouseFull)
    bag.remove(found.item)
    bag.tell(player)
    store(club, found.item)
    note(club, role, found.item, Operation.donated)
    changeScore(role, scoreOf(found.item.templateId))
    tellResult(role, ClubResult.donated)
  })

  realm.on(WareHouseExchangeRequest, (player, { itemId, count }) => {
    const { role } = player
    const club = clubOf(role)
    const bag = bagOf(role)
    if (!club || count < 1) return
    const item = club.warehouse.get(itemId)
    if (!item && itemId !== PILL) return tellResult(role, ClubResult.itemGone)
    const price = item ? scoreOf(item.templateId) : scoreOf(PILL) * count
    if (standingOf(role).wareHouseScore < price || bag.room(BAGTYPE.main) < 1) return
    if (item) {
      const { id: _, cellIndex: __, ...piece } = item
      handOnSuit(item, bag.put(item.templateId, { ...piece, bagType: BAGTYPE.main }))
      drop(club, [itemId])
      note(club, role, item, Operation.exchanged)
    } else if (!bag.give(PILL, count, true)) return
    bag.tell(player)
    changeScore(role, -price)
    tellResult(role, ClubResult.exchanged)
  })

  realm.on(WareHouseDestroyRequest, ({ role }, { itemIds }) => {
    const club = clubOf(role)
    if (!club || role.club.clubJob < ClubJob.deputy) return
    const items = [...new Set(itemIds)].flatMap((id) => club.warehouse.get(id) ?? [])
    drop(
      club,
      items.map(({ id }) => id),
    )
    for (const item of items) note(club, role, item, Operation.destroyed)
  })

  function changeScore(role: Role, score: number) {
    standingOf(role).wareHouseScore += score
    tellStanding(role)
  }
  function note(club: Club, { roleName: donateName }: Role, item: IdentifiedItem, operation: number) {
    const entry = new WareHouseEntry({ ...item, operation, donateName, donateTime: realm.seconds })
    club.history.unshift(entry)
    club.history.splice(MOST_ENTRIES)
    club.send(WareHouseHistoryAnswer, { operation: 1, entries: [entry] })
  }

  // The neighbours' guilds start with some equipment
  const offers = [...itemTemplateList.records.values()].filter(({ exchangeIntegral, templateId, category }) => {
    return exchangeIntegral > 0 && templateId !== PILL && CATEGORYTYPE.isTotalEquip(category)
  })
  for (const club of clubsOf(realm).values()) {
    const [giver] = club.members.filter(neighbourOf)
    for (let i = 0; giver && i < STOCK; i++) {
      const template = realm.pick(offers)
      if (template) store(club, bagOf(giver).make(template.templateId, {}))
    }
  }
}

function store(club: Club, item: IdentifiedItem) {
  club.warehouse.set(item.id, item)
  club.send(WareHouseAnswer, { change: { operation: 1, changed: [item] } })
}
function drop(club: Club, ids: number[]) {
  for (const id of ids) club.warehouse.delete(id)
  club.send(WareHouseAnswer, { change: { operation: -1, removed: ids } })
}
