import { app, gameData } from '../../core/app'
import type { NearbyPlayerInfo } from '../../data/team/NearbyPlayerInfo'
import { CAREERSEXTYPE } from '../../data/types/CareerSexType'
import { ICONPATHTYPE } from '../../data/types/IconPathType'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import type { teamInviteItem } from './TeamInvitePanel.layout'

export type Candidate = Omit<NearbyPlayerInfo, 'clubName'>

/** A player who can be invited to the own team. */
export class TeamInviteItem extends NxNode<typeof teamInviteItem> {
  constructor({ roleId, nickName, touxian, career, careerLv, level, fightValue }: Candidate, index: number) {
    super('teamInviteItem.ExportJson')
    this.getChildByName('bgImg').setVisible(index % 2 === 0)
    if (touxian) this.getChildByName('touxianImg').setFrame(ICONPATHTYPE.getTouxian(touxian))
    this.getChildByName('nameLabel').setString(nickName)
    this.getChildByName('jobLabel').setString(CAREERSEXTYPE.getCareerName(career, careerLv))
    this.getChildByName('levelLabel').setString(level)
    this.getChildByName('battlePower').setString(fightValue)
    const invite = () => {
      const { teamInfo, eventTypes, selfPlayerInfo } = gameData
      app.teamMessageSender.sendTeamInvite(selfPlayerInfo.serverId, nickName)
      teamInfo.announce(eventTypes.inviteEnterTeam, roleId)
    }
    onPress(this.getChildByName('optionBtn'), invite, { ignoresSecondTap: true })
  }
}
