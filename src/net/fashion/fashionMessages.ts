import { byte, int, list, long, short, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { FashionClosetInfo } from '../../data/fashion/FashionClosetInfo'
import { FashionItemInfo } from '../../data/fashion/FashionItemInfo'
import { MESSAGETYPE } from '../../data/types/MessageType'

// Requests

export class FashionWearRequest extends message(MESSAGETYPE.FASHION_WEAR, {
  templateId: int,
  level: short,
  upgradeType: byte,
  type: byte,
  operator: byte,
}) {}
/** Activates a look, or raises its star if the player has it already. */
export class FashionActivateRequest extends message(MESSAGETYPE.FASHION_ACTIVATE, { templateId: int, type: short }) {}
export class FashionLevelUpRequest extends message(MESSAGETYPE.FASHION_LEVEL_UP, { templateId: int, type: short }) {}
/** Turns items into experience for a closet. */
export class ClosetResolveRequest extends message(MESSAGETYPE.FASHION_RESOLVEITEM, {
  type: byte,
  itemIds: list(short, long),
}) {}
export class ClosetUpgradeRequest extends message(MESSAGETYPE.FASHION_CLOSETUPGRADE, { type: byte }) {}

// Answers

/** All looks of one style type. */
export class FashionTypeRecord extends record({
  type: short,
  /** 0 = none. */
  wornFashionId: int,
  fashionItems: list(ubyte, FashionItemInfo),
}) {}

export class FashionsAnswer extends message(MESSAGETYPE.FASHION_INFO, { types: list(ubyte, FashionTypeRecord) }) {}
export class FashionWearAnswer extends message(MESSAGETYPE.FASHION_WEAR, { type: short, templateId: int }) {}
export class FashionUpdateAnswer extends message(MESSAGETYPE.FASHION_UPDATE, { type: short, item: FashionItemInfo }) {}
export class FashionsExpiredAnswer extends message(MESSAGETYPE.FASHION_EXPIRED, { templateIds: list(ubyte, int) }) {}
export class ClosetsAnswer extends message(MESSAGETYPE.FASHION_CLOSETINFO, {
  closets: list(ubyte, FashionClosetInfo),
}) {}
