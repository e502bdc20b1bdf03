import { gameData } from '../../core/app'
import { SkillGrid } from '../../ui/grids/SkillGrid'
import { NxListView } from '../../ui/scroll/NxListView'

const SIZE = { width: 530, height: 90 }
const GAP = 23
const MIN_CELLS = 5

/** The learned skills, followed by locked cells for more. */
export class PartnerSkillRow extends NxListView<SkillGrid> {
  constructor() {
    super()
    this.initUI('horizontal', SIZE)
    this.setItemSpacing(GAP)
    this.showSkills()
    this.listen(gameData.upgSysTotalInfo.partnerInfo, gameData.eventTypes.ugpSys_Info_update, this.showSkills)
  }

  private showSkills() {
    const { partnerInfo } = gameData.upgSysTotalInfo
    const { skillList } = partnerInfo
    const cells = this.getItems()
    while (cells.length < Math.max(skillList.length, MIN_CELLS)) this.pushItem(new SkillGrid())
    while (cells.length > Math.max(skillList.length, MIN_CELLS)) this.removeItem(cells.length - 1)
    for (const [i, cell] of cells.entries()) {
      const skill = skillList[i]
      cell.setSkillInfo(skill && partnerInfo.getSkillTempInfo(skill.groupId, skill.level))
      cell.setLocked(!skill)
    }
    this.updateLayout()
  }
}
