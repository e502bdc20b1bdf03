import { bool, byte, int, list, long, short, ubyte, unused, ushort } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { CopyCountInfo } from '../../data/counters/CopyCountInfo'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { rollProperties } from '../wire/ItemRecord'
import { mapOf } from '../wire/mapOf'
import { flag, optional } from '../wire/optional'

// Entering and leaving

export class CopyEnterRequest extends message(MESSAGETYPE.COPY_ENTER, {
  copyId: int,
  /** Number of the mission in the dungeon, counted from 1. */
  mission: short,
}) {}
export class CopyEnterAnswer extends message(MESSAGETYPE.COPY_ENTER, {
  copyId: int,
  /** How many of the day's entries this one uses up. */
  entries: byte,
  missionId: int,
  /** False if the player returns to a fight. */
  needCountDown: flag,
}) {}
export class CopyExitRequest extends message(MESSAGETYPE.COPY_EXIT, {}) {}
export class CopyExitAnswer extends message(MESSAGETYPE.COPY_EXIT, { copyId: int }) {}
/** Takes the player back to the previous map. */
export class MapReturnRequest extends message(MESSAGETYPE.PP_MAP_RETRUN_MAP, {}) {}

// Completion

/** The dungeon is completed, but the player can still pick things up. */
export class CopyFinishedAnswer extends message(MESSAGETYPE.COPY_FINISHED, {}) {}
/** Gives up the rest of the dungeon. */
export class CopySettleRequest extends message(MESSAGETYPE.COPY_SETTLE, {}) {}
export class CopyResult extends record({
  value1: int,
  value2: long,
  value3: long,
  value4: int,
  items: list(ubyte, record({ templateId: int, count: int, isBound: bool, rollProperties })),
}) {}
export class CopyResultAnswer extends message(MESSAGETYPE.COPY_RESULT, {
  copyId: int,
  missionId: int,
  /** `undefined` after a defeat. */
  victory: optional(CopyResult),
}) {}

export class CopySweepRequest extends message(MESSAGETYPE.COPY_SWEEP, { copyId: int }) {}
export class CopySweepAnswer extends message(MESSAGETYPE.COPY_SWEEP, {
  copyId: int,
  items: list(ubyte, record({ templateId: int, count: int, unused: unused(3) })),
}) {}

// Entries

export class CopyStatsRequest extends message(MESSAGETYPE.COPY_STATS, { copyIds: list(ubyte, int) }) {}
export class CopyStatsAnswer extends message(MESSAGETYPE.COPY_STATS, { counts: list(int, CopyCountInfo) }) {}
export class CopyEnterCountAnswer extends message(MESSAGETYPE.COPY_ENTER_COUNT, {
  copyId: int,
  enterCount: ubyte,
  lastEnterTime: int,
  currentVipBuyCount: byte,
  userItemAddCount: short,
}) {}
export class CopyMaxStageAnswer extends message(MESSAGETYPE.COPY_MAX_STAGE, {
  copyId: int,
  maxMissionId: int,
  maxMissionDay: int,
}) {}
export class CopyBuyCountRequest extends message(MESSAGETYPE.COPY_BUY_COUNT, { copyId: int }) {}
/** Ends the wait for the next entry. */
export class CopyClearWaitRequest extends message(MESSAGETYPE.COPY_ENTER_TIMESTAMP, { copyId: int }) {}

// Progress

export class CopyTimeRequest extends message(MESSAGETYPE.COPY_TIME, {}) {}
export class CopyTimeAnswer extends message(MESSAGETYPE.COPY_TIME, {
  // Seconds
  left: int,
  total: int,
}) {}
export class CopyKillsRequest extends message(MESSAGETYPE.COPY_KILL_INFO, {}) {}
export class CopyKillsAnswer extends message(MESSAGETYPE.COPY_KILL_INFO, { left: int, total: int }) {}
export class CopyWaveRequest extends message(MESSAGETYPE.COPY_EXP_STAGE, {}) {}
export class CopyWaveAnswer extends message(MESSAGETYPE.COPY_EXP_STAGE, {
  wave: ubyte,
  total: ubyte,
  /** The monster to kill. */
  monsterId: int,
}) {}
export class CopyScoreAnswer extends message(MESSAGETYPE.COPY_SCORE_INFO, {
  /** 0 to 3. */
  stars: ubyte,
  /** Seconds until the player loses a star. */
  time: ushort,
}) {}
export class CopyCollectAnswer extends message(MESSAGETYPE.COPY_COLLECT_INFO, {
  /** How often each thing can still be collected. */
  counts: mapOf(ubyte, int, short),
}) {}

// The experience dungeon

export class CopyInspireRequest extends message(MESSAGETYPE.COPY_EXP_GUWU, {
  /** 0 = copper, 1 = ingots. */
  payment: byte,
}) {}
export class CopyInspireAnswer extends message(MESSAGETYPE.COPY_EXP_GUWU, { byCopper: byte, byIngots: byte }) {}
export class CopyExpAnswer extends message(MESSAGETYPE.COPY_EXP_TOTAL_EXP, { exp: long }) {}

// The refining dungeon

export class CopyColorsRequest extends message(MESSAGETYPE.COPY_BAPT_SEQ, {}) {}
export class CopyColorsAnswer extends message(MESSAGETYPE.COPY_BAPT_SEQ, {
  /** From 1 to 4. */
  colors: list(ubyte, byte),
}) {}
/** The player has entered another kind of area. */
export class CopyAreaRequest extends message(MESSAGETYPE.COPY_BAPT_AREA, { area: byte }) {}
export class CopyDropsAnswer extends message(MESSAGETYPE.COPY_BAPT_DROP, { drops: short }) {}
export class CopyMonstersAnswer extends message(MESSAGETYPE.COPY_BAPT_MONSTER, {
  kills: list(ubyte, record({ monsterId: int, count: byte })),
}) {}

// The mount dungeon

export class CopyHorseRequest extends message(MESSAGETYPE.COPY_HORSE_INFO, {}) {}
export class CopyHorseAnswer extends message(MESSAGETYPE.COPY_HORSE_INFO, {
  rest: short,
  index: byte,
  kill: byte,
  total: byte,
}) {}

// Requests that no window sends yet

export class CopyStatesRequest extends message(MESSAGETYPE.COPY_13040, { kind: int }) {}
export class CopyIdValueRequest extends message(MESSAGETYPE.COPY_ID_VALUE, { copyId: int, value: int }) {}
