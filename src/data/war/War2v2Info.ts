import { app, gameData } from '../../core/app'
import type { PairHoldingAnswer, PairMate } from '../../net/war/warMessages'
import { COPYTYPE } from '../types/CopyType'
import type { War2v2InviteInfo } from './War2v2InviteInfo'
import { WarBaseInfo } from './WarBaseInfo'

/** The battle of two against two for an altar that one side can hold. */
export class War2v2Info extends WarBaseInfo {
  // The partner, before the battle

  mateIsLeader = false
  /** 0 = no partner. */
  mateID = 0
  mateServerId = 0
  mateName = ''
  mateCareer = -1
  /** Sorted by battle power, highest first. */
  agreeInfoLst: readonly War2v2InviteInfo[] = []
  /** Number of battles that the player has fought today. */
  todayJoinNum = 0
  /** Chests that were opened today, identified by the number of battles that they require. */
  hasGetRewardLst: readonly number[] = []

  // During the battle

  mateInCopyId = 0
  mateInCopyName = ''
  /** The side that holds the altar, starting at 1. 0 = nobody. */
  curOccupyID = 0
  owerID = 0
  owerName = ''
  // Position on the map
  owerPosX = 0
  owerPosY = 0
  /** Scores by side. The first entry is side 1. `undefined` for sides without a score. */
  scoreLst: readonly (number | undefined)[] = []

  override getCopyId() {
    return COPYTYPE.WAR2v2_ID
  }

  addListeners() {
    this.addEventListener(gameData.eventTypes.war_2v2_invite_info, this.showInvitations, this)
  }
  /** Whether the player should see the invitations. Not with a partner, and not during a dungeon or battle. */
  get isAsked() {
    return this.agreeInfoLst.length > 0 && !this.mateID && !gameData.copyInfo.copyId
  }
  private showInvitations() {
    if (this.isAsked) app.eventBus.announce(gameData.eventTypes.common_2v2_agree_panel)
  }

  war2v2TeamInfoUpdate(mate: PairMate | undefined) {
    this.mateIsLeader = mate?.isLeader ?? false
    this.mateID = mate?.roleId ?? 0
    this.mateServerId = mate?.serverId ?? 0
    this.mateName = mate?.name ?? ''
    this.mateCareer = mate?.career ?? -1
    this.announce(gameData.eventTypes.war_2v2_team_info)
  }
  /** Replaces an older invitation from the same player. */
  war2v2InviteUpdate(invitation: War2v2InviteInfo) {
    const others = this.agreeInfoLst.filter(({ userID }) => userID !== invitation.userID)
    this.agreeInfoLst = [...others, invitation].sort((a, b) => b.fightValue - a.fightValue)
    this.announce(gameData.eventTypes.war_2v2_invite_info)
  }
  war2v2matchReturnUpdate(success: number) {
    this.announce(gameData.eventTypes.common_2v2_match_return, success)
  }
  war2v2RewardUpdate(battles: number, claimed: readonly number[]) {
    this.todayJoinNum = battles
    this.hasGetRewardLst = claimed
    this.announce(gameData.eventTypes.common_2v2_reward)
  }

  war2v2InCopyMateInfo(roleId: number, name: string) {
    this.mateInCopyId = roleId
    this.mateInCopyName = name
    this.announce(gameData.eventTypes.common_2v2_in_copy_mate_info)
  }
  war2v2TeamFollowUpdate(seconds: number) {
    this.restTime = seconds
    this.announce(gameData.eventTypes.war_2v2_follow_info)
  }
  war2v2TeamOwerUpdate({ holding: { side, holder }, scores }: PairHoldingAnswer) {
    this.setHolder(side, holder)
    const scoreLst: number[] = []
    for (const [number, score] of scores) if (number > 0) scoreLst[number - 1] = score
    this.scoreLst = scoreLst
    this.announce(gameData.eventTypes.war_2v2_ower)
  }
  private setHolder(side: number, holder?: PairHoldingAnswer['holding']['holder']) {
    this.curOccupyID = side
    this.owerID = holder?.roleId ?? 0
    this.owerName = holder?.name ?? ''
    this.owerPosX = holder?.x ?? 0
    this.owerPosY = holder?.y ?? 0
  }

  override clear() {
    this.setHolder(0)
    this.scoreLst = []
    this.agreeInfoLst = []
    this.mateInCopyId = 0
    this.mateInCopyName = ''
    super.clear()
  }
  resetData() {
    this.resetTo(new War2v2Info())
  }
  clearDataWhenCrossDays() {
    this.hasGetRewardLst = []
    this.todayJoinNum = 0
  }
}
