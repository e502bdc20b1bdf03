import { app, gameData } from '../../core/app'
import { IconBaseItemInfo } from '../../data/icons/IconBaseItemInfo'
import { GUIDECLICKTYPE } from '../../data/types/GuideClickType'
import { ICONTYPE } from '../../data/types/IconType'
import type { Point } from '../../platform/engine/EngineNode'
import { IconMoveUtil, type Movable } from '../../ui/effects/IconMoveUtil'
import { BaseMoveEffecIconView } from './BaseMoveEffecIconView'
import type { LocalIconController } from './LocalIconController'
import { SceneBaseIconView } from './SceneBaseIconView'

/** Flies the picture of a new function or skill from the middle of the screen to where the player will find it. */
export class GuideIconFlight {
  private flight: IconMoveUtil | undefined
  /** Only for the flight. */
  private picture: SceneBaseIconView | undefined

  constructor(private readonly owner: LocalIconController) {}

  start(kind: number, id: number, style: number, nextTriggerId: number) {
    this.cancel()
    const isSkill = kind === GUIDECLICKTYPE.SKILL_ICON
    this.owner.folds.foldAll(isSkill, { always: true, force: true })
    const skill = isSkill ? this.owner.getIcon(ICONTYPE.skillPad)?.skillItemViews[id] : undefined
    const icon = isSkill ? undefined : this.owner.getIconViewByType(id)
    const view = skill ?? (icon instanceof BaseMoveEffecIconView ? icon : undefined)
    if (!view) return
    const isStyled = kind === GUIDECLICKTYPE.FUN_ICON && style > 0
    const flyer = isStyled ? this.newPicture(style) : view
    if (flyer) this.fly(flyer, view.getDisplayPos(), () => this.arrive(id, isSkill, nextTriggerId))
  }

  private newPicture(style: number) {
    const info = new IconBaseItemInfo(style)
    if (!info.iconTemplate) return undefined
    this.picture = new SceneBaseIconView(info, this.owner)
    this.picture.start()
    this.picture.touchEnabled = false
    this.picture.show()
    return this.picture
  }
  private fly(flyer: Movable, target: Point, onEnd: () => void) {
    const { screenWidth, screenHeight } = gameData
    this.flight = new IconMoveUtil(flyer, { x: screenWidth / 2, y: screenHeight / 2 }, target)
    this.flight.setCallback(onEnd)
    this.flight.start()
  }

  private arrive(id: number, isSkill: boolean, nextTriggerId: number) {
    this.flight = undefined
    this.cancel()
    const { eventTypes } = gameData
    const icon = isSkill ? undefined : this.owner.getIconViewByType(id)
    if (icon instanceof BaseMoveEffecIconView) icon.attachEffect()
    app.eventBus.announce(eventTypes.sceneInfo_afkSwitch, true)
    app.eventBus.announce(eventTypes.guide_taskViewSwitch)
    app.triggerDispatcher.doTriggerById(nextTriggerId)
  }

  /** Nobody arrives any more. */
  cancel() {
    this.flight?.setCallback(() => {})
    this.flight?.dispose()
    this.flight = undefined
    this.picture?.dispose()
    this.picture = undefined
  }
}
