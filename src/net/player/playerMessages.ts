import { bool, byte, int, list, long, short, ubyte, ushort } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { playerName } from '../../data/player/playerName'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { MoneyRecord } from '../wire/MoneyRecord'
import { optional } from '../wire/optional'
import { RoleAttributesRecord } from '../wire/roleRecords'

// Values of the own player

/** Requests all the data below after the game is entered. */
export class SelfDataRequest extends message(MESSAGETYPE.SELF_DATA_REQUEST, { value: int }) {}
export class SelfStateAnswer extends message(MESSAGETYPE.SELF_STATE, { state: byte }) {}
export class KillerNameAnswer extends message(MESSAGETYPE.PLAYER_KILLER_NAME, { name: playerName, level: int }) {}
export class AngerAnswer extends message(MESSAGETYPE.ANGER_UPDATE, { anger: short }) {}
export class WorldLevelAnswer extends message(MESSAGETYPE.WORLD_LEVEL_INFO, {
  worldLv: short,
  /** Bonus experience from monsters, in percent. */
  wordLvAdd: short,
}) {}
export class MoneyAnswer extends message(MESSAGETYPE.MONEY_UPDATE, MoneyRecord.fields) {}
export class AttributesAnswer extends message(MESSAGETYPE.ATTRIBUTES_UPDATE, {
  ...RoleAttributesRecord.fields,
  fightValue: int,
  touXian: ushort,
}) {}
export class LoginDaysAnswer extends message(MESSAGETYPE.LOGIN_DAYS, { days: short }) {}
export class ExpAnswer extends message(MESSAGETYPE.EXP_UPDATE, { exp: long, isFromMonster: bool }) {}
export class SelfCountsAnswer extends message(MESSAGETYPE.PLAYER_SELF_CISHU, {
  yueliNum: int,
  /** Free re-rolls. */
  freeNum: ubyte,
  /** Claimed level gifts. */
  unlockedIds: list(ubyte, short),
  /** Days with a recharge. */
  lcDay: ubyte,
}) {}
export const TouXianPayment = { tokens: 0, ingots: 1 } as const
/** `way` is one of `TouXianPayment`. */
export class TouXianLevelUpRequest extends message(MESSAGETYPE.TOUXIAN_LEVEL_UP, { way: byte }) {}

// Growth of any visible role

export class RoleLevelAnswer extends message(MESSAGETYPE.ROLE_LEVEL_UP, {
  roleId: long,
  level: short,
  totalHp: long,
  hp: long,
  /** Seconds. */
  levelUpTime: int,
}) {}
export class RoleCareerAnswer extends message(MESSAGETYPE.PLAYER_CAREER_UPDATE, {
  roleId: long,
  career: byte,
  careerLevel: byte,
}) {}

// Skills and buffs

export class SkillsAnswer extends message(MESSAGETYPE.SKILLS_UPDATE, {
  skills: list(
    int,
    record({
      id: int,
      /** `undefined` if the player does not have the skill. */
      state: optional(
        record({
          /** Milliseconds of the server's clock. */
          lastUseTime: long,
          level: short,
        }),
      ),
    }),
  ),
}) {}
export class BuffsAnswer extends message(MESSAGETYPE.BUFFS_UPDATE, {
  /** `endTime` is in seconds of the server's clock. */
  buffs: list(ubyte, record({ id: int, endTime: int, level: ubyte })),
}) {}

// Holy artifacts

export class FunctionOpenRequest extends message(MESSAGETYPE.SELF_POPUP_NOTICE, { type: byte }) {}
/** The player has unlocked a holy artifact. */
export class FunctionOpenAnswer extends message(MESSAGETYPE.SELF_POPUP_NOTICE, { type: byte }) {}
export class ShengQiRequest extends message(MESSAGETYPE.SHENG_QI_INFO, { type: byte }) {}
export class ShengQiAnswer extends message(MESSAGETYPE.SHENG_QI_INFO, {
  levels: list(ubyte, record({ type: byte, level: short })),
}) {}
export class ShengQiTipsAnswer extends message(MESSAGETYPE.SHENG_QI_TIPS_INFOUPDATE, { buffIds: list(ubyte, int) }) {}

// The lucky wheel

export class LuckyDrawRequest extends message(MESSAGETYPE.LUCKY_DRAW, {
  /** One of `LuckyDrawOrder`. */
  operation: byte,
  /** How often to draw, or the box to claim. */
  value: int,
}) {}
/** Reports that the wheel has stopped. */
export class LuckyDrawDoneRequest extends message(MESSAGETYPE.LUCKY_DRAW_DONE, {}) {}
export class LuckyDrawInfoAnswer extends message(MESSAGETYPE.LUCKY_DRAW_INFO, {
  drawCount: int,
  /** 0 to 100. */
  luckValue: int,
  claimedBoxIds: list(ubyte, int),
}) {}
export class LuckyDrawResultAnswer extends message(MESSAGETYPE.LUCKY_DRAW_RESULT, {
  /** The cell of the wheel, from 1 to 14. */
  cell: byte,
}) {}
