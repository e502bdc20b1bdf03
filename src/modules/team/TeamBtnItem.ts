import { gameData } from '../../core/app'
import type { TeamTarget } from '../../data/team/TeamInfo'
import { NxNode } from '../../ui/display/NxNode'
import type { teamBtnItem } from './TeamManagerPanel.layout'

/** A target that a team can have. */
export class TeamBtnItem extends NxNode<typeof teamBtnItem> {
  constructor(readonly target: TeamTarget) {
    super('teamBtnItem.ExportJson')
    this.getChildByName('titleLabel').setString(gameData.teamInfo.getTeamAimDesc(target.aimCopyId, target.missionId))
  }

  setSelect(selected: boolean) {
    this.getChildByName('selectIcon').setVisible(selected)
  }
}
