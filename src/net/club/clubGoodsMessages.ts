import { byte, int, list, long, mapped, short, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { ClubHongbaoDetailInfo } from '../../data/club/ClubHongbaoDetailInfo'
import { ClubHongbaoItemInfo } from '../../data/club/ClubHongbaoItemInfo'
import { ClubHongbaoRecordInfo } from '../../data/club/ClubHongbaoRecordInfo'
import { playerName } from '../../data/player/playerName'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { rollProperties } from '../wire/ItemRecord'
import { mapOf } from '../wire/mapOf'
import { type Change, removedOr } from './removedOr'

// The warehouse

export class WareHouseItem extends record({ id: long, templateId: int, rollProperties }) {}
export type WareHouseChange = Change<number[], WareHouseItem[]>
export class WareHouseRequest extends message(MESSAGETYPE.CLUB_WAREHOUSE_INFO, {}) {}
export class WareHouseAnswer extends message(MESSAGETYPE.CLUB_WAREHOUSE_INFO, {
  change: removedOr(list(ubyte, long), list(ubyte, WareHouseItem)),
}) {}
export class WareHouseDonateRequest extends message(MESSAGETYPE.CLUB_DONATE, { itemId: long }) {}
export class WareHouseExchangeRequest extends message(MESSAGETYPE.CLUB_EXCHANGE, { itemId: long, count: short }) {}
export class WareHouseDestroyRequest extends message(MESSAGETYPE.CLUB_WAREHOUSE_DESTOY, {
  itemIds: list(ubyte, long),
}) {}
export class WareHouseEntry extends record({
  templateId: int,
  /** −1 = destroyed, 0 = donated, 1 = exchanged. */
  operation: byte,
  donateName: playerName,
  rollProperties,
  donateTime: int,
}) {}
export class WareHouseHistoryAnswer extends message(MESSAGETYPE.CLUB_WAREHOUSE_HISTORY, {
  /** 0 replaces the whole history. Any other value puts the entries in front of it. */
  operation: byte,
  entries: list(ubyte, WareHouseEntry),
}) {}

// Skills

export class GongfaRequest extends message(MESSAGETYPE.CLUB_GONGFA_INFO, {}) {}
export class GongfaAnswer extends message(MESSAGETYPE.CLUB_GONGFA_INFO, {
  /** Levels by attribute. */
  levels: mapOf(ubyte, short, int),
}) {}
export class GongfaUpRequest extends message(MESSAGETYPE.CLUB_GONGFA_UP, { attributeId: byte }) {}

// Red packets

export type HongbaoChange = Change<number[], ClubHongbaoItemInfo[]>
export class HongbaoAnswer extends message(MESSAGETYPE.CLUB_HONGBAO_INFO, {
  change: removedOr(list(ubyte, long), list(ubyte, ClubHongbaoItemInfo)),
}) {}
export class HongbaoGetRequest extends message(MESSAGETYPE.CLUB_HONGBAO_GET, {
  /** The owner of the red packet. */
  roleId: long,
  type: short,
  id: long,
}) {}
export class HongbaoGetAnswer extends message(MESSAGETYPE.CLUB_HONGBAO_GET, {
  id: long,
  type: ubyte,
  /** 0 = nothing left. */
  result: byte,
}) {}
export class HongbaoIssueRequest extends message(MESSAGETYPE.CLUB_HONGBAO_ISSUE, {
  /** 0 for a new red packet that the player pays for. */
  id: long,
  type: short,
  money: int,
  /** Number of shares. */
  count: ubyte,
}) {}
export class HongbaoIssueAnswer extends message(MESSAGETYPE.CLUB_HONGBAO_ISSUE, {}) {}
export class HongbaoDetailRequest extends message(MESSAGETYPE.CLUB_HONGBAO_DETAIL, { id: long }) {}
export class HongbaoDetailAnswer extends message(MESSAGETYPE.CLUB_HONGBAO_DETAIL, { detail: ClubHongbaoDetailInfo }) {}
export class HongbaoRecordAnswer extends message(MESSAGETYPE.CLUB_HONGBAO_RECORD, {
  records: list(ubyte, ClubHongbaoRecordInfo),
}) {}
export class VipHongbaoCountAnswer extends message(MESSAGETYPE.CLUB_V6HONGBAO_NUM, { count: ubyte }) {}

// The quiz

export class ClubQuestionRequest extends message(MESSAGETYPE.CLUB_QUESTION_INFO, {}) {}
export class ClubQuestionAnswer extends message(MESSAGETYPE.CLUB_QUESTION_INFO, {
  /** Number of the question, counted from 1. */
  questionCount: ubyte,
  questionId: short,
}) {}

const LONGEST_GUESS = 255
/** A guess is sent as its 16-bit units in reverse order. */
const guess = mapped(
  list(ubyte, int),
  (units) => String.fromCharCode(...units.toReversed()),
  (typed: string) => {
    const units = typed.slice(0, LONGEST_GUESS).split('')
    return units.map((unit) => unit.charCodeAt(0)).reverse()
  },
)
export class ClubGuessRequest extends message(MESSAGETYPE.CLUB_QUESTION_ANSWER, { guess }) {}
/** The player who guessed right. */
export class ClubGuessAnswer extends message(MESSAGETYPE.CLUB_QUESTION_ANSWER, { name: playerName }) {}
export class ClubQuizResultAnswer extends message(MESSAGETYPE.CLUB_QUESTION_RESULT, {
  best: list(ubyte, record({ place: byte, name: playerName })),
}) {}
export class ClubQuizGainAnswer extends message(MESSAGETYPE.CLUB_QUESTION_ADWARD, { exp: long, contribution: int }) {}
