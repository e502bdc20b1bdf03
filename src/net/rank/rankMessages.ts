import { byte, int, list, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { RankBriefRecord } from '../../data/rank/RankBriefRecord'
import { RankItemInfo } from '../../data/rank/RankItemInfo'
import { MESSAGETYPE } from '../../data/types/MessageType'

export class RankListRequest extends message(MESSAGETYPE.RANK_LIST, {
  type: byte,
  /** Counted from 1. */
  page: byte,
  /** Rows per page. */
  count: byte,
}) {}
export class RankListAnswer extends message(MESSAGETYPE.RANK_LIST, {
  type: ubyte,
  /** 0 = not ranked. */
  ownRank: ubyte,
  page: ubyte,
  rows: list(ubyte, RankItemInfo),
}) {}
/** Rankings that were sent before are outdated. */
export class RankRefreshAnswer extends message(MESSAGETYPE.RANK_INFO_REFLESH, {}) {}

export class CopyRankRequest extends message(MESSAGETYPE.COPY_RANK_LIST, { copyId: int, page: byte, count: byte }) {}
export class CopyRankAnswer extends message(MESSAGETYPE.COPY_RANK_LIST, {
  copyId: int,
  ownRank: ubyte,
  rows: list(ubyte, RankBriefRecord),
}) {}
