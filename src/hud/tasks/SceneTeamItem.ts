import type { TeamMemberInfo } from '../../data/team/TeamMemberInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { LEVELTYPE } from '../../data/types/LevelType'
import { NxNode } from '../../ui/display/NxNode'
import { lv } from '../../ui/text/lv'
import type { sceneTeamItem } from './SceneTeamItem.layout'
import { showWhereabouts } from './teamMarks'

const GAP = 8

/** A member of the own team, and whether he is near. */
export class SceneTeamItem extends NxNode<typeof sceneTeamItem> {
  constructor() {
    super('sceneTeamItem.ExportJson')
  }

  setData(member: TeamMemberInfo) {
    const name = this.getChildByName('nameLabel')
    name.setString(member.nickName)
    const { x, width, anchorX } = this.showLevel(member.level)
    name.fitWidth(x - width * anchorX - GAP - name.x)
    showWhereabouts(this.getChildByName('stateLabel'), member, COLORTYPE.white)
  }

  private showLevel(level: number) {
    const plain = this.getChildByName('levelLabel')
    const icon = this.getChildByName('highIcon')
    const isPeak = LEVELTYPE.isPeak(level)
    plain.setVisible(!isPeak)
    icon.setVisible(isPeak)
    plain.setString(lv(level))
    this.getChildByName('highLevel').setString(LEVELTYPE.getPlateNumber(level))
    return isPeak ? icon : plain
  }
}
