import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import type { TeamTarget } from '../../data/team/TeamInfo'
import { LEVELTYPE } from '../../data/types/LevelType'
import { showTeamGain, showTeamPlace } from '../../hud/tasks/teamMarks'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { LevelModifyPanel } from './LevelModifyPanel'
import { TeamApplyListPanel } from './TeamApplyListPanel'
import { type ShownMember, TeamSelfItem } from './TeamSelfItem'
import type { teamSelfView } from './TeamSelfView.layout'

const places = [0, 1, 2] as const

/** The own team, or the player who searches for one. */
export class TeamSelfView extends NxNode<typeof teamSelfView> {
  private readonly items = places.map((place) => this.getChildByName(`slot${place}`).addChild(new TeamSelfItem()))

  constructor() {
    super('teamSelfView.ExportJson')
    onPress(this.getChildByName('applyListBtn'), () => this.asLeader(() => new TeamApplyListPanel().show()))
    onPress(this.getChildByName('limitBg'), () => this.asLeader(() => this.chooseLevels()))
    const { teamInfo, eventTypes } = gameData
    this.listen(teamInfo, eventTypes.team_infoUpdate, this.updateView)
    this.listen(teamInfo, eventTypes.updateMembersMapId, this.updateView)
    this.listen(teamInfo, eventTypes.team_applyIcon_update, this.updateApplyIcon)
    this.updateView()
  }

  setTarget({ aimCopyId, missionId }: Pick<TeamTarget, 'aimCopyId' | 'missionId'>) {
    this.getChildByName('aimLabel').setString(`目标：${gameData.teamInfo.getTeamAimDesc(aimCopyId, missionId)}`)
  }
  private updateView() {
    const { teamInfo } = gameData
    const members = shownMembers()
    for (const place of places) {
      this.items[place]?.setData(members[place])
      showTeamPlace(this.getChildByName(`roleIcon${place}`), place < members.length)
    }
    showTeamGain(this.getChildByName('percentIcon'))
    const levels = [teamInfo.lowLevel, teamInfo.highLevel].map((level) => LEVELTYPE.getLevel(level)).join(' - ')
    this.getChildByName('limitLabel').setString(`${levels}${teamInfo.selfIsLeader() ? '级 更改' : '级'}`)
    this.setTarget(teamInfo)
    this.updateApplyIcon()
  }
  /** Only leaders see the red dot for applications. */
  private updateApplyIcon() {
    const { teamInfo } = gameData
    this.getChildByName('applyListBtn').setRedDot(teamInfo.selfIsLeader() && teamInfo.bHasApplyed)
  }

  private asLeader(act: () => void) {
    if (gameData.teamInfo.selfIsLeader()) act()
    else say('仅队长可进行此操作')
  }
  private chooseLevels() {
    const { templates, teamInfo, currentMapId } = gameData
    const dungeon = templates.copyTemplateList.getItem(teamInfo.aimCopyId)
    const map = templates.mapTemplateList.getMapTemplate(dungeon ? dungeon.mapId : currentMapId)
    new LevelModifyPanel(map?.minLevel ?? 1, LEVELTYPE.teamMaxLevel, (lowest, highest) => {
      if (lowest > highest) say('最低等级不能高于最高等级')
      else app.teamMessageSender.sendLimitTeamLevel(lowest, highest)
    }).show()
  }
}

/** Returns the members. A player who searches for a team is shown as its first member. */
function shownMembers(): readonly ShownMember[] {
  const { teamInfo, selfPlayerInfo, currentMapId } = gameData
  if (teamInfo.teamId > 0 || !teamInfo.isMating) return teamInfo.teamMembers
  const {
    roleId,
    roleName: nickName,
    touXian: touxian,
    level,
    career,
    careerLevel: careerLv,
    serverId,
  } = selfPlayerInfo
  return [{ roleId, serverId, nickName, touxian, level, career, careerLv, mapId: currentMapId, isOnline: true }]
}
