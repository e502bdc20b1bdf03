import { bool, byte, int, list, long, short, text, ubyte, ushort } from '../../core/kinds'
import { message } from '../../core/message'
import { ClubApplyInfo } from '../../data/club/ClubApplyInfo'
import { ClubInviteInfo } from '../../data/club/ClubInviteInfo'
import { ClubListItemInfo } from '../../data/club/ClubListItemInfo'
import { ClubMemberInfo } from '../../data/club/ClubMemberInfo'
import { playerName } from '../../data/player/playerName'
import { MESSAGETYPE } from '../../data/types/MessageType'
import { optional } from '../wire/optional'
import { type Change, removedOr } from './removedOr'

// The guild and the own role in it

export class ClubInfoRequest extends message(MESSAGETYPE.CLUB_INFO, {}) {}
export class ClubInfoAnswer extends message(MESSAGETYPE.CLUB_INFO, {
  serverId: short,
  id: long,
  level: short,
  name: playerName,
  wealth: int,
  notice: text,
  rank: int,
  fightPower: int,
  memberNum: ubyte,
  leaderName: playerName,
  autoInCondition: byte,
  infoValue1: int,
  infoValue2: int,
  modifyNoticeNum: short,
  matchLevel: short,
  applyMinLevel: short,
  minFight: int,
}) {}
export class ClubOwnDataAnswer extends message(MESSAGETYPE.CLUB_SELF_DATA, {
  selfJob: byte,
  contribution: int,
  selfValue1: int,
  selfByte1: byte,
  selfByte2: byte,
  welfareGot: byte,
  selfTypeSet: list(ubyte, byte),
  selfValue2: int,
  wareHouseScore: int,
  weekBanggong: int,
}) {}
/** A role has joined or left a guild, or has a new post. */
export class RoleClubAnswer extends message(MESSAGETYPE.ROLE_CLUB_UPDATE, {
  roleId: long,
  clubId: long,
  clubName: playerName,
  clubJob: ubyte,
  clubLevel: ubyte,
}) {}
export class ClubStatusAnswer extends message(MESSAGETYPE.CLUB_STATUS, { type: byte, value: int }) {}

export class ClubNoticeRequest extends message(MESSAGETYPE.CLUB_NOTICE_MODIFY, { notice: text }) {}
export class ClubNameRequest extends message(MESSAGETYPE.CLUB_NAME_MODIFY, {
  /** The card that pays for the new name. To pay with ingots, send 0 here and as `count`. */
  templateId: long,
  count: int,
  name: text,
}) {}
export class ClubLevelUpRequest extends message(MESSAGETYPE.CLUB_LEVELUP, {}) {}
export class ClubLevelUpAnswer extends message(MESSAGETYPE.CLUB_LEVELUP, { level: short, wealth: int }) {}
export class ClubWelfareRequest extends message(MESSAGETYPE.CLUB_WELFARE_GET, {}) {}
export class ClubWelfareAnswer extends message(MESSAGETYPE.CLUB_WELFARE_GET, { unused: byte }) {}

/** The result of most requests. `type` is a `ClubResult`. */
export class ClubResultAnswer extends message(MESSAGETYPE.CLUB_OPERATE_RESULT, { type: byte, clubName: playerName }) {}

// All guilds, and founding one

export class ClubListRequest extends message(MESSAGETYPE.CLUB_LIST, {}) {}
export class ClubListAnswer extends message(MESSAGETYPE.CLUB_LIST, { clubs: list(ushort, ClubListItemInfo) }) {}
export const ClubPayment = { ingots: 1, copper: 2 } as const
export class ClubCreateRequest extends message(MESSAGETYPE.CLUB_CREATE, {
  /** One of `ClubPayment`. */
  payment: byte,
  name: text,
  notice: text,
}) {}
export class ClubCreateAnswer extends message(MESSAGETYPE.CLUB_CREATE, {
  /** `undefined` if it failed. */
  club: optional(ClubListItemInfo),
}) {}

// Joining

