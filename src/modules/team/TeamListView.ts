import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import type { TeamTarget } from '../../data/team/TeamInfo'
import type { TeamItemInfo } from '../../data/team/TeamItemInfo'
import { NxNode } from '../../ui/display/NxNode'
import { RowList } from '../../ui/lists/RowList'
import { TeamListItem } from './TeamListItem'
import type { teamListView } from './TeamListView.layout'

/** The teams with a certain target, or a note that there are none. */
export class TeamListView extends NxNode<typeof teamListView> {
  private readonly list = new RowList(
    this.getChildByName('scrollView__1'),
    (team: TeamItemInfo, index) => new TeamListItem(team, index),
  ).withSign(this.getChildByName('empty'))
  private target: TeamTarget | undefined
  private teams: readonly TeamItemInfo[] = []
  private isAnswered = false

  constructor() {
    super('teamListView.ExportJson')
    const { teamInfo, eventTypes } = gameData
    this.listen(teamInfo, eventTypes.team_all_update, () => {
      this.isAnswered = true
      this.updateData()
    })
    this.listen(teamInfo, eventTypes.applyEnterTeam, this.removeTeam)
    app.teamMessageSender.sendAllTeamInfo()
  }

  setTarget(target: TeamTarget) {
    this.target = target
    this.updateData()
  }
  private updateData() {
    if (!this.target || !this.isAnswered) return
    const { aimCopyId, missionId } = this.target
    this.show(gameData.teamInfo.getTeamItemListII(aimCopyId, missionId), '暂无队伍，不如自己创建一支')
  }
  /** Hides the team after an application. It may return with the next list. */
  private removeTeam({ data: teamId }: EventOf<'applyEnterTeam'>) {
    const others = this.teams.filter((team) => team.teamId !== teamId)
    this.show(others, '没有别的队伍了', false)
  }
  private show(teams: readonly TeamItemInfo[], emptyText: string, fromStart = true) {
    this.teams = teams
    this.list.show(teams, fromStart)
    this.getChildByName('table').setVisible(teams.length > 0)
    this.getChildByName('emptyLabel').setString(emptyText)
  }
}
