import { app, gameData } from '../../core/app'
import type { SkillItemInfo } from '../../data/skill/SkillItemInfo'
import type { SkillTemplateInfo } from '../../data/tables/SkillTemplateInfo'
import { ColorMode } from '../../platform/engine/colorModes'
import { NxNode } from '../../ui/display/NxNode'
import { LockCommonItem } from '../../ui/grids/LockCommonItem'
import { SheetIcon } from '../../ui/grids/SheetIcon'
import { SkillCdMask } from './SkillCdMask'

const MASK_DEPTH = 5
const LOCK_Y = -4
const PRESSED_SCALE = 1.1
const LOCKED_OPACITY = 150

/**
 * A button that uses a skill. It is chained until the player learns the skill, and covered while the skill cools down.
 * Its position is its middle. Call `applyUpdate` after creating it.
 */
export class SkillPadItem extends NxNode {
  /** `undefined` until the player has learned it. */
  skill: SkillItemInfo | undefined
  protected readonly icon = this.addChild(new SheetIcon())
  private readonly frame = this.addChild(app.uiFactory.newNxSprite(), 1)
  private lock: LockCommonItem | undefined
  private mask: SkillCdMask | undefined

  constructor(
    protected readonly template: SkillTemplateInfo,
    onTap: (item: SkillPadItem) => void,
    frame = 'cellNew/ui_cell4.png',
  ) {
    super()
    this.frame.setFrame(frame)
    this.frame.addListener(this, () => onTap(this), {
      onBegan: () => this.setPressed(true),
      onEnded: () => this.setPressed(false),
    })
  }

  /** Updates the button after the player has learned or lost skills. */
  applyUpdate() {
    const skill = this.findSkill()
    if (skill !== this.skill) this.follow(skill)
    this.setLocked(!skill)
    this.showIcon()
  }
  private follow(skill: SkillItemInfo | undefined) {
    this.unlisten(this.skill)
    this.skill = skill
    if (skill) this.listen(skill, gameData.eventTypes.playerInfo_skillUseTimeUpdate, this.showCooldown)
    this.showCooldown()
  }
  protected findSkill() {
    return gameData.skillInfo.getSkill(this.template.templateId)
  }
  protected showIcon() {
    const { skillTemplateList } = gameData.templates
    const id = this.skill?.id ?? this.template.templateId
    this.icon.showIcon(app.resourcePaths.getSceneSkillIconSheetPath(), skillTemplateList.getSkillIconPath(id))
  }
  private showCooldown() {
    const remaining = this.skill?.getRemainCd() ?? 0
    if (remaining <= 0) return this.mask?.stop()
    this.mask ??= this.addChild(new SkillCdMask(this.frame.width, this.frame.height), MASK_DEPTH)
    this.mask.start(remaining)
  }

  protected setLocked(isLocked: boolean) {
    this.frame.setTouchEnabled(!isLocked)
    this.icon.setColorMode(isLocked ? ColorMode.gray : ColorMode.normal)
    this.icon.setOpacity(isLocked ? LOCKED_OPACITY : 255)
    if (isLocked === !!this.lock) return
    this.lock?.dispose()
    this.lock = isLocked ? this.newLock() : undefined
  }
  private newLock() {
    const lock = new LockCommonItem(this)
    lock.move(0, LOCK_Y)
    this.explain(lock)
    return lock
  }
  /** Sets the text on the chain. */
  protected explain(lock: LockCommonItem) {
    lock.setLocked()
  }

  protected setPressed(isPressed: boolean) {
    this.setScale(isPressed ? PRESSED_SCALE : 1)
  }

  /** Returns the target for the picture of a newly learned skill. */
  getDisplayPos() {
    return { x: this.x, y: this.y }
  }
}
