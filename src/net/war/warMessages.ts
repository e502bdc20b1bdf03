import { byte, int, kind, list, long, short, ubyte, type ValueOf, type WrittenOf } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { playerName } from '../../data/player/playerName'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { War2v2InviteInfo } from '../../data/war/War2v2InviteInfo'
import { WarComplateInfo } from '../../data/war/WarComplateInfo'
import { mapOf } from '../wire/mapOf'
import { flag, optional } from '../wire/optional'
import { figureStyle } from '../wire/roleRecords'

export class WarCompleteAnswer extends message(MESSAGETYPE.WAR_COMPLETE, { result: WarComplateInfo }) {}

// The sports battle

export class SportsLeadersRequest extends message(MESSAGETYPE.WARSPORTS_RANKPANELINFO, {}) {}
export class SportsLeadersAnswer extends message(MESSAGETYPE.WARSPORTS_RANKPANELINFO, {
  leaders: list(ubyte, record({ rank: byte, career: byte, name: playerName })),
}) {}
export class SportsRankingRequest extends message(MESSAGETYPE.WARSPORTS_RANKAWARDPANELINFO, {}) {}
export class SportsRankingAnswer extends message(MESSAGETYPE.WARSPORTS_RANKAWARDPANELINFO, {
  rows: list(
    ubyte,
    record({ rank: byte, name: playerName, touXian: byte, career: byte, careerLevel: byte, score: int }),
  ),
  selfRank: byte,
  selfScore: int,
}) {}

export class SportsChallengeRequest extends message(MESSAGETYPE.WARSPORTS_KILLPANELINFO, { roleId: long }) {}
export class SportsKillsAnswer extends message(MESSAGETYPE.WARSPORTS_KILLPANELINFO, {
  rows: list(ubyte, record({ killStreak: byte, name: playerName, score: int, roleId: long })),
  /** Number of challenges made. */
  challenges: byte,
}) {}
export class SportsScoresRequest extends message(MESSAGETYPE.WARSPORTS_SCOREPANELINFO, {}) {}
export class SportsScoresAnswer extends message(MESSAGETYPE.WARSPORTS_SCOREPANELINFO, {
  rows: list(ubyte, record({ rank: byte, name: playerName, score: int })),
  /** 99 = not ranked. */
  selfRank: byte,
  selfScore: int,
}) {}
export class SportsOpponentAnswer extends message(MESSAGETYPE.WARSPORTS_FIGHTOTHERINFO, {
  value: int,
  name: playerName,
  level: int,
  sex: byte,
}) {}
export class SportsLifeAnswer extends message(MESSAGETYPE.WARSPORTS_PLAYERBLOORINFO, {
  hp: int,
  totalHp: int,
  otherHp: int,
  otherTotalHp: int,
}) {}
export const SportsMatch = { start: 1, cancel: 2 } as const
export class SportsMatchRequest extends message(MESSAGETYPE.WARSPORTS_FIGHTMATCH, {
  /** One of `SportsMatch`. */
  type: byte,
}) {}

// The sword pavilion: layer 0 is the entrance, 5 the top

export class PavilionAwardRequest extends message(MESSAGETYPE.JIANGE_REWARD, {
  /** The bravery that the award requires. */
  bravery: int,
}) {}
export class PavilionAwardsAnswer extends message(MESSAGETYPE.JIANGE_REWARD, {
  /** The required bravery of each claimed award. */
  claimed: list(ubyte, short),
}) {}
export class PavilionSelfAnswer extends message(MESSAGETYPE.JIANGE_SELF_INFO, { bravery: short, swords: short }) {}
export class PavilionSwordsAnswer extends message(MESSAGETYPE.JIANGE_PLAYER_COUNTS, {
  /** Number of swords by role. */
  swords: mapOf(ubyte, long, short),
}) {}
export class PavilionMasterAnswer extends message(MESSAGETYPE.JIANGE_MASTER, {
  /** The overlord of the player's layer. "" = none. */
  name: playerName,
  swords: short,
}) {}
export class PavilionLayerRequest extends message(MESSAGETYPE.JIANGE_CROSS_LAYER, { layer: byte }) {}

