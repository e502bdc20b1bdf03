import { gameData } from '../../../core/app'
import type { SkillTemplateInfo } from '../../../data/tables/SkillTemplateInfo'
import { DEFAULT_FONT_SIZE } from '../../display/NxLabel'
import { NxNode } from '../../display/NxNode'
import type { skillLevelTip } from './SkillLevelTip.layout'
import { SkillTip } from './SkillTip'

/** x of the cell, which makes room for type and level. */
const CELL_X = 24
/** y of the level if there is no type above it. */
const LEVEL_ALONE = -104

/** The effect of a skill at a level and at the next one. */
export class SkillLevelTip extends SkillTip {
  constructor(
    skill: SkillTemplateInfo,
    private readonly level: number,
    isLocked = false,
  ) {
    super(skill, isLocked)
    this.getChildByName('cellImg').setPositionX(CELL_X)
    const head = new NxNode<typeof skillLevelTip>('skillLevelTip.ExportJson')
    this.getChildByName('headLayer').addChild(head)
    const levelLabel = head.getChildByName('levelLabel')
    levelLabel.setString(`等级  ${level}`)
    const { skillTemplateList } = gameData.templates
    const place = skillTemplateList.getSkillListByCareer(gameData.selfPlayerInfo.career).indexOf(skill.templateId)
    const range = skillTemplateList.rangeTypeNames[place]
    if (range) head.getChildByName('typeLabel').setString(`类型  ${range}`)
    else levelLabel.setPositionY(LEVEL_ALONE)
  }

  protected override getTexts() {
    const [current, next] = [this.level, this.level + 1].map((level) =>
      this.skill.levels.find((row) => row.level === level),
    )
    const more = next ? [this.newHeading('下级效果'), this.effectOf(next.descArgs)] : []
    return [this.effectOf(current?.descArgs), ...more, this.noteOf(current)]
  }
  private newHeading(text: string) {
    const label = this.newColorLabel(text)
    label.setFontSize(DEFAULT_FONT_SIZE)
    return label
  }
}
