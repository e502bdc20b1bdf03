import { app, gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import { BAGTYPE } from '../bag/BagType'
import { CountersInfo } from '../counters/CountersInfo'
import { ItemInfo } from '../items/ItemInfo'
import type { PropertyValueInfo } from '../items/PropertyValueInfo'
import { MONEYTYPE } from '../types/MoneyType'
import { TASKTYPE } from '../types/TaskType'
import { compareFinds } from './compareFinds'
import { equipmentDraws, MOST_RECORDS, patternDraws } from './huntRules'

export const HUNTTYPE = { equipment: 0, patterns: 1 } as const

/** Something that a hunt has brought. */
interface Find {
  templateId: number
  count: number
  isBound: boolean
  /** Only equipment has them. */
  rollProperties?: readonly PropertyValueInfo[]
}
/** What somebody on the server has found. */
interface Report {
  roleName: string
  templateId: number
  count: number
  /** Seconds. */
  time: number
}
interface HuntRecord extends Report {
  /** One of `HUNTTYPE`. */
  kind: number
  /** Identifies the record within the list. */
  index: number
}

export const TREASURE_BAG_SIZE = 200

/** Hunts for equipment and for dragon patterns. */
export class TreasureHuntInfo extends CountersInfo {
  /** Until it is answered, a free hunt still counts as free, and spent tokens as held. */
  readonly huntRequest = new OneRequest()
  /** Points that pay in the shop of the hunts. */
  qmxbScore = 0
  /** Dragon-pattern stones of the last hunt for patterns. */
  lwxbStone = 0
  /** What everybody has found. */
  recordList: readonly HuntRecord[] = []
  private recordIndex = 0
  /** The own finds of equipment. */
  jpxbSelfRecord: readonly { time: number; templateId: number }[] = []
  /** Marks of what the player has opened before; set by `setFirstFlag`. */
  readonly onceOpend = new Set<number | string>()

  qmxbInfoUpdate(score: number) {
    this.qmxbScore = score
    this.announce(gameData.eventTypes.qmxb_updateInfo)
  }

  /** `isShown` says whether the player is to see the finds. */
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

  /** Drops records over the limit from the front, and announces which. Each answer turns the order of the whole list. */
  qmxbRecordUpdate(kind: number, reports: readonly Report[]) {
    const added = reports.map((report) => ({ ...report, kind, index: this.recordIndex++ }))
    const records = [...this.recordList, ...added]
    const dropped = records.splice(0, records.length - MOST_RECORDS)
    this.recordList = records.reverse()
    this.announce(
      gameData.eventTypes.qmxb_recordUpdate,
      dropped.map(({ index }) => index),
    )
  }
  /** Call it before asking for the records of another kind. Their numbers go on, since windows know their lines by them. */
  resetRecordList() {
    this.recordList = []
  }
  jpxbSelfRecordUpdate(records: TreasureHuntInfo['jpxbSelfRecord']) {
    this.jpxbSelfRecord = records
    this.announce(gameData.eventTypes.jpxb_selfRecord)
  }

  /** Compares two finds, to sort them. */
  xbSort(a: ItemInfo, b: ItemInfo) {
    return compareFinds(a, b)
  }

  /** Whether the bag of finds has no room for so many more. */
  isTreasureFull(addNum = 1) {
    return gameData.bagInfo.bagLists[BAGTYPE.treasure].length + addNum > TREASURE_BAG_SIZE
  }

  // Agreed on, not used yet

  setFirstFlag(key: number | string) {
    this.onceOpend.add(key)
  }
  /** Whether there is room for one more draw, and something to pay it with. */
  canJiPinXunBao() {
    return !this.isTreasureFull() && canPay(equipmentDraws[0].costId, gameData.templates.costTemplateList.jpPrice)
  }

  /** The same for patterns. */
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

/** Nothing for what the item table does not know. */
function toItem({ templateId, count, isBound, rollProperties }: Find) {
  const item = ItemInfo.of(templateId, { count, isBound })
  if (rollProperties) app.dataParser.setItemRollProperty(item, rollProperties)
  return item.template ? [item] : []
}
