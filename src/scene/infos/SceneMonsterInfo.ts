import { app, gameData } from '../../core/app'
import { reportOnce } from '../../core/log'
import { FigureStyleInfo } from '../../data/player/FigureStyleInfo'
import type { FigureTemplateInfo } from '../../data/tables/FigureTemplateInfo'
import type { MonsterTemplateInfo } from '../../data/tables/MonsterTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { COPYTYPE } from '../../data/types/CopyType'
import { DIRECTTYPE } from '../../data/types/DirectType'
import { FIGURETYPE } from '../../data/types/FigureType'
import { SCRIPTTYPE } from '../../data/types/ScriptType'
import type { Point } from '../../platform/engine/EngineNode'
import { SceneFighterInfo } from './SceneFighterInfo'

/** Directions by the template's `face` value. */
const directions: readonly (number | undefined)[] = [
  undefined,
  DIRECTTYPE.bottomRight,
  DIRECTTYPE.bottomLeft,
  DIRECTTYPE.topRight,
  DIRECTTYPE.topLeft,
]

export class SceneMonsterInfo extends SceneFighterInfo {
  /** `undefined` for unknown monsters, which have no figure either. */
  template: MonsterTemplateInfo | undefined
  templateId = 0
  figureTemplate: FigureTemplateInfo | undefined
  figureStyle: FigureStyleInfo | undefined
  /** The landing point of a monster that jumps in. */
  jumpTargetPoint: Point | undefined
  /** Whether the body is lying on the ground for good. */
  hasFallen = false
  /** Frames since the monster's death. */
  private elapsedTime = 0
  private objType: number = COMMONSTATICTYPE.soType_monster

  protected override initDir() {
    return DIRECTTYPE.getRandomDirection()
  }

  setTemplate(templateId: number) {
    if (templateId === this.templateId) return
    this.templateId = templateId
    const template = gameData.templates.monsterTemplateList.getMonster(templateId)
    this.template = template
    if (!template) return reportOnce('Monster', `找不到怪物ID ${templateId}`)
    this.setFaceDirection(directions[template.face] ?? this.direction)
    this.figureTemplate = FIGURETYPE.getFigureTemplate(template.figureId)?.getFigureInfo()
    this.figureStyle ??= new FigureStyleInfo(undefined, this.direction)
    this.figureStyle.setStyleFigureId(template.figureId)
  }

  override getObjType() {
    return this.objType
  }
  /** Monsters of cut-scenes have a type of their own. */
  setObjType(type: number) {
    this.objType = type
    this.setId(this.getObjId())
  }

  /** Places the monster. It jumps in from `jumpStart` if neither coordinate is 0. The view starts that jump. */
  appearAt({ x, y }: Readonly<Point>, jumpStart: Readonly<Point>) {
    const isJumping = jumpStart.x !== 0 && jumpStart.y !== 0
    if (isJumping) this.jumpTargetPoint = { x, y }
    this.setScenePos(isJumping ? jumpStart : { x, y })
  }

  isBoss() {
    return !!this.template?.isBoss()
  }
  override getName() {
    const { template } = this
    if (this.objName || !template) return this.objName
    const isExpCopy = gameData.copyInfo.copyId === COPYTYPE.COPY_EXP
    return `${template.name}(${isExpCopy ? gameData.selfPlayerInfo.level : template.level}级)`
  }
  override getNameColor(): number {
    return this.isBoss() ? COLORTYPE.red : COLORTYPE.white
  }
  override getLevel() {
    return this.template?.level ?? 1
  }
  protected override getHeadHeight() {
    return this.figureTemplate?.getHitOffsetY() ?? 0
  }

  override isSelectable() {
    return !!this.template?.canBeSelected && this.sceneModule.attackController.canAttackMonster(this, false)
  }
  override canBeAttacked() {
    const { template, templateId } = this
    if (!template?.canBeAttacked || template.getScript(SCRIPTTYPE.monster_is_dead_boss)) return false
    return !gameData.bossInfo.isTiredOf(templateId) && super.canBeAttacked()
  }

  /** The monster list listens to this event, and gives the body a new id. */
  override checkKilled() {
    if (this.getHp() > 0) return
    this.stopMove()
    this.sceneModule.hunt.onKill(this)
    app.eventBus.announce(gameData.eventTypes.sceneInfo_monsterDead, this.getObjId())
  }
  addElapsedTime(frames: number) {
    if (!this.isAboutToBeStruck()) this.elapsedTime += frames
  }
  /** Whether the body can be removed. */
  isExpired() {
    return this.elapsedTime >= gameData.monsterCorpseFrames
  }

  override dispose() {
    this.figureStyle?.dispose()
    super.dispose()
  }
}
