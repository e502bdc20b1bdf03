import { app, gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { SceneTeamItem } from './SceneTeamItem'
import type { sceneTeamView } from './SceneTeamView.layout'
import { showTeamGain, showTeamPlace } from './teamMarks'

const AIM_WIDTH = 221

/** Shows the own team, the search for one, or a hint that there is none. */
export class SceneTeamView extends NxNode<typeof sceneTeamView> {
  private readonly slots = ([0, 1, 2] as const).map((place) => ({
    icon: this.getChildByName(`roleIcon${place}`),
    item: this.getChildByName(`slot${place}`).addChild(new SceneTeamItem()),
  }))

  constructor() {
    super('sceneTeamView.ExportJson')
    this.underlineTip()
    for (const name of ['mateImg', 'noTeamLayer', 'clickImg'] as const) {
      onPress(this.getChildByName(name), () => app.eventBus.announce(gameData.eventTypes.common_showTeamPanel))
    }
    onPress(this.getChildByName('cancelBtn'), () => this.cancelSearch())
    onPress(this.getChildByName('exitTeamBtn'), () => this.leave())
    this.listen(gameData.teamInfo, gameData.eventTypes.team_infoUpdate, this.updateView)
    this.listen(gameData.teamInfo, gameData.eventTypes.updateMembersMapId, this.updateView)
    this.listen(app.eventBus, gameData.eventTypes.playerInfo_selfInfoUpdate, this.updateView)
    this.listen(app.eventBus, gameData.eventTypes.enterMapComplate, this.updateView)
    this.updateView()
  }
  private underlineTip() {
    const tip = this.getChildByName('tipLabel')
    tip
      .addChild(app.uiFactory.newNxDrawNode())
      .drawSegment({ x: 0, y: 2 }, { x: tip.width, y: 2 }, 1, COLORTYPE.lightGray)
  }

  private cancelSearch() {
    const { isMating, aimCopyId, missionId } = gameData.teamInfo
    app.teamMessageSender.sendModifyStatus(!isMating, aimCopyId, missionId)
  }
  private leave() {
    gameData.teamInfo.clearTeamApplyList()
    app.teamMessageSender.sendExitTeam()
  }

  private updateView() {
    const { teamId, isMating, aimCopyId, missionId, teamMembers } = gameData.teamInfo
    const hasTeam = teamId > 0
    this.getChildByName('mateLayer').setVisible(isMating)
    this.getChildByName('teamLayer').setVisible(!isMating && hasTeam)
    this.getChildByName('noTeamLayer').setVisible(!isMating && !hasTeam)
    if (isMating) {
      const aim = this.getChildByName('aimLabel')
      aim.setString(`目标：${gameData.teamInfo.getTeamAimDesc(aimCopyId, missionId)}`)
      aim.fitWidth(AIM_WIDTH)
      this.getChildByName('playerCount').setString(`${hasTeam ? teamMembers.length : 1}/3`)
    } else if (hasTeam) this.showMembers()
  }
  private showMembers() {
    const { teamMembers } = gameData.teamInfo
    for (const [place, { icon, item }] of this.slots.entries()) {
      const member = teamMembers[place]
      showTeamPlace(icon, !!member)
      item.setVisible(!!member)
      if (member) item.setData(member)
    }
    showTeamGain(this.getChildByName('percentImg'))
  }
}
