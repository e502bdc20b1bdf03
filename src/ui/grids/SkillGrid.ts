import { app, gameData } from '../../core/app'
import type { SkillTemplateInfo } from '../../data/tables/SkillTemplateInfo'
import { ColorMode } from '../../platform/engine/colorModes'
import { NxNode } from '../display/NxNode'
import { LockCommonItem } from './LockCommonItem'
import { SheetIcon } from './SheetIcon'

/** A cell for a skill. A tap opens its tip. Locked skills are gray and have a chain. */
export class SkillGrid extends NxNode {
  private readonly ground = this.addChild(app.uiFactory.newNxSprite())
  private readonly icon = this.addChild(app.displayPool.take(SheetIcon), 1)
  private readonly lock = new LockCommonItem(this)
  private skillInfo: SkillTemplateInfo | undefined
  /** If set, the tip describes this level. */
  private tipLevel: number | undefined
  private isGray = false
  private isLocked = false

  constructor() {
    super()
    this.ground.setFrame('iconNew/ui_skillBg.png')
    const { width, height } = this.ground
    this.setContentSize(width, height)
    this.ground.setPosition(width / 2, height / 2)
    this.icon.setPosition(width / 2, height / 2)
    this.icon.clearIcon()
    this.lock.move(width / 2, height / 2 - 5)
    this.lock.setLocked()
    this.lock.hide()
    this.icon.addListener(this, this.showTip, { moveLimit: true })
  }

  /** Without `level`, the previous level stays. */
  setSkillInfo(skill: SkillTemplateInfo | undefined, level?: number) {
    this.skillInfo = skill
    if (level !== undefined) this.setLevel(level)
    if (!skill) return this.icon.clearIcon()
    const { skillTemplateList } = gameData.templates
    const { templateId } = skill
    this.icon.showIcon(
      skillTemplateList.getSkillGoodsFullPath(templateId),
      skillTemplateList.getSkillIconPath(templateId),
    )
  }
  setLevel(level: number) {
    this.tipLevel = level
  }

  /** The icon takes the touches. */
  getIcon() {
    return this.icon
  }
  setIsShowGround(shown: boolean) {
    this.ground.setVisible(shown)
  }

  setLocked(locked: boolean) {
    this.isLocked = locked
    if (locked) this.lock.show()
    else this.lock.hide()
    this.setGray(locked)
  }
  setGray(gray: boolean) {
    this.isGray = gray
    this.lock.setGray(gray)
    for (const picture of [this.ground, this.icon]) picture.setColorMode(gray ? ColorMode.gray : ColorMode.normal)
  }

  showTip() {
    const { skillInfo, tipLevel, isLocked } = this
    if (tipLevel === undefined) app.tipManager.showSkillTip(skillInfo, isLocked)
    else app.tipManager.showSkillLevelTip(skillInfo, tipLevel, isLocked)
  }

  // Part of the agreed interface, not called yet

  getSkillTempInfo() {
    return this.skillInfo
  }
  getIsLock() {
    return this.isLocked
  }
  getIsGray() {
    return this.isGray
  }
}
