import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { ButtonRest } from '../../ui/display/ButtonRest'
import { onPress } from '../../ui/display/onPress'
import { RowList } from '../../ui/lists/RowList'
import { BasePanel } from '../../ui/panels/BasePanel'
import { type Candidate, TeamInviteItem } from './TeamInviteItem'
import type { teamInvitePanel } from './TeamInvitePanel.layout'

/** Seconds. */
const REFRESH_PAUSE = 4

/** In the order of the tabs. */
const tabs = ['friendBtn', 'clubMemberBtn', 'nearbyPlayerBtn'] as const
type Tab = (typeof tabs)[number]

/** Players who can be invited to the team. The list fills when the server has sent the players nearby. */
export class TeamInvitePanel extends BasePanel<typeof teamInvitePanel> {
  private readonly list = new RowList(
    this.getChildByName('scrollView__1'),
    (candidate: Candidate, index) => new TeamInviteItem(candidate, index),
  ).withSign(this.getChildByName('empty'))
  /** Empty until the server has sent the nearby players. */
  private candidates: Partial<Record<Tab, readonly Candidate[]>> = {}
  private tab: Tab = 'friendBtn'
  private readonly refreshRest = this.keep(new ButtonRest(this.getChildByName('freshBtn')))

  constructor() {
    super('teamInvitePanel.ExportJson')
    const { teamInfo, eventTypes } = gameData
    for (const tab of tabs) onPress(this.getChildByName(tab), () => this.choose(tab))
    onPress(this.getChildByName('freshBtn'), () => this.refresh())
    this.listen(teamInfo, eventTypes.nearbyPlayerUpdate, this.updateData)
    this.listen(teamInfo, eventTypes.inviteEnterTeam, this.removeInvited)
    this.choose(this.tab)
    app.teamMessageSender.sendUpdateNearbyPlayer()
  }

  private updateData() {
    const { teamInfo, friendInfo, clubInfo, selfPlayerInfo } = gameData
    const isOther = ({ roleId }: { roleId: number }) =>
      roleId !== selfPlayerInfo.roleId && !teamInfo.isTeamMember(roleId)
    this.candidates = {
      friendBtn: friendInfo
        .getOnlineFriends()
        .filter(isOther)
        .map((friend) => ({ ...friend, nickName: friend.name })),
      clubMemberBtn: clubInfo.memberList
        .filter((member) => member.online && isOther(member))
        .map((member) => ({
          ...member,
          nickName: member.name,
          touxian: member.touXian,
          fightValue: member.fightPower,
        })),
      nearbyPlayerBtn: teamInfo.nearbyPlayerList.filter(isOther),
    }
    this.showCandidates()
  }
  private showCandidates(fromStart = true) {
    const candidates = this.candidates[this.tab]
    if (candidates) this.list.show(candidates, fromStart)
  }
  private choose(tab: Tab) {
    this.tab = tab
    for (const name of tabs) {
      this.getChildByName(name).showAsTab(name === tab, 'btnNew/ui_btn3_1.png', 'btnNew/ui_btn3_2.png')
    }
    this.showCandidates()
  }
  /** The other tabs keep the player until the next list arrives. */
  private removeInvited({ data: roleId }: EventOf<'inviteEnterTeam'>) {
    this.candidates[this.tab] = this.candidates[this.tab]?.filter((candidate) => candidate.roleId !== roleId)
    this.showCandidates(false)
  }

  private refresh() {
    app.teamMessageSender.sendUpdateNearbyPlayer()
    this.refreshRest.start(REFRESH_PAUSE)
  }
}
