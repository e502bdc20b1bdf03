import { gameData } from '../../core/app'
import { NxNode } from '../../ui/display/NxNode'
import { SkillGrid } from '../../ui/grids/SkillGrid'
import type { shenBingSkillView } from './ShenBingCuiLianPanel.layout'

/** A skill of the divine weapon. Its tip describes its effect at the player's level. */
export class ShenBingSkillView extends NxNode<typeof shenBingSkillView> {
  private readonly grid = this.getChildByName('icon').addChild(new SkillGrid())

  constructor(
    /** If true, the tip describes the skill at the next tier. */
    private readonly isNext = false,
  ) {
    super('shenBingSkillView.ExportJson')
    this.grid.setAnchorPoint(0.5, 0.5)
  }

  setTemplate(skillId: number) {
    const skill = gameData.templates.skillTemplateList.getSkill(skillId)
    const learned = gameData.skillInfo.getSkill(skillId, { checkState: false })?.level
    const next = this.isNext && skill?.levels.find(({ level }) => level === (learned ?? 0) + 1)
    this.grid.setSkillInfo(skill, next ? next.level : (learned ?? 1))
  }
  setSelect(selected: boolean) {
    this.getChildByName('selectImg').setVisible(selected)
  }
}
