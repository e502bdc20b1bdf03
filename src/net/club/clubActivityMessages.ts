import { bool, byte, int, kind, list, long, short, ubyte } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { ClubResultRankInfoItem } from '../../data/club/ClubResultRankInfoItem'
import { ClubTotalRankInfo } from '../../data/club/ClubTotalRankInfo'
import { ClubWarcraftInfoItem } from '../../data/club/ClubWarcraftInfoItem'
import { playerName } from '../../data/player/playerName'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { mapOf } from '../wire/mapOf'
import { flag } from '../wire/optional'
import { figureStyle } from '../wire/roleRecords'

// The battle

export class ContestSidesRequest extends message(MESSAGETYPE.CLUBACTIVITY_WARCRAFT_CLUBINFO, {}) {}
export class ContestSidesAnswer extends message(MESSAGETYPE.CLUBACTIVITY_WARCRAFT_CLUBINFO, {
  sides: list(ubyte, ClubWarcraftInfoItem),
}) {}
export class ContestTimerAnswer extends message(MESSAGETYPE.CLUBACTIVITY_WARCRAFT_TIMER, {
  // Seconds of the server's clock
  begin: int,
  finish: int,
}) {}
export class ContestFlagsAnswer extends message(MESSAGETYPE.CLUBACTIVITY_WARCRAFT_FLAGSTATE, {
  /** Camps by stronghold. */
  camps: mapOf(ubyte, byte, byte),
}) {}
export class ContestPointAnswer extends message(MESSAGETYPE.CLUBACTIVITY_WARCRAFT_POINTINFO, {
  pointId: byte,
  /** −1000 to 1000. */
  value: short,
}) {}
export class ContestScoreAnswer extends message(MESSAGETYPE.CLUBACTIVITY_WARCRAFT_SELFSCORE, { score: int }) {}
export class ContestResultAnswer extends message(MESSAGETYPE.CLUBACTIVITY_WARCRAFT_RANKINFO, {
  isWin: flag,
  rows: list(ubyte, ClubResultRankInfoItem),
}) {}

// The whole contest

export class ContestLeader extends record({ roleName: playerName, styles: figureStyle, touXian: byte }) {}
interface Ranking {
  rows: ClubTotalRankInfo[]
  /** Leader of the top guild. `undefined` for an empty ranking. */
  leader: ContestLeader | undefined
}
const rows = list(ubyte, ClubTotalRankInfo)
const ranking = kind<Ranking>(
  rows.least,
  (from) => {
    const read = rows.read(from)
    return { rows: read, leader: read.length ? ContestLeader.read(from) : undefined }
  },
  (to, value) => {
    rows.write(to, value.rows)
    if (value.leader) ContestLeader.write(to, value.leader)
  },
)
export class ContestRankingRequest extends message(MESSAGETYPE.CLUBACTIVITY_ZHENGBA_RANKINFO, {}) {}
export class ContestRankingAnswer extends message(MESSAGETYPE.CLUBACTIVITY_ZHENGBA_RANKINFO, { ranking }) {}

export class ContestAwardsRequest extends message(MESSAGETYPE.CLUBACTIVITY_ZHENGBA_REWARD, {
  /** The member who gets an award. 0 only requests the awards that were given. */
  roleId: long,
  /** 0 = common award, 1 = special award. */
  place: byte,
}) {}
export class ContestAwardsAnswer extends message(MESSAGETYPE.CLUBACTIVITY_ZHENGBA_REWARD, {
  places: list(ubyte, byte),
  shutDownTimes: short,
}) {}
export class ContestDailyAwardRequest extends message(MESSAGETYPE.CLUBACTIVITY_ZHENGBA_WINDAILYAWARD, {}) {}
export class ContestDailyAwardAnswer extends message(MESSAGETYPE.CLUBACTIVITY_ZHENGBA_WINDAILYAWARD, {
  canGet: bool,
}) {}
