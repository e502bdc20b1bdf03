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
/** Whether the own role can do something with such a red packet: take a share, or hand it out. */
const isForOwnRole = (status: number) => status === open || status === own

/** The operation under which the server sends items of the warehouse. */
const ITEMS_ADDED = 1

/** What members of the own guild share: red packets and a warehouse. */
export abstract class ClubGoodsInfo extends EventDispatcher {
  // Red packets

  /** A list for each status, the latest first. */
  clubHongBaoList: readonly (readonly ClubHongbaoItemInfo[])[] = statuses.map(() => [])
  /** The most that are shown. */
  readonly hongbaoMax = 48
  hongbaoRecord: readonly ClubHongbaoRecordInfo[] = []
  /** Those of the VIP kind that the own role has handed out today. */
  vipHbCount = 0
  readonly vipHbMax = 10
  /** From this VIP level on, players give them. */
  readonly vipHbLevel = 6
  /** The most ingots that one of them can hold. */
  readonly hbMaxValue = 1000
  /** The window shows them, so the main screen need not. */
  isOpenHongbaoView = false

  /** Operation 0 brings the whole list. */
  updateHongbaoInfo({ operation, removed = [], changed }: HongbaoChange) {
    if (!changed) return this.removeHongbao(removed)
    const before = new Map(operation ? this.clubHongBaoList.flat().map((one) => [one.id, one]) : [])
    const all = new Map([...before, ...changed.map((one) => [one.id, one] as const)])
    this.setHongbao([...all.values()])

    const { eventTypes } = gameData
    const isNews = ({ id, status }: ClubHongbaoItemInfo) => {
      const known = before.get(id)
      return known ? status === open && known.status !== open : isForOwnRole(status)
    }
    for (const one of changed) if (before.has(one.id)) this.announce(eventTypes.club_hongbaoItemUpdate, one)
    if (!operation || all.size > before.size) this.announce(eventTypes.club_hongbaoInfoUpdate)
    if (!operation || changed.some(isNews)) this.announce(eventTypes.club_hongSceneIconRedDot)
  }
  private removeHongbao(ids: readonly number[]) {
    const all = this.clubHongBaoList.flat()
    const gone = all.filter(({ id }) => ids.includes(id))
    this.setHongbao(all.filter((one) => !gone.includes(one)))
    const { eventTypes } = gameData
    if (gone.some(({ status }) => isForOwnRole(status))) this.announce(eventTypes.club_hongSceneIconRedDot)
    this.announce(eventTypes.club_hongbaoInfoUpdate)
  }
  private setHongbao(all: readonly ClubHongbaoItemInfo[]) {
    const latestFirst = all.toSorted((a, b) => b.time - a.time)
    this.clubHongBaoList = statuses.map((status) => latestFirst.filter((one) => one.status === status))
  }
  updateHongbaoRecord(records: readonly ClubHongbaoRecordInfo[]) {
    this.hongbaoRecord = records
    this.announce(gameData.eventTypes.clubHongbaoRecordUpdate)
  }

  // The warehouse

  readonly warehouseMax = 120
  /** Points with which the own role pays for items there. */
  wareHouseScore = 0
  /** The window empties it when it closes, and asks again. */
  wareHouseItemList: ItemInfo[] = []
  /** The latest first. */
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