export class PavilionMaster extends record({
  roleId: long,
  serverId: int,
  layer: byte,
  touXian: byte,
  level: short,
  fightValue: int,
  career: byte,
  style: figureStyle,
  baZhuRoleName: playerName,
}) {}
export class PavilionMastersRequest extends message(MESSAGETYPE.JIANGE_RANK_LIST, {}) {}
export class PavilionMastersAnswer extends message(MESSAGETYPE.JIANGE_RANK_LIST, {
  masters: list(ubyte, PavilionMaster),
}) {}
export class PavilionVisitRequest extends message(MESSAGETYPE.DOUFA_PANEL_ENTER_EXP_UPDATE, {}) {}
export class PavilionVisitAnswer extends message(MESSAGETYPE.DOUFA_PANEL_ENTER_EXP_UPDATE, {
  layer: byte,
  /** Experience gained since the player entered. */
  exp: long,
}) {}
export class PavilionRankRow extends record({
  rank: short,
  roleId: long,
  touXian: byte,
  serverId: int,
  name: playerName,
  swords: short,
  bravery: short,
}) {}
export class PavilionRankingRequest extends message(MESSAGETYPE.DOUFA_RANK, { layer: byte }) {}
export class PavilionRankingAnswer extends message(MESSAGETYPE.DOUFA_RANK, {
  unused: byte,
  rows: list(ubyte, PavilionRankRow),
  self: record({ rank: short, swords: short, bravery: short }),
}) {}

// Two against two

export class PairMate extends record({ isLeader: flag, roleId: long, serverId: int, name: playerName, career: byte }) {}
export class PairAnswer extends message(MESSAGETYPE.WAR_2v2_TEAM_INFO, { mate: optional(PairMate, flag) }) {}
export class PairInviteRequest extends message(MESSAGETYPE.WAR_2v2_TEAM_INVITE, { roleId: long }) {}
export class PairInvitationAnswer extends message(MESSAGETYPE.WAR_2v2_TEAM_INVITE, { invitation: War2v2InviteInfo }) {}
export class PairAgreeRequest extends message(MESSAGETYPE.WAR_2v2_TEAM_AGREE, { roleId: long }) {}
export class PairQuitRequest extends message(MESSAGETYPE.WAR_2v2_TEAM_QUIT, {}) {}
export const PairMatch = { cancel: 0, start: 1 } as const
export class PairMatchRequest extends message(MESSAGETYPE.WAR_2v2_TEAM_MATCH, {
  /** One of `PairMatch`. */
  type: byte,
}) {}
export const PairMatchResult = { noBattlesLeft: 0, found: 1, stopped: 2 } as const
export class PairMatchAnswer extends message(MESSAGETYPE.WAR_2v2_TEAM_MATCH, {
  /** One of `PairMatchResult`. */
  success: byte,
}) {}
export class PairTimeAnswer extends message(MESSAGETYPE.WAR_2v2_TEAM_FOLLOW_INFO, {
  /** Seconds until the end. */
  left: int,
}) {}