export class ClubApplyRequest extends message(MESSAGETYPE.CLUB_APPLY, { clubId: long }) {}
export class ClubApplyAllRequest extends message(MESSAGETYPE.CLUB_APPLY_ALL, {}) {}
export class ClubMyAppliesRequest extends message(MESSAGETYPE.CLUB_MY_APPLIES, {}) {}
export class ClubMyAppliesAnswer extends message(MESSAGETYPE.CLUB_MY_APPLIES, {
  appliedClubIds: list(ubyte, long),
  applyCount: ubyte,
}) {}

export class ClubApplyListRequest extends message(MESSAGETYPE.CLUB_APPLY_LIST, {}) {}
export class ClubApplyListAnswer extends message(MESSAGETYPE.CLUB_APPLY_LIST, {
  applications: list(ushort, ClubApplyInfo),
}) {}
export class ClubApplyReplyRequest extends message(MESSAGETYPE.CLUB_APPLY_REPLY, {
  isAccepted: bool,
  /** 0 = all applicants. */
  roleId: long,
}) {}
export class ClubApplyReplyAnswer extends message(MESSAGETYPE.CLUB_APPLY_REPLY, { roleId: long }) {}
export class ClubAutoAcceptRequest extends message(MESSAGETYPE.CLUB_AUTO_ACCEPT, { autoInCondition: short }) {}
export class ClubAutoAcceptAnswer extends message(MESSAGETYPE.CLUB_AUTO_ACCEPT, { autoInCondition: short }) {}
const limits = { applyMinLevel: short, minFight: int }
export class ClubApplyLimitRequest extends message(MESSAGETYPE.CLUB_APPLY_LEVEL_LIMIT, limits) {}
export class ClubApplyLimitAnswer extends message(MESSAGETYPE.CLUB_APPLY_LEVEL_LIMIT, limits) {}

export class ClubInviteRequest extends message(MESSAGETYPE.CLUB_INVITE_OTHER_ENTER, { roleId: long }) {}
export class ClubInvitationsAnswer extends message(MESSAGETYPE.CLUB_INVITE_INFO, {
  invitations: list(ubyte, ClubInviteInfo),
}) {}
export class ClubInviteReplyRequest extends message(MESSAGETYPE.CLUB_INVITE_DEAL, {
  isAccepted: bool,
  roleId: long,
  clubId: long,
}) {}

// Members

export class ClubMembersRequest extends message(MESSAGETYPE.CLUB_MEMBERS, {}) {}
export class ClubMembersAnswer extends message(MESSAGETYPE.CLUB_MEMBERS, { members: list(ushort, ClubMemberInfo) }) {}
export type ClubMemberChange = Change<number, ClubMemberInfo>
export class ClubMemberAnswer extends message(MESSAGETYPE.CLUB_MEMBERS_UPDATE, {
  change: removedOr(long, ClubMemberInfo),
}) {}
const post = { roleId: long, job: byte }
export class ClubPostRequest extends message(MESSAGETYPE.CLUB_CHANGE_POSITION, post) {}
export class ClubPostAnswer extends message(MESSAGETYPE.CLUB_CHANGE_POSITION, post) {}
export class ClubKickOutRequest extends message(MESSAGETYPE.CLUB_KICK_OUT, { roleId: long }) {}
export class ClubKickOutAnswer extends message(MESSAGETYPE.CLUB_KICK_OUT, { roleId: long }) {}
export class ClubExitRequest extends message(MESSAGETYPE.CLUB_EXIT, {}) {}

// Activities that have no window in the client

export class ClubFumoRequest extends message(MESSAGETYPE.CLUB_FUMO_OPEN, {}) {}
export class ClubFumoAnswer extends message(MESSAGETYPE.CLUB_FUMO_OPEN, {
  /** 0 = started, 1 = the guild is too young. */
  result: byte,
}) {}
export class ClubNumRequest extends message(MESSAGETYPE.CLUB_11073, { count: int }) {}
export class ClubEventRequest extends message(MESSAGETYPE.CLUB_13301, {}) {}
export class ClubEventValueRequest extends message(MESSAGETYPE.CLUB_13303, { copyId: int }) {}
