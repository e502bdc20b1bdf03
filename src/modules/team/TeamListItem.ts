import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import type { TeamItemInfo } from '../../data/team/TeamItemInfo'
import { ICONPATHTYPE } from '../../data/types/IconPathType'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import type { teamListItem } from './TeamListView.layout'

/** A team that can be joined. */
export class TeamListItem extends NxNode<typeof teamListItem> {
  constructor(
    private readonly team: TeamItemInfo,
    index: number,
  ) {
    super('teamListItem.ExportJson')
    const { touxian, leaderName, targetDesc, count } = team
    this.getChildByName('bg').setVisible(index % 2 === 1)
    if (touxian) this.getChildByName('touxianImg').setFrame(ICONPATHTYPE.getTouxian(touxian))
    this.getChildByName('nameLabel').setString(leaderName)
    this.getChildByName('aimLabel').setString(targetDesc)
    this.getChildByName('numLabel').setString(`${count}/${gameData.teamInfo.maxMemberCount}`)
    onPress(this.getChildByName('optionBtn'), () => this.apply(), { ignoresSecondTap: true })
  }

  /** Removes the team from the list, even if it is full. */
  private apply() {
    const { teamInfo, eventTypes } = gameData
    const { teamId, count } = this.team
    if (count < teamInfo.maxMemberCount) app.teamMessageSender.sendApplyEnterTeam(teamId)
    else say('该队伍人数已满')
    teamInfo.announce(eventTypes.applyEnterTeam, teamId)
  }
}
