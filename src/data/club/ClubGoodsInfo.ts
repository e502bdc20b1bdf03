import { app, gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import type {
  HongbaoChange,
  WareHouseChange,
  WareHouseHistoryAnswer,
  WareHouseItem,
} from '../../net/club/clubGoodsMessages'
import { ItemInfo } from '../items/ItemInfo'
import { ClubHistoryItemInfo } from './ClubHistoryItemInfo'
import { type ClubHongbaoItemInfo, HongbaoStatus } from './ClubHongbaoItemInfo'
import type { ClubHongbaoRecordInfo } from './ClubHongbaoRecordInfo'

const { open, own } = HongbaoStatus
const statuses = Object.values(HongbaoStatus)
/** Whether the own role can take a share of the red packet or hand it out. */
const isForOwnRole = (status: number) => status === open || status === own

/** The operation with which the server adds items to the warehouse. */
const ITEMS_ADDED = 1

/** Red packets and the warehouse, which the members of the own guild share. */
export abstract class ClubGoodsInfo extends EventDispatcher {
  // Red packets

  /** A list for each status, newest first. */
  clubHongBaoList: readonly (readonly ClubHongbaoItemInfo[])[] = statuses.map(() => [])
  /** Maximum number of red packets in the window. */
  readonly hongbaoMax = 48
  hongbaoRecord: readonly ClubHongbaoRecordInfo[] = []
  /** VIP red packets that the own role has handed out today. */
  vipHbCount = 0
  readonly vipHbMax = 10
  /** Minimum VIP level for handing out VIP red packets. */
  readonly vipHbLevel = 6
  /** Maximum number of ingots in a VIP red packet. */
  readonly hbMaxValue = 1000
  /** True while the window shows the red packets, so that the main screen does not have to. */
  isOpenHongbaoView = false

  /** Operation 0 replaces the whole list. */
  updateHongbaoInfo({ operation, removed = [], changed }: HongbaoChange) {
    if (!changed) return this.removeHongbao(removed)
    const before = new Map(operation ? this.clubHongBaoList.flat().map((packet) => [packet.id, packet]) : [])
    const all = new Map([...before, ...changed.map((packet) => [packet.id, packet] as const)])
    this.setHongbao([...all.values()])

    const { eventTypes } = gameData
    const isNews = ({ id, status }: ClubHongbaoItemInfo) => {
      const known = before.get(id)
      return known ? status === open && known.status !== open : isForOwnRole(status)
    }
    for (const packet of changed) if (before.has(packet.id)) this.announce(eventTypes.club_hongbaoItemUpdate, packet)
    if (!operation || all.size > before.size) this.announce(eventTypes.club_hongbaoInfoUpdate)
    if (!operation || changed.some(isNews)) this.announce(eventTypes.club_hongSceneIconRedDot)
  }
  private removeHongbao(ids: readonly number[]) {
    const all = this.clubHongBaoList.flat()
    const gone = all.filter(({ id }) => ids.includes(id))
    this.setHongbao(all.filter((packet) => !gone.includes(packet)))
    const { eventTypes } = gameData
    if (gone.some(({ status }) => isForOwnRole(status))) this.announce(eventTypes.club_hongSceneIconRedDot)
    this.announce(eventTypes.club_hongbaoInfoUpdate)
  }
  private setHongbao(all: readonly ClubHongbaoItemInfo[]) {
    const latestFirst = all.toSorted((a, b) => b.time - a.time)
    this.clubHongBaoList = statuses.map((status) => latestFirst.filter((packet) => packet.status === status))
  }
  updateHongbaoRecord(records: readonly ClubHongbaoRecordInfo[]) {
    this.hongbaoRecord = records
    this.announce(gameData.eventTypes.clubHongbaoRecordUpdate)
  }

  // The warehouse

  readonly warehouseMax = 120
  /** Points that the own role can spend on items in the warehouse. */
  wareHouseScore = 0
  /** The window clears this list when it closes and requests it again when it opens. */
  wareHouseItemList: ItemInfo[] = []
  /** Newest first. */
  warehouseHistory: readonly ClubHistoryItemInfo[] = []

  initWareHouseInfo({ operation, removed = [], changed }: WareHouseChange) {
    const { clubUpdateWareHouseInfo } = gameData.eventTypes
    for (const id of removed) {
      this.wareHouseItemList = this.wareHouseItemList.filter((item) => item.id !== id)
      this.announce(clubUpdateWareHouseInfo)
    }
    if (!changed || operation !== ITEMS_ADDED) return
    const ids = new Set(changed.map(({ id }) => id))
    const kept = this.wareHouseItemList.filter(({ id }) => !ids.has(id))
    this.wareHouseItemList = [...kept, ...changed.map(toItem)]
    this.announce(clubUpdateWareHouseInfo)
  }
  updateClubHistory({ operation, entries }: WareHouseHistoryAnswer) {
    const items = entries.map(({ templateId, rollProperties, ...values }, id) =>
      app.dataParser.setItemRollProperty(ClubHistoryItemInfo.of(templateId, { id, ...values }), rollProperties),
    )
    this.warehouseHistory = operation ? [...items.reverse(), ...this.warehouseHistory] : items
    this.announce(gameData.eventTypes.clubWareHouseHistoryUpdate)
  }
}

const toItem = ({ id, templateId, rollProperties }: WareHouseItem) =>
  app.dataParser.setItemRollProperty(ItemInfo.of(templateId, { id }), rollProperties)
