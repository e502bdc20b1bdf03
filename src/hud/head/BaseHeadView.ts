import { app, gameData } from '../../core/app'
import type { SceneFighterInfo } from '../../scene/infos/SceneFighterInfo'
import { NxNode } from '../../ui/display/NxNode'

/** A plate with the portrait and the hit points of its target. It is hidden while it has no target. */
export abstract class BaseHeadView<T extends SceneFighterInfo> extends NxNode {
  protected readonly portrait = this.addChild(app.uiFactory.newNxSprite(), 4)
  private target: T | undefined

  constructor() {
    super()
    this.setVisible(false)
  }

  /** Sets the target. `undefined` hides the plate. */
  setViewData(target: T | undefined) {
    if (target === this.target) return
    this.unbind(this.target)
    this.target = target
    if (!target) return this.hide()
    this.bind(target)
    this.updateView()
  }
  getViewData() {
    return this.target
  }
  protected bind(target: T) {
    this.listen(target, gameData.eventTypes.playerInfo_hpUpdate, this.updateHp)
  }
  protected unbind(target: T | undefined) {
    this.unlisten(target)
  }

  /** Shows the plate with the current values of its target. */
  updateView() {
    if (!this.target) return
    this.setVisible(true)
    this.updateHp()
  }
  /** Hides the plate until `updateView` or a new target. */
  hide() {
    this.setVisible(false)
  }

  protected abstract updateHp(): void
}
