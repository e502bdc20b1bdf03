import { gameData } from '../../core/app'
import type { TeamMemberInfo } from '../../data/team/TeamMemberInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { LEVELTYPE } from '../../data/types/LevelType'
import { NxNode } from '../../ui/display/NxNode'
import { legibleColor } from '../../ui/text/legibleColor'
import type { sceneTeamItem } from './SceneTeamItem.layout'

const GAP = 8

/** Somebody of the own team, and whether he is near. */
export class SceneTeamItem extends NxNode<typeof sceneTeamItem> {
  constructor() {
    super('sceneTeamItem.ExportJson')
  }

  setData(member: TeamMemberInfo) {
    const name = this.getChildByName('nameLabel')
    name.setString(member.nickName)
    const { x, width, anchorX } = this.showLevel(member.level)
    name.fitWidth(x - width * anchorX - GAP - name.x)
    this.showState(member)
  }

  private showLevel(level: number) {
    const plain = this.getChildByName('levelLabel')
    const icon = this.getChildByName('highIcon')
    const isPeak = level > LEVELTYPE.equipOnLevel
    plain.setVisible(!isPeak)
    icon.setVisible(isPeak)
    plain.setString(`LV.${level}`)
    this.getChildByName('highLevel').setString(level - LEVELTYPE.equipOnLevel)
    return isPeak ? icon : plain
  }

  private showState({ isOnline, mapId }: TeamMemberInfo) {
    const isNear = mapId === gameData.currentMapId
    const [text, color] = !isOnline
      ? ['离线', COLORTYPE.lightGray]
      : isNear
        ? ['附近', COLORTYPE.green]
        : ['远离', COLORTYPE.red]
    const label = this.getChildByName('stateLabel')
    label.setString(text)
    label.setColor(legibleColor(color, COLORTYPE.white))
  }
}
