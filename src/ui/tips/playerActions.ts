import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { ClubJob } from '../../data/club/ClubJob'
import { Relation } from '../../data/friend/Relation'
import { FUNCTIONLABELTYPE } from '../../data/types/FunctionLabelType'
import { FUNCTIONTIPTYPE } from '../../data/types/FunctionTipType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import type { Point } from '../../platform/engine/EngineNode'

/** A player and the point that was tapped. */
export interface FunctionInfo {
  id: number
  serverId: number
  /** In window points. */
  pos: Point
  name?: string
  level?: number
  teamId?: number
  /** If true, shows name and level above the actions. */
  isShowHead?: boolean
}

const {
  CHA_KAN,
  TICK_TEAM_2V2,
  QUIT_2v2,
  PRIVATE_CHAT,
  ADD_FRIEND,
  REMOVE_FRIEND,
  ADD_BLACKLIST,
  REMOVE_BLACKLIST,
  LEADER_CHANGE,
  APPLY_QUEUE,
  INVITE_QUEUE,
  TICKOUT_TEAM,
  MODIFY_POWER,
  INVITE_CLUB,
  KICKOUT_CLUB,
} = FUNCTIONLABELTYPE
const kinds = FUNCTIONTIPTYPE

/** The actions of each menu, from top to bottom. */
const menus: Record<number, readonly number[]> = {
  [kinds.leader_2v2]: [CHA_KAN, TICK_TEAM_2V2],
  [kinds.mate_2v2]: [CHA_KAN, QUIT_2v2],
  [kinds.self_2v2]: [QUIT_2v2],
  [kinds.clubMember_1]: [CHA_KAN, PRIVATE_CHAT, ADD_FRIEND, ADD_BLACKLIST, APPLY_QUEUE, INVITE_QUEUE],
  [kinds.clubMember_2]: [
    ...[CHA_KAN, PRIVATE_CHAT, ADD_FRIEND, ADD_BLACKLIST, APPLY_QUEUE, INVITE_QUEUE],
    ...[MODIFY_POWER, KICKOUT_CLUB],
  ],
  [kinds.teamMember_1]: [CHA_KAN, ADD_FRIEND],
  [kinds.teamMember_2]: [CHA_KAN, ADD_FRIEND, LEADER_CHANGE, TICKOUT_TEAM],
  [kinds.friend_1]: [CHA_KAN, ADD_FRIEND, REMOVE_BLACKLIST],
  [kinds.friend_2]: [CHA_KAN, ADD_FRIEND, ADD_BLACKLIST, INVITE_QUEUE, INVITE_CLUB],
  [kinds.friend_3]: [CHA_KAN, REMOVE_FRIEND, ADD_BLACKLIST, INVITE_QUEUE, INVITE_CLUB],
  [kinds.chatView_1]: [CHA_KAN, ADD_FRIEND, REMOVE_BLACKLIST],
  [kinds.chatView_2]: [CHA_KAN, ADD_FRIEND, ADD_BLACKLIST, INVITE_QUEUE],
  [kinds.chatView_3]: [CHA_KAN, PRIVATE_CHAT, ADD_BLACKLIST, INVITE_QUEUE, REMOVE_FRIEND],
  [kinds.playerHead]: [...[CHA_KAN, PRIVATE_CHAT, ADD_FRIEND, ADD_BLACKLIST, APPLY_QUEUE, INVITE_QUEUE], INVITE_CLUB],
  [kinds.rankPlayer]: [
    ...[CHA_KAN, ADD_FRIEND, REMOVE_FRIEND, ADD_BLACKLIST, REMOVE_BLACKLIST],
    ...[APPLY_QUEUE, INVITE_QUEUE],
  ],
}

const isFriend = ({ id }: FunctionInfo) => gameData.friendInfo.isMyFriend(id)
const isBlocked = ({ id }: FunctionInfo) => gameData.friendInfo.isInBlackList(id)
const isInOwnClub = ({ id }: FunctionInfo) => gameData.clubInfo.memberList.some(({ roleId }) => roleId === id)
const hasTeam = () => gameData.teamInfo.teamId > 0
const leadsTeam = () => gameData.teamInfo.selfIsLeader()

