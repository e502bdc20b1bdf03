import { app, gameData } from '../../core/app'
import type { SceneFighterInfo } from '../../scene/infos/SceneFighterInfo'
import { NxNode } from '../../ui/display/NxNode'

/** A plate with somebody's portrait and hit points. It shows only while it is bound to somebody. */
export abstract class BaseHeadView<T extends SceneFighterInfo> extends NxNode {
  protected readonly portrait = this.addChild(app.uiFactory.newNxSprite(), 4)
  private target: T | undefined

  constructor() {
    super()
    this.setVisible(false)
  }

  /** Binds it to somebody else, or to nobody. */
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

  /** Shows it, as its target is now. */
  updateView() {
    if (!this.target) return
    this.setVisible(true)
    this.updateHp()
  }
  /** Until `updateView`, or until it is bound to somebody else. */
  hide() {
    this.setVisible(false)
  }

  protected abstract updateHp(): void
}
