import { app, gameData } from '../../core/app'
import type { PairHoldingAnswer, PairMate } from '../../net/war/warMessages'
import { COPYTYPE } from '../types/CopyType'
import type { War2v2InviteInfo } from './War2v2InviteInfo'
import { WarBaseInfo } from './WarBaseInfo'

/** The battle of two against two, over a place that one side holds. */
export class War2v2Info extends WarBaseInfo {
  // The mate, before the battle

  mateIsLeader = false
  /** 0 without one. */
  mateID = 0
  mateServerId = 0
  mateName = ''
  mateCareer = -1
  /** The strongest first. */
  agreeInfoLst: readonly War2v2InviteInfo[] = []
  /** Battles that the player has fought today. */
  todayJoinNum = 0
  /** The chests that were opened today, each named by the battles that it takes. */
  hasGetRewardLst: readonly number[] = []

  // In the battle

  mateInCopyId = 0
  mateInCopyName = ''
  /** The side that holds the place, from 1 on; 0 for nobody. */
  curOccupyID = 0
  owerID = 0
  owerName = ''
  // On the map
  owerPosX = 0
  owerPosY = 0
  /** The first is that of side 1; sides without a score have none. */
  scoreLst: readonly (number | undefined)[] = []

  override getCopyId() {
    return COPYTYPE.WAR2v2_ID
  }

  addListeners() {
    this.addEventListener(gameData.eventTypes.war_2v2_invite_info, this.showInvitations, this)
  }
  /** Those who have a mate, or are away fighting, are not. */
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
  /** A new invitation replaces an older one from the same player. */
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
    this.startAnew(new War2v2Info())
  }
  clearDataWhenCrossDays() {
    this.hasGetRewardLst = []
    this.todayJoinNum = 0
  }
}
