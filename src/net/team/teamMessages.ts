import { bool, byte, int, kind, list, long, short, text, ubyte, ushort } from '../../core/kinds'
import { message } from '../../core/message'
import { record } from '../../core/record'
import { playerName } from '../../data/player/playerName'
import { NearbyPlayerInfo } from '../../data/team/NearbyPlayerInfo'
import { TeamApplyItemInfo } from '../../data/team/TeamApplyItemInfo'
import { TeamInviteInfo } from '../../data/team/TeamInviteInfo'
import { TeamItemInfo } from '../../data/team/TeamItemInfo'
import { TeamMemberInfo } from '../../data/team/TeamMemberInfo'
import { MESSAGETYPE } from '../../data/types/MessageType'

/** Dungeon 0 = the current map. */
const target = { aimCopyId: int, missionId: int }

// The own team

export class TeamAnswer extends message(MESSAGETYPE.TEAM_INFO, {
  /** 0 or less = no team. */
  teamId: long,
  leaderId: long,
  ...target,
  isAutoAgree: bool,
  lowLevel: short,
  highLevel: short,
  isMating: bool,
  members: list(ubyte, TeamMemberInfo),
  unusedIds: list(ubyte, long),
}) {}
export class TeamCreateRequest extends message(MESSAGETYPE.TEAM_CREATE, target) {}
export class TeamExitRequest extends message(MESSAGETYPE.TEAM_EXIT, {}) {}

export class TeamKickOutRequest extends message(MESSAGETYPE.TEAM_TICKOUT, { roleId: long }) {}
export class TeamLeaderRequest extends message(MESSAGETYPE.TEAM_CHANGE_LEADER, { roleId: long }) {}
export class TeamTargetRequest extends message(MESSAGETYPE.TEAM_MODIFY_AIM, target) {}
export class TeamLevelsRequest extends message(MESSAGETYPE.TEAM_LIMIT_LEVEL, { lowLevel: short, highLevel: short }) {}
export class TeamAutoAgreeRequest extends message(MESSAGETYPE.TEAM_AUTO_AGREE, { isAutoAgree: bool }) {}
export class TeamAutoAgreeAnswer extends message(MESSAGETYPE.TEAM_AUTO_AGREE, { isAutoAgree: bool }) {}
export class TeamStatusRequest extends message(MESSAGETYPE.TEAM_UPDATE_STATUS, { isMating: bool, ...target }) {}
export class TeamStatusAnswer extends message(MESSAGETYPE.TEAM_UPDATE_STATUS, { isMating: bool, ...target }) {}
/** Announces to everybody that the team is looking for members. */
export class TeamCallRequest extends message(MESSAGETYPE.TEAM_CALL_FOR_PALYER, {}) {}

export class MemberPosition extends record({ roleId: long, mapId: int, x: short, y: short }) {}
export class TeamPositionsAnswer extends message(MESSAGETYPE.TEAM_PLAYERS_POS_UPDATE, {
  positions: list(ubyte, MemberPosition),
}) {}

/** `timeOut` counts as agreement. */
export const TeamCopyReply = { refuse: 0, timeOut: 1, agree: 2 } as const
export class TeamCopyRequest extends message(MESSAGETYPE.TEAM_COPY_APPLY, {
  /** One of `TeamCopyReply`. */
  reply: byte,
}) {}
export class TeamCopyAnswer extends message(MESSAGETYPE.TEAM_COPY_APPLY, {
  /** False if a member has refused. */
  success: bool,
  roleId: long,
}) {}

// Joining

export class TeamListRequest extends message(MESSAGETYPE.ALL_TEAM_INFO, {}) {}
export class TeamListAnswer extends message(MESSAGETYPE.ALL_TEAM_INFO, { teams: list(int, TeamItemInfo) }) {}
export class TeamApplyRequest extends message(MESSAGETYPE.TEAM_APPLY, { teamId: long }) {}
export class TeamApplicationsAnswer extends message(MESSAGETYPE.TEAM_APPlYLIST, {
  applications: list(ubyte, TeamApplyItemInfo),
}) {}
export class TeamApplyReplyRequest extends message(MESSAGETYPE.TEAM_APPLYLIST_DEAL, {
  isAccepted: bool,
  roleId: long,
}) {}

export class NearbyPlayersRequest extends message(MESSAGETYPE.NEARBY_PLAYER, {}) {}
export class NearbyPlayersAnswer extends message(MESSAGETYPE.NEARBY_PLAYER, {
  players: list(ushort, NearbyPlayerInfo),
}) {}
export class TeamInviteRequest extends message(MESSAGETYPE.TEAM_INVITE, { serverId: short, nickName: text }) {}
export class TeamInvitationAnswer extends message(MESSAGETYPE.TEAM_INVITE_LIST, { invitation: TeamInviteInfo }) {}
export class TeamInviteReplyRequest extends message(MESSAGETYPE.TEAM_INVITE_LIST, {
  isAccepted: bool,
  leaderId: long,
}) {}

/** Why a request about a team failed. */
export const TeamTip = { noTeam: 0, full: 1, refused: 2, offline: 3, unfit: 4 } as const
export class TeamTipAnswer extends message(MESSAGETYPE.TEAM_TIP, {
  tip: kind(
    byte.least,
    (from) => {
      const type = byte.read(from)
      return { type, nickName: type === TeamTip.refused ? playerName.read(from) : '' }
    },
    (to, { type, nickName = '' }: { type: number; nickName?: string }) => {
      byte.write(to, type)
      if (type === TeamTip.refused) playerName.write(to, nickName)
    },
  ),
}) {}
