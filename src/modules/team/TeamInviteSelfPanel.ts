import { app, gameData } from '../../core/app'
import type { TeamInviteInfo } from '../../data/team/TeamInviteInfo'
import { onPress } from '../../ui/display/onPress'
import { RowList } from '../../ui/lists/RowList'
import { BasePanel } from '../../ui/panels/BasePanel'
import { TeamInviteSelfItem } from './TeamInviteSelfItem'
import type { teamInviteSelfPanel } from './TeamInviteSelfPanel.layout'

/** The invitations to other teams. The player can accept one. Closing the window refuses all. */
export class TeamInviteSelfPanel extends BasePanel<typeof teamInviteSelfPanel> {
  private readonly list = new RowList(
    this.getChildByName('scrollView__1'),
    (invitation: TeamInviteInfo, index) => new TeamInviteSelfItem(invitation, index),
    (invitation) => this.list.choose(invitation),
  ).withSign(this.getChildByName('empty'))

  constructor() {
    super('teamInviteSelfPanel.ExportJson')
    onPress(this.getChildByName('agreeBtn'), () => this.agree())
    onPress(this.getChildByName('closeBtn'), () => this.refuseAll())
    this.listen(gameData.teamInfo, gameData.eventTypes.mainmenu_addTeamBtn, this.updateView)
    this.updateView()
  }

  private updateView() {
    const invitations = gameData.teamInfo.inviteList
    const { chosen } = this.list
    this.list.show(invitations)
    // Keeps the selected leader when new invitations arrive, also from the same one.
    this.list.choose(invitations.find(({ leaderId }) => leaderId === chosen?.leaderId) ?? invitations[0])
  }

  /** Accepts the selected invitation. The others stay. */
  private agree() {
    const invitation = this.list.chosen
    if (!invitation) return
    app.teamMessageSender.sendAgreeInvite(true, invitation.leaderId)
    this.dispose()
    gameData.teamInfo.removeInviteInfo(invitation)
  }
  private refuseAll() {
    const { teamInfo } = gameData
    for (const { leaderId } of teamInfo.inviteList) app.teamMessageSender.sendAgreeInvite(false, leaderId)
    this.dispose()
    teamInfo.clearInviteList()
  }
}
