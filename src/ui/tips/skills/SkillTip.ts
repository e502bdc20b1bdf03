import { app } from '../../../core/app'
import type { SkillLevelInfo } from '../../../data/tables/SkillLevelInfo'
import type { SkillTemplateInfo } from '../../../data/tables/SkillTemplateInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import type { NxNode } from '../../display/NxNode'
import { SkillGrid } from '../../grids/SkillGrid'
import { newColumn } from '../../scroll/newColumn'
import { roomBeside, scrollIfTall } from '../../scroll/scrollIfTall'
import { BaseTip } from '../BaseTip'
import type { skillTip } from './SkillTip.layout'

const HEAD_HEIGHT = 160
const MARGIN = 11
const PADDING = 12
const GAP = 8

/** The tip of a skill. */
export class SkillTip extends BaseTip<typeof skillTip> {
  constructor(
    protected readonly skill: SkillTemplateInfo,
    isLocked = false,
  ) {
    super('skillTip.ExportJson')
    this.removeBgClick(this.getChildByName('bgImg'))
    this.getChildByName('nameLabel').setString(skill.name)
    const grid = this.getChildByName('cellImg').addChild(new SkillGrid())
    grid.setSkillInfo(skill)
    grid.setLocked(isLocked)
    grid.getIcon().setTouchEnabled(false)
  }

  /** Returns the texts of the tip, from top to bottom. */
  protected getTexts(): (NxNode | undefined)[] {
    const { levelDescArgs, levels } = this.skill
    const [first] = levels
    return [this.effectOf(levelDescArgs || first?.descArgs), this.noteOf(first)]
  }
  protected effectOf(values = '') {
    return this.textOf(app.descriptionTable.getDescText(`skillDes${this.skill.templateId}`, values.split(',')))
  }
  protected noteOf(row: SkillLevelInfo | undefined) {
    return this.textOf(row?.newDescriptText, COLORTYPE.green)
  }
  private textOf(text: string | undefined, color: number = COLORTYPE.brownWhite) {
    if (!text) return undefined
    const label = this.newRichLabel(this.width - 48, text)
    label.setTextColor(color)
    label.setNodeContentSize()
    return label
  }

  override prepare() {
    const others = MARGIN + 3 * PADDING + HEAD_HEIGHT
    const texts = this.getTexts().filter((text) => text !== undefined)
    const column = newColumn(texts, GAP)
    const view = this.addChild(scrollIfTall(column, roomBeside(others)))
    view.setPosition(24, MARGIN + PADDING)
    const ground = this.getChildByName('textBg')
    ground.setPositionY(MARGIN)
    ground.setContentSize(ground.width, view.height + 2 * PADDING)
    ground.setVisible(view.height > 0)
    const y = view.height + others
    this.getChildByName('headLayer').setPositionY(y)
    this.getChildByName('bgImg').setContentSize(this.width, y)
    this.setContentSize(this.width, y)
  }
}