class Holder extends record({ roleId: long, name: playerName, x: int, y: int }) {}
interface Holding {
  /** 0 = nobody. */
  side: number
  holder?: ValueOf<typeof Holder>
}
const holding = kind<Holding, Holding & { holder?: WrittenOf<typeof Holder> }>(
  byte.least,
  (from) => {
    const side = byte.read(from)
    return side ? { side, holder: Holder.read(from) } : { side }
  },
  (to, { side, holder }) => {
    byte.write(to, side)
    if (side && holder) Holder.write(to, holder)
  },
)
export class PairHoldingAnswer extends message(MESSAGETYPE.WAR_2v2_TEAM_OWEN, {
  /** The side and the role that hold the contested place. */
  holding,
  /** Scores by side, counted from 1. */
  scores: mapOf(ubyte, byte, int),
}) {}
export class PairAwardRequest extends message(MESSAGETYPE.WAR_2v2_REWARD, {
  /** The number of battles that the chest requires. */
  battles: byte,
}) {}
export class PairAwardsAnswer extends message(MESSAGETYPE.WAR_2v2_REWARD, {
  battles: byte,
  claimed: list(ubyte, byte),
}) {}
export class PairFightingMateAnswer extends message(MESSAGETYPE.WAR_2v2_IN_COPY_MATE_INFO, {
  roleId: long,
  name: playerName,
}) {}

// The guild league

export class LeagueRoundRequest extends message(MESSAGETYPE.COPY_WAR_LEAGUE_MATCHTIME, {}) {}
export class LeagueRoundAnswer extends message(MESSAGETYPE.COPY_WAR_LEAGUE_MATCHTIME, {
  totalScore: int,
  joinNum: short,
  /** Number of the round. Above 6 there are no more today. */
  index: byte,
  restTime: int,
}) {}
export class LeagueGainAnswer extends message(MESSAGETYPE.COPY_WAR_LEAGUE_INFO, { bangGong: int, score: int }) {}
export class LeagueRankingRequest extends message(MESSAGETYPE.COPY_WAR_LEAGUE_RANK, {
  /** One of `LeagueRanking`. */
  type: byte,
}) {}
export class LeagueRankingAnswer extends message(MESSAGETYPE.COPY_WAR_LEAGUE_RANK, {
  type: byte,
  clubs: list(short, record({ clubID: long, name: playerName, score: int })),
}) {}

const fighters = list(
  ubyte,
  record({ clubName: playerName, career: byte, careerLevel: byte, lv: int, name: playerName, id: long }),
)
export class LeagueMatchAnswer extends message(MESSAGETYPE.COPY_WAR_LEAGUE_MATCH, {
  round: byte,
  own: fighters,
  others: fighters,
}) {}
export class LeagueBattleAnswer extends message(MESSAGETYPE.COPY_WAR_LEAGUE_BATTLE_INFO, {
  ocuTime: int,
  ocuType: byte,
  ocuMyType: byte,
  ocuLeftNum: byte,
  ocuRightNum: byte,
  ocu0Score: int,
  ocu1Score: int,
}) {}
const results = list(
  ubyte,
  record({
    name: playerName,
    clubName: playerName,
    career: byte,
    careerLevel: byte,
    lv: int,
    killNum: short,
    killedNum: short,
  }),
)
export class LeagueResultAnswer extends message(MESSAGETYPE.COPY_WAR_LEAGUE_ONE_RESULT, {
  result: byte,
  own: results,
  others: results,
  bangGong: short,
  score: int,
  exp: long,
}) {}
export class LeagueFinalAnswer extends message(MESSAGETYPE.COPY_WAR_LEAGUE_FINAL, {
  clubs: list(ubyte, record({ clubName: playerName, score: int })),
  ownClub: record({ clubName: playerName, score: int, index: short }),
  wins: byte,
  winStreak: byte,
  kills: int,
  exp: long,
  bangGong: int,
}) {}
export class LeagueFighterRow extends record({
  rank: byte,
  name: playerName,
  touXian: byte,
  career: byte,
  careerLevel: byte,
  score: int,
}) {}
export class LeagueFightersRequest extends message(MESSAGETYPE.COPY_WAR_LEAGUE_PEPO_RANK, {}) {}
export class LeagueFightersAnswer extends message(MESSAGETYPE.COPY_WAR_LEAGUE_PEPO_RANK, {
  rows: list(ubyte, LeagueFighterRow),
  self: record({ rank: byte, score: int }),
}) {}
