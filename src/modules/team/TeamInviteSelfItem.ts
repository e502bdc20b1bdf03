import { gameData } from '../../core/app'
import type { TeamInviteInfo } from '../../data/team/TeamInviteInfo'
import { CAREERSEXTYPE } from '../../data/types/CareerSexType'
import { ICONPATHTYPE } from '../../data/types/IconPathType'
import { NxNode } from '../../ui/display/NxNode'
import type { teamInviteSelfItem } from './TeamInviteSelfPanel.layout'

/** An invitation, with the team's leader and target. */
export class TeamInviteSelfItem extends NxNode<typeof teamInviteSelfItem> {
  constructor(invitation: TeamInviteInfo, index: number) {
    super('teamInviteSelfItem.ExportJson')
    const { touxian, nickName, career, careerLv, level, fightValue, aimCopyId, missionId } = invitation
    this.getChildByName('bgImg').setVisible(index % 2 === 0)
    if (touxian) this.getChildByName('touxianImg').setFrame(ICONPATHTYPE.getTouxian(touxian))
    this.getChildByName('nickName').setString(nickName)
    this.getChildByName('playerJob').setString(CAREERSEXTYPE.getCareerName(career, careerLv))
    this.getChildByName('levelLevel').setString(level)
    this.getChildByName('fightLabel').setString(fightValue)
    this.getChildByName('aimLabel').setString(gameData.teamInfo.getTeamAimDesc(aimCopyId, missionId))
  }

  setSelect(selected: boolean) {
    this.getChildByName('selectIcon').setVisible(selected)
  }
}
