import { app, gameData } from '../../core/app'
import type { SkillTemplateInfo } from '../../data/tables/SkillTemplateInfo'
import type { Point } from '../../platform/engine/EngineNode'
import { NxNode } from '../../ui/display/NxNode'
import type { ScenePanelController } from '../ScenePanelController'
import { AngerSkillItem } from './AngerSkillItem'
import { AssistSkillItem } from './AssistSkillItem'
import { CareerSkillItem } from './CareerSkillItem'
import { NormalAttackItem } from './NormalAttackItem'
import type { SkillPadItem } from './SkillPadItem'

const DEPTH = 3

// The centres of the buttons, from the lower right corner of the screen
const ATTACK = { x: -110, y: 115 }
const TARGET = { x: -33, y: 41 }
const slots = [
  { x: -232, y: 56 },
  { x: -227, y: 156 },
  { x: -159, y: 223 },
  { x: -65, y: 234 },
  { x: -331, y: 56 },
]

/**
 * Points from the lower right corner. The own role gets this close only at the edges of a map. The buttons fade then,
 * so that the role stays visible.
 */
const FADING_DISTANCE = 400
const BODY_HEIGHT = 60
const LOWEST_OPACITY = 110
/** Opacity per frame. */
const FADE = 12

/** Points that the pad slides when it returns. */
const SLIDE = 108
/** Points per frame. */
const SLIDE_SPEED = 6

/** The skill buttons at the lower right. */
export class SkillPadView extends NxNode {
  /** By slot, because guides point at slots. Unknown skills leave their slot empty. */
  readonly skillItemViews: (SkillPadItem | undefined)[] = []
  private normalAttack: SkillPadItem | undefined
  /** Points that are left to slide. */
  private slideDistance = 0

  constructor(
    private readonly controller: ScenePanelController,
    /** The parent while the pad is visible. */
    private readonly container: NxNode,
  ) {
    super()
    this.setCascadeOpacityEnabled(true)
    this.addTargetButton()
    this.initSkillBtnList()
    const { skillInfo, eventTypes } = gameData
    this.listen(skillInfo, eventTypes.playerInfo_skillListUpdate, this.updateSkillList)
    this.listen(skillInfo, eventTypes.playerInfo_skillListchange, this.initSkillBtnList)
    this.everyFrame(this.fadeBehindRole)
  }

  private addTargetButton() {
    const button = this.addChild(app.uiFactory.newNxSprite())
    button.setFrame('ui_exchangeSkilBtn.png')
    this.place(button, TARGET)
    button.addListener(this, this.selectNextTarget, {
      onBegan: () => button.setScale(0.9),
      onEnded: () => button.setScale(1),
    })
  }
  private selectNextTarget() {
    if (!gameData.selfPlayerInfo.escorting) this.controller.sceneInfo.selectNextTarget()
  }
  private place(button: NxNode, { x, y }: Point) {
    button.setPosition(gameData.screenWidth + x, y)
  }

  /** Creates the buttons again for another role or other skills. */
  initSkillBtnList() {
    for (const item of [this.normalAttack, ...this.skillItemViews.splice(0)]) item?.dispose()
    const { templates, selfPlayerInfo, skillInfo } = gameData
    const normalAttack = templates.skillTemplateList.getDefaulSKillTempInfo(selfPlayerInfo.career)
    this.normalAttack = normalAttack && this.addItem(new NormalAttackItem(normalAttack, this.useSkillOf), ATTACK)
    skillInfo.getSkillByState().forEach((id, slot) => {
      const template = templates.skillTemplateList.getSkill(id)
      const place = slots[slot]
      this.skillItemViews.push(template && place && this.addItem(this.newItem(template), place))
    })
  }
  private newItem(template: SkillTemplateInfo) {
    if (template.isAssistSkill()) return new AssistSkillItem(template, this.useSkillOf)
    return template.isBigSkill()
      ? new AngerSkillItem(template, this.useSkillOf)
      : new CareerSkillItem(template, this.useSkillOf)
  }
  private addItem(item: SkillPadItem, place: Point) {
    this.place(item, place)
    item.setCascadeOpacityEnabled(true)
    item.applyUpdate()
    return this.addChild(item)
  }
  private updateSkillList() {
    for (const item of [...this.skillItemViews, this.normalAttack]) item?.applyUpdate()
  }

  /** Makes the own role use the skill next: at once, or when it is close enough to its target. */
  private readonly useSkillOf = ({ skill }: SkillPadItem) => {
    const { sceneInfo, sceneModule } = this.controller
    const { selfRole } = sceneInfo.roleList
    if (gameData.selfPlayerInfo.escorting || !selfRole || !skill) return
    if (skill.template?.isAssistSkill()) return sceneModule.messageSender.sendAssistSkillChange()
    if (!skill.canUse()) return
    const { sceneInfo_skillPadUse, sceneInfo_skillPadRetarget } = gameData.eventTypes
    sceneInfo.setPendingSkill(skill)
    if (!skill.template?.isTargetCast()) return app.eventBus.announce(sceneInfo_skillPadUse, skill)
    if (selfRole.actionState.isAutoFighting()) return
    app.eventBus.announce(sceneInfo_skillPadRetarget)
    sceneModule.attackController.startTargetAttack()
  }

  show() {
    if (!this.getParent()) this.container.addChild(this, DEPTH)
  }
  hide() {
    this.removeFromParent()
  }
  /** The pad has no red dot. */
  updatePaoPaoNum() {}

  private fadeBehindRole(_seconds: number, frames: number) {
    const { selfRole } = this.controller.sceneInfo.roleList
    if (!selfRole) return
    const { x, y } = selfRole.scenePos
    const { mapLayer } = app.layerManager
    const { screenWidth, GAME_SCALE } = gameData
    const distance = Math.hypot(screenWidth - mapLayer.x - x * GAME_SCALE, mapLayer.y - y * GAME_SCALE + BODY_HEIGHT)
    const step = distance < FADING_DISTANCE ? -FADE : FADE
    this.setOpacity(Math.min(255, Math.max(LOWEST_OPACITY, this.opacity + step * frames)))
  }

  /** Hides the pad behind rows of icons. It slides back in, or appears at once with `force`. */
  setFolded(isFolded: boolean, _foldType?: number, force = false) {
    this.setVisible(!isFolded)
    this.slideDistance = isFolded || force ? 0 : SLIDE
    this.setPositionX(this.slideDistance)
    if (this.slideDistance) this.everyFrame(this.slide)
  }
  private slide(_seconds: number, frames: number) {
    this.slideDistance = Math.max(0, this.slideDistance - SLIDE_SPEED * frames)
    this.setPositionX(this.slideDistance)
    if (!this.slideDistance) app.ticker.removeFrameCallback(this.slide, this)
  }
}
