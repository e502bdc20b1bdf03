import { app, gameData } from '../../core/app'
import { IconBaseItemInfo } from '../../data/icons/IconBaseItemInfo'
import { GUIDECLICKTYPE } from '../../data/types/GuideClickType'
import { ICONTYPE } from '../../data/types/IconType'
import type { Point } from '../../platform/engine/EngineNode'
import { IconMoveUtil, type Movable } from '../../ui/effects/IconMoveUtil'
import { BaseMoveEffecIconView } from './BaseMoveEffecIconView'
import type { LocalIconController } from './LocalIconController'
import { SceneBaseIconView } from './SceneBaseIconView'

interface View extends Movable {
  getDisplayPos(): Point
}

const { FUN_ICON, SKILL_ICON } = GUIDECLICKTYPE
const nothing = () => {}

/** Flies the picture of a new function or skill from the middle of the screen to where the player will find it. */
export class GuideIconFlight {
  private breakOff = nothing
  private wasFighting = true

  constructor(private readonly owner: LocalIconController) {}

  get isUnderWay() {
    return this.breakOff !== nothing
  }

  /**
   * `id` is the type of an icon or the slot of a skill. With a `style`, a function flies with the picture of another
   * one.
   */
  start(kind: number, id: number, style: number, nextTriggerId: number, wasFighting = true) {
    this.cancel()
    this.wasFighting = wasFighting
    const isSkill = kind === SKILL_ICON
    this.owner.folds.foldAll(isSkill, { always: true, force: true })
    const view = isSkill ? this.owner.getIcon(ICONTYPE.skillPad)?.skillItemViews[id] : this.findIcon(id)
    if (!view) return this.runNextTrigger(nextTriggerId)
    const looks = kind === FUN_ICON && style > 0 ? new IconBaseItemInfo(style) : undefined
    if (looks && !looks.iconTemplate) return this.runNextTrigger(nextTriggerId)
    this.fly(view, looks && this.newPicture(looks), () => {
      if (!isSkill) this.findIcon(id)?.attachEffect()
      this.runNextTrigger(nextTriggerId)
    })
  }
  private findIcon(type: number) {
    const icon = this.owner.getIconViewByType(type)
    return icon instanceof BaseMoveEffecIconView ? icon : undefined
  }
  private newPicture(info: IconBaseItemInfo) {
    const picture = new SceneBaseIconView(info, this.owner)
    picture.start()
    picture.touchEnabled = false
    picture.show()
    return picture
  }

  /** Without a picture, the view itself flies. */
  private fly(view: View, picture: SceneBaseIconView | undefined, onArrival: () => void) {
    const { screenWidth, screenHeight } = gameData
    const place = view.getDisplayPos()
    const flight = new IconMoveUtil(picture ?? view, { x: screenWidth / 2, y: screenHeight / 2 }, place)
    this.breakOff = () => {
      flight.setCallback(nothing)
      flight.dispose()
      picture?.dispose()
      if (!view.released) view.setPosition(place.x, place.y)
    }
    flight.setCallback(() => {
      this.cancel()
      // The icon's row may have changed during the flight.
      this.owner.iconController.allIconUpdate()
      onArrival()
    })
    flight.start()
  }
  /**
   * Resumes what the guide had interrupted: a fight, or else the story. Not if the player has sent the own role to a
   * destination meanwhile, or if the role has a way to continue or has begun to fight.
   */
  private runNextTrigger(nextTriggerId: number) {
    const { eventTypes, selfPlayerInfo } = gameData
    const { actionPath, isSentByPlayer } = selfPlayerInfo
    const { actionState } = app.sceneModule?.sceneInfo.roleList.selfRole ?? {}
    if (this.wasFighting) {
      const isSentElsewhere = isSentByPlayer && !actionPath?.isClickStage
      if (!isSentElsewhere) app.eventBus.announce(eventTypes.sceneInfo_afkSwitch, true)
    } else if (!actionPath && !actionState?.isAutoFighting()) {
      app.eventBus.announce(eventTypes.guide_taskViewSwitch)
    }
    app.triggerDispatcher.doTriggerById(nextTriggerId)
  }

  /** Cancels the flight without what follows it. */
  cancel() {
    this.breakOff()
    this.breakOff = nothing
  }
}
