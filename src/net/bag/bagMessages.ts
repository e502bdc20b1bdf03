import { bool, byte, int, kind, list, long, short, ubyte, type WrittenOf } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { IdentifiedItem } from '../wire/IdentifiedItem'
import { ItemRecord } from '../wire/ItemRecord'
import { flag, optional } from '../wire/optional'

// Requests

export class FlyShoesRequest extends message(MESSAGETYPE.FLY_SHOES, { mapId: int, x: int, y: int }) {}
export class BagMoveRequest extends message(MESSAGETYPE.ITEM_CANG_KU, {
  fromBagType: byte,
  toBagType: byte,
  itemIds: list(short, long),
}) {}
export class StackSplitRequest extends message(MESSAGETYPE.ITEM_CHAI_FEN, {
  itemId: long,
  bagType: byte,
  count: int,
}) {}
export class BagSortRequest extends message(MESSAGETYPE.ITEM_BAG_ZHENGLI, { bagType: byte }) {}
/** Puts on a piece of equipment, or takes it off if `bagType` is the bag of worn pieces. */
export class EquipWearRequest extends message(MESSAGETYPE.EQUIP_WEAR, { bagType: byte, itemId: long }) {}
export class SuitUpRequest extends message(MESSAGETYPE.ITEM_SUIT_UP, { itemId: long }) {}
export class ItemUseRequest extends message(MESSAGETYPE.ITEM_USE, { itemId: long, bagType: byte, count: int }) {}
export class ItemSellRequest extends message(MESSAGETYPE.ITEM_SELL, {
  /** Whether to sort the bag afterwards. */
  needZhengLi: bool,
  items: list(short, record({ id: long, bagType: byte, count: int })),
}) {}
export class ItemIdRequest extends message(MESSAGETYPE.ITEM_14042, { itemId: long }) {}
export class ComposeRequest extends message(MESSAGETYPE.COMPOSE, {
  recipeId: int,
  /** The pieces of equipment in the recipe's slots. */
  equipIds: list(short, long),
  moreIds: list(short, long),
}) {}

// Answers

/** A new or changed item. */
export class ItemChange extends record({
  /** One of `ITEMGETTYPE`. */
  getType: byte,
  ...ItemRecord.fields,
}) {}

export class BagItemsAnswer extends message(MESSAGETYPE.BAG_ITEMS_UPDATE, {
  /** `change` is `undefined` for a removed item. */
  items: list(int, record({ id: long, change: optional(ItemChange) })),
}) {}

export class DayLimitAnswer extends message(MESSAGETYPE.ITEM_DAY_LIMIT, {
  /** How often items of each limited kind were used today. `undefined` when a new day has begun. */
  uses: optional(list(short, record({ type: int, count: short })), flag),
}) {}

export class BoxPattern extends record({ type: byte, templateId: int, level: short, count: short }) {}

const ITEMS = 1
const PATTERNS = 2
const boxItems = list(ubyte, IdentifiedItem)
const boxPatterns = list(ubyte, BoxPattern)

interface BoxContents<Item, Pattern> {
  /** 1 = items, 2 = dragon patterns. The other list is empty. */
  type: number
  items: Item[]
  patterns: Pattern[]
}
const boxContents = kind<
  BoxContents<IdentifiedItem, BoxPattern>,
  BoxContents<WrittenOf<typeof IdentifiedItem>, WrittenOf<typeof BoxPattern>>
>(
  ubyte.least,
  (from) => {
    const type = ubyte.read(from)
    return {
      type,
      items: type === ITEMS ? boxItems.read(from) : [],
      patterns: type === PATTERNS ? boxPatterns.read(from) : [],
    }
  },
  (to, { type, items, patterns }) => {
    ubyte.write(to, type)
    if (type === ITEMS) boxItems.write(to, items)
    if (type === PATTERNS) boxPatterns.write(to, patterns)
  },
)
export class BoxUseAnswer extends message(MESSAGETYPE.ITEM_BOX_USE, {
  boxTemplateId: int,
  boxItemId: long,
  contents: boxContents,
}) {}

export class ItemGainAnswer extends message(MESSAGETYPE.ITEM_GAIN_NOTICE, {
  templateId: int,
  count: int,
  stage: short,
  quality: short,
  getType: short,
}) {}

export class ComposeAnswer extends message(MESSAGETYPE.COMPOSE, { recipeId: int, success: bool }) {}
