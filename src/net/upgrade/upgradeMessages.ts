import { bool, byte, int, list, long, short, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { mapOf } from '../wire/mapOf'

// Requests

/** Opens a system once the player has reached its level. */
export class SystemOpenRequest extends message(MESSAGETYPE.UPG_SYS_JIHUO, { type: byte }) {}

export class CloakNimbusInfoRequest extends message(MESSAGETYPE.CLOAK_NIMBUS_INFO, {}) {}
export class CloakNimbusDevelopRequest extends message(MESSAGETYPE.CLOAK_NIMBUS_DEVELOP, {}) {}
export class CloakNimbusBreakRequest extends message(MESSAGETYPE.CLOAK_NIMBUS_BREAK, {}) {}

/** Items of the bag that are used up to strengthen another one. */
const materials = list(short, record({ id: long, count: short }))

export class HorseLevelUpRequest extends message(MESSAGETYPE.HORSE_LEVEL_UP, { tag: byte }) {}
export class HorsePillRequest extends message(MESSAGETYPE.HORSE_NEIDAN_USE, { templateId: int }) {}
export class HorseWearRequest extends message(MESSAGETYPE.HORSE_WEAR_EQUIP, { itemId: long }) {}
export class HorseStrengthenRequest extends message(MESSAGETYPE.HORSE_STRENGTHEN, { itemId: long, materials }) {}

export class PartnerDevelopRequest extends message(MESSAGETYPE.PARTNER_DEVELOP, {
  items: list(short, record({ templateId: int, count: short })),
}) {}
export class PartnerPillRequest extends message(MESSAGETYPE.PARTNER_NEIDAN_USE, { templateId: int }) {}
export class PartnerWearRequest extends message(MESSAGETYPE.PARTNER_WEAR_EQUIP, { itemId: long }) {}
export class PartnerStrengthenRequest extends message(MESSAGETYPE.PARTNER_EQUIP_STRENGTHEN, {
  itemId: long,
  /** Whether to break through to the next stage. This takes other materials and gives no experience. */
  isBreakthrough: bool,
  materials,
}) {}
export class PartnerLearnRequest extends message(MESSAGETYPE.PARTNER_SKILL_LEARN, {
  groupId: int,
  level: byte,
  /** If true, buys missing lock items. */
  buyLocks: bool,
}) {}
/** The complete list of skill groups to lock. */
export class PartnerLockRequest extends message(MESSAGETYPE.PARTNER_SKILL_LOCK, { groupIds: list(ubyte, int) }) {}

export class DevelopRequest extends message(MESSAGETYPE.SWORD_SHEATH_DEVOLOP, {
  templateId: long,
  count: short,
  /** 1 = sword sheath, 2 = cloak. */
  kind: byte,
}) {}

// Answers

/** Number of used pills by item template. */
const neidanList = mapOf(short, int, short)

export class HorseInfoAnswer extends message(MESSAGETYPE.HORSE_ADVANCE_INFO, {
  stage: byte,
  level: byte,
  experience: int,
  neidanList,
}) {}

export class PartnerSkill extends record({ groupId: int, level: short }) {}
export class PartnerInfoAnswer extends message(MESSAGETYPE.PARTNER_INFO, {
  level: short,
  experience: int,
  neidanList,
  skillList: list(short, PartnerSkill),
  lockGroupId: list(ubyte, int),
}) {}
/** The player has put on a piece, which has taken over the experience of the old one. */
export class PartnerWornAnswer extends message(MESSAGETYPE.PARTNER_EQUIP_CHANGE, {}) {}
export class PartnerLearnAnswer extends message(MESSAGETYPE.PARTNER_SKILL_LEARN, {
  /** 0 = failed, 1 = learned. */
  result: byte,
}) {}

export class SystemSkill extends record({
  id: int,
  /** 0 = locked. */
  flag: byte,
}) {}
export class DevelopInfoAnswer extends message(MESSAGETYPE.SWORD_SHEATH_INFO, {
  /** As in `DevelopRequest`. */
  kind: byte,
  level: short,
  exp: int,
  fightPower: int,
  skillIdList: list(ubyte, SystemSkill),
}) {}
