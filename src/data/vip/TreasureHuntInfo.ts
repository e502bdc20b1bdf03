import { app, gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import { BAGTYPE } from '../bag/BagType'
import { CountersInfo } from '../counters/CountersInfo'
import { ItemInfo } from '../items/ItemInfo'
import type { PropertyValueInfo } from '../items/PropertyValueInfo'
import { MONEYTYPE } from '../types/MoneyType'
import { TASKTYPE } from '../types/TaskType'
import { compareFinds } from './compareFinds'
import { equipmentDraws, MAX_RECORDS, patternDraws } from './huntRules'

export const HUNTTYPE = { equipment: 0, patterns: 1 } as const

/** A find of a treasure hunt. */
interface Find {
  templateId: number
  count: number
  isBound: boolean
  /** Only for equipment. */
  rollProperties?: readonly PropertyValueInfo[]
}
/** A report about a find of any player on the server. */
interface Report {
  roleName: string
  templateId: number
  count: number
  /** In seconds. */
  time: number
}
interface HuntRecord extends Report {
  /** One of `HUNTTYPE`. */
  kind: number
  /** Identifies the record in the list. */
  index: number
}

export const TREASURE_BAG_SIZE = 200

/** Treasure hunts for equipment and for dragon patterns. */
export class TreasureHuntInfo extends CountersInfo {
  /**
   * Pending until the answer. Until then, a free hunt still seems to be free and spent tokens still seem to be there.
   */
  readonly huntRequest = new OneRequest()
  /** Points that pay in the shop for treasure hunts. */
  qmxbScore = 0
  /** Dragon-pattern stones from the last hunt for patterns. */
  lwxbStone = 0
  /** Finds of all players. */
  recordList: readonly HuntRecord[] = []
  private recordIndex = 0
  /** The own player's finds of equipment. */
  jpxbSelfRecord: readonly { time: number; templateId: number }[] = []
  /** Keys of things that the player has already opened. Set by `setFirstFlag`. */
  readonly onceOpend = new Set<number | string>()

  qmxbInfoUpdate(score: number) {
    this.qmxbScore = score
    this.announce(gameData.eventTypes.qmxb_updateInfo)
  }

  /** `isShown` is true if the finds should be displayed. */
  qmxbAwardReturn(finds: readonly Find[], isShown: boolean) {
    this.huntRequest.answered()
    if (isShown) this.announceFinds(finds.flatMap(toItem), drawSizeOf(finds.length), HUNTTYPE.equipment)
  }
  lwxbAwardUpdate(finds: readonly Find[]) {
    this.huntRequest.answered()
    const isStone = ({ templateId }: Find) => templateId === TASKTYPE.LONGWENSHI_ID
    this.lwxbStone = finds.findLast(isStone)?.count ?? this.lwxbStone
    const patterns = finds.filter((find) => !isStone(find))
    this.announceFinds(patterns.flatMap(toItem), patterns.length, HUNTTYPE.patterns)
  }
  private announceFinds(items: ItemInfo[], size: number, kind: number) {
    this.announce(gameData.eventTypes.qmxb_awardInfoUpdate, [items, size, kind])
  }

  /**
   * `reports` begins with the newest. Removes the oldest records if there are too many, and announces their indexes.
   */
  qmxbRecordUpdate(kind: number, reports: readonly Report[]) {
    const added = reports.toReversed().map((report) => ({ ...report, kind, index: this.recordIndex++ }))
    const records = [...this.recordList, ...added]
    const dropped = records.splice(0, records.length - MAX_RECORDS)
    this.recordList = records
    this.announce(
      gameData.eventTypes.qmxb_recordUpdate,
      dropped.map(({ index }) => index),
    )
  }
  /**
   * Call this before requesting records of another kind. The indexes continue, because windows identify their lines by
   * them.
   */
  resetRecordList() {
    this.recordList = []
  }
  jpxbSelfRecordUpdate(records: TreasureHuntInfo['jpxbSelfRecord']) {
    this.jpxbSelfRecord = records
    this.announce(gameData.eventTypes.jpxb_selfRecord)
  }

  /** Compares two finds for sorting. */
  xbSort(a: ItemInfo, b: ItemInfo) {
    return compareFinds(a, b)
  }

  /** Whether the bag for finds is too full for this many more. */
  isTreasureFull(addNum = 1) {
    return gameData.bagInfo.bagLists[BAGTYPE.treasure].length + addNum > TREASURE_BAG_SIZE
  }

  // Part of the agreed interface, not called yet

  setFirstFlag(key: number | string) {
    this.onceOpend.add(key)
  }
  /** Whether the player has room and money for another hunt for equipment. */
  canJiPinXunBao() {
    return !this.isTreasureFull() && canPay(equipmentDraws[0].costId, gameData.templates.costTemplateList.jpPrice)
  }

  /** Whether the player has room and money for another hunt for patterns. */
  canLongWenXunBao() {
    const { furnaceInfo, templates } = gameData
    const isFree = furnaceInfo.longwenXunBaoFreeLeftTime() <= 0
    return (
      !furnaceInfo.isLongWenFull() && (isFree || canPay(patternDraws[0].costId, templates.costTemplateList.lwPrice))
    )
  }
}

const drawSizeOf = (finds: number) =>
  finds === 1 ? 1 : (equipmentDraws.find(({ count }) => count > 1 && finds <= count)?.count ?? 0)

function canPay(costId: number, ingotsForToken: number) {
  const tokens = gameData.templates.costTemplateList.getValue(costId)
  return gameData.selfPlayerInfo.moneyInfo.hasEnoughMoney(MONEYTYPE.yb, tokens * ingotsForToken)
}

/** Returns [] for unknown items. */
function toItem({ templateId, count, isBound, rollProperties }: Find) {
  const item = ItemInfo.of(templateId, { count, isBound })
  if (rollProperties) app.dataParser.setItemRollProperty(item, rollProperties)
  return item.template ? [item] : []
}
