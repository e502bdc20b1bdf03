import { bool, byte, int, list, long, short, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { gemLevels } from '../wire/gemLevels'
import { xiLianCategories } from '../wire/xiLianRecords'

// One piece

const oneItem = { itemId: long }
const itemResult = { success: bool, itemId: long }
export class StrengthenRequest extends message(MESSAGETYPE.ITEM_STRENGTHEN, oneItem) {}
export class StrengthenAnswer extends message(MESSAGETYPE.ITEM_STRENGTHEN, itemResult) {}
export class QualityUpRequest extends message(MESSAGETYPE.ITEM_QUALITY_UP, oneItem) {}
export class QualityUpAnswer extends message(MESSAGETYPE.ITEM_QUALITY_UP, itemResult) {}
export class ItemLevelUpRequest extends message(MESSAGETYPE.ITEM_LEVELUP, oneItem) {}
export class ItemLevelUpAnswer extends message(MESSAGETYPE.ITEM_LEVELUP, itemResult) {}

// Re-rolled lines of a category; lines count from 1

export class XiLianAnswer extends message(MESSAGETYPE.XILIAN_INFO, {
  xiLianOpenLv: int,
  categories: xiLianCategories,
}) {}
export class XiLianRequest extends message(MESSAGETYPE.WEAPON_XILIAN, {
  category: byte,
  /** If true, pays ingots for lines of purple quality or better. */
  payIngots: bool,
  lockedLines: list(ubyte, byte),
}) {}
export class XiLianOpenRequest extends message(MESSAGETYPE.XILIAN_OPEN, { category: byte, line: byte }) {}
export class XiLianLockRequest extends message(MESSAGETYPE.WEAPON_XILIAN_LOCK, {
  category: byte,
  line: byte,
  isLock: bool,
}) {}

// Gems of a category; positions count from 1

export class GemLevelsAnswer extends message(MESSAGETYPE.GEM_INFO, { levels: gemLevels }) {}
export class GemLevelUpRequest extends message(MESSAGETYPE.GEM_LEVEL_UP, {
  category: byte,
  position: byte,
  /** If true, pays ingots for missing gems. */
  payIngots: bool,
}) {}
export class GemInlayRequest extends message(MESSAGETYPE.GEM_INLAY, {
  category: byte,
  position: byte,
  templateId: int,
}) {}

// The divine weapon

export class SmeltRequest extends message(MESSAGETYPE.RONGLIAN, { itemIds: list(short, long) }) {}
export class FurnaceAnswer extends message(MESSAGETYPE.RONGLIAN, { exp: int, level: short }) {}
export class TemperRequest extends message(MESSAGETYPE.SHEN_BING_CUI_LIAN, {}) {}

// Dragon patterns

export class PatternInsertRequest extends message(MESSAGETYPE.LONG_WEN_INFO, {
  hole: byte,
  templateId: int,
  level: short,
}) {}
export class PatternHolesAnswer extends message(MESSAGETYPE.LONG_WEN_INFO, {
  /** Template 0 = empty hole. */
  holes: list(ubyte, record({ index: ubyte, templateId: int, level: short })),
}) {}

const stack = record({ templateId: int, level: short, count: short })
const stacks = {
  /** One of `LONGWENTYPE`. */
  type: byte,
  items: list(ubyte, stack),
}
export class PatternsAddAnswer extends message(MESSAGETYPE.LONG_WEN_BAG_ADD, stacks) {}
/** Contains the remaining counts. */
export class PatternsDeleteAnswer extends message(MESSAGETYPE.LONG_WEN_BAG_DELETE, stacks) {}
export class PatternMoneyAnswer extends message(MESSAGETYPE.LONG_WEN_JING_HUA, {
  longWenJingHua: int,
  longWenChip: int,
  longWenMJ: int,
  longWenTime: int,
}) {}
export class PatternResolveRequest extends message(MESSAGETYPE.LONG_WEN_RESOLVE, {
  type: byte,
  items: list(short, stack),
}) {}
export class PatternLevelUpRequest extends message(MESSAGETYPE.LONG_WEN_UP_LEVEL, { hole: byte }) {}
export class PatternExchangeRequest extends message(MESSAGETYPE.LONG_WEN_EXCHANGE, { exchangeId: short }) {}
