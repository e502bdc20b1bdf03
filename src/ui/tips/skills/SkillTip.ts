import { app, gameData } from '../../../core/app'
import type { SkillLevelInfo } from '../../../data/tables/SkillLevelInfo'
import type { SkillTemplateInfo } from '../../../data/tables/SkillTemplateInfo'
import { COLORTYPE } from '../../../data/types/ColorType'
import { DEFAULT_FONT_SIZE } from '../../display/NxLabel'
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
/** The height of the level without a line above it. */
const LEVEL_ALONE = -104

interface SkillTipOptions {
  isLocked?: boolean
  /** Tells about this level and the next; without it, only what the skill is. */
  level?: number | undefined
}

/** What a skill does. */
export class SkillTip extends BaseTip<typeof skillTip> {
  private readonly grid = this.getChildByName('cellImg').addChild(new SkillGrid())

  constructor(
    private readonly skill: SkillTemplateInfo,
    { isLocked = false, level }: SkillTipOptions = {},
  ) {
    super('skillTip.ExportJson')
    this.removeBgClick(this.getChildByName('bgImg'))
    this.getChildByName('nameLabel').setString(skill.name)
    this.grid.setSkillInfo(skill)
    this.grid.setLocked(isLocked)
    this.grid.getIcon().setTouchEnabled(false)
    const [first] = skill.levels
    if (level === undefined) this.showAlone(first)
    else this.showLevel(level)
  }

  /** The cell stands in the middle then. */
  private showAlone(first: SkillLevelInfo | undefined) {
    const cell = this.getChildByName('cellImg')
    cell.setPositionX((this.width - this.grid.width) / 2)
    const effect = this.effectOf(this.skill.levelDescArgs || first?.descArgs)
    this.arrange([effect, this.noteOf(first)])
  }
  private showLevel(level: number) {
    const { skill } = this
    const { skillTemplateList } = gameData.templates
    const place = skillTemplateList.getSkillListByCareer(gameData.selfPlayerInfo.career).indexOf(skill.templateId)
    const range = skillTemplateList.rangeTypeNames[place]
    const label = this.getChildByName('levelLabel')
    label.setString(`等级  ${level}`)
    if (range) this.getChildByName('typeLabel').setString(`类型  ${range}`)
    else label.setPositionY(LEVEL_ALONE)
    const [current, next] = [level, level + 1].map((wanted) => skill.levels.find((row) => row.level === wanted))
    const more = next ? [this.newHeading('下级效果'), this.effectOf(next.descArgs)] : []
    this.arrange([this.effectOf(current?.descArgs), ...more, this.noteOf(current)])
  }

  private newHeading(text: string) {
    const label = this.newColorLabel(text)
    label.setFontSize(DEFAULT_FONT_SIZE)
    return label
  }
  private effectOf(values = '') {
    return this.textOf(app.descriptionTable.getDescText(`skillDes${this.skill.templateId}`, values.split(',')))
  }
  private noteOf(row: SkillLevelInfo | undefined) {
    return this.textOf(row?.newDescriptText, COLORTYPE.green)
  }
  private textOf(text: string | undefined, color: number = COLORTYPE.brownWhite) {
    if (!text) return undefined
    const label = this.newRichLabel(this.width - 48, text)
    label.setTextColor(color)
    label.setNodeContentSize()
    return label
  }

  private arrange(texts: readonly (NxNode | undefined)[]) {
    const others = MARGIN + 3 * PADDING + HEAD_HEIGHT
    const column = newColumn(
      texts.filter((text) => text !== undefined),
      GAP,
    )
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
