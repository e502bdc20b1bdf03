import { gameData } from '../../core/app'
import type { TeamMemberInfo } from '../../data/team/TeamMemberInfo'
import { CAREERSEXTYPE } from '../../data/types/CareerSexType'
import { ICONPATHTYPE } from '../../data/types/IconPathType'
import { NxNode } from '../../ui/display/NxNode'
import type { teamSureItem } from './TeamSurePanel.layout'

/** A member who is asked to enter a dungeon. His head appears once he has agreed. */
export class TeamSureItem extends NxNode<typeof teamSureItem> {
  constructor(readonly member?: TeamMemberInfo) {
    super('teamSureItem.ExportJson')
    this.showHead()
    if (!member) return
    const { career, careerLv, isLeader, level, nickName, roleId, touxian } = member
    if (isLeader) this.showHead(career, careerLv)
    this.getChildByName('captainIcon').setVisible(isLeader)
    this.getChildByName('selfIcon').setVisible(!isLeader && roleId === gameData.selfPlayerInfo.roleId)
    this.getChildByName('levelBg').setVisible(true)
    this.getChildByName('levelLabel').setString(level)
    const title = this.getChildByName('touxianImg')
    const name = this.getChildByName('nameLabel')
    if (touxian) title.setFrame(ICONPATHTYPE.getTouxian(touxian))
    else name.setPositionY(title.y)
    name.setString(nickName)
  }

  agree() {
    this.showHead(this.member?.career)
  }
  private showHead(career = 0, careerLevel = 0) {
    this.getChildByName('headIcon').loadOutPic(CAREERSEXTYPE.getHeadSquarePath(career, careerLevel))
  }
}