/** Conditions for offering an action. Actions without one are always offered. */
const conditions: Record<number, (target: FunctionInfo) => boolean> = {
  [ADD_FRIEND]: (target) => !isFriend(target),
  [REMOVE_FRIEND]: isFriend,
  [ADD_BLACKLIST]: (target) => !isBlocked(target),
  [REMOVE_BLACKLIST]: isBlocked,
  [LEADER_CHANGE]: leadsTeam,
  [APPLY_QUEUE]: ({ teamId = 0 }) => !hasTeam() && teamId > 0,
  [INVITE_QUEUE]: ({ id }) => hasTeam() && !gameData.teamInfo.isTeamMember(id),
  [TICKOUT_TEAM]: leadsTeam,
  [INVITE_CLUB]: (target) => gameData.selfPlayerInfo.clubJob >= ClubJob.deputy && !isInOwnClub(target),
}

export const getLabelsByType = (kind: number, target: FunctionInfo) =>
  (menus[kind] ?? []).filter((action) => conditions[action]?.(target) ?? true)

// Actions

const quit2v2 = () => app.warMessageSender.send2v2Quit()

const actions: Record<number, (target: FunctionInfo) => void> = {
  [CHA_KAN]: ({ id, serverId }) => app.commonMessageSender.sendLookPlayer(id, serverId),
  [TICK_TEAM_2V2]: quit2v2,
  [QUIT_2v2]: quit2v2,
  [PRIVATE_CHAT]: chat,
  [ADD_FRIEND]: ({ serverId, name = '' }) => app.selfDataMessageSender.sendAddFriend(serverId, name),
  [REMOVE_FRIEND]: ({ id }) => app.selfDataMessageSender.sendRemoveRelation(id, Relation.friend),
  [ADD_BLACKLIST]: ({ id }) => app.selfDataMessageSender.sendAddBlackList(id),
  [REMOVE_BLACKLIST]: ({ id }) => app.selfDataMessageSender.sendRemoveRelation(id, Relation.blocked),
  [LEADER_CHANGE]: ({ id }) => app.teamMessageSender.sendChangeLeader(id),
  [APPLY_QUEUE]: ({ teamId = 0 }) => app.teamMessageSender.sendApplyEnterTeam(teamId),
  [INVITE_QUEUE]: ({ serverId, name = '' }) => app.teamMessageSender.sendTeamInvite(serverId, name),
  [TICKOUT_TEAM]: ({ id }) => app.teamMessageSender.sendTickOutTeam(id),
  [MODIFY_POWER]: (target) => void app.panelManager.showPanel('ClubModifyPowerPanel', target),
  [INVITE_CLUB]: ({ id }) => app.clubMessageSender.sendInviteOtherEnterClub(id),
  [KICKOUT_CLUB]: ({ id }) => app.clubMessageSender.sendClubKickOut(id),
}

/** Questions before actions that a wrong tap must not cause. */
const questions: Record<number, (target: FunctionInfo) => string | undefined> = {
  [REMOVE_FRIEND]: ({ name = '' }) => `确定要删除好友${name}吗？`,
  [ADD_BLACKLIST]: (target) =>
    isFriend(target)
      ? `是否将${target.name ?? ''}加入名单？\n加入黑名单的玩家将解除好友关系，\n并且双方亲密度将清零。`
      : undefined,
  [KICKOUT_CLUB]: ({ name = '' }) => `确定要将${name}踢出帮派吗？`,
}

/** Runs an action and closes the menu. If it needs a question, the menu stays open until the answer. */
export function runAction(action: number, target: FunctionInfo) {
  const run = () => {
    actions[action]?.(target)
    app.tipManager.hide()
  }
  const question = questions[action]?.(target)
  if (question) gameData.ask(question, run, { title: '提示', changeSceneClose: false, parseMarkup: false })
  else run()
}

function chat(target: FunctionInfo) {
  const { eventTypes, friendInfo } = gameData
  if (!isFriend(target)) say('对方不是你的好友！')
  // The window may show the mails, so select the tab with the friends.
  app.moduleManager.openModule(MODULETYPE.shejiao, [PANELTABTYPE.friend])
  app.eventBus.announce(eventTypes.common_hideChatPanel)
  friendInfo.announce(eventTypes.common_friendSelect, target.id)
}
