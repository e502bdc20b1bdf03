import { gameData } from '../../../core/app'
import type { Layout } from '../../../ui/layout/layout'
import { BaseFollowPanel } from '../BaseFollowPanel'
import { CopyStarView } from '../CopyStarView'

/** The panel of a dungeon that is rated with stars. */
export abstract class StarFollowPanel<L extends Layout> extends BaseFollowPanel<L> {
  /** Height at which the stars land. */
  protected abstract readonly starY: number
  private starView: CopyStarView | undefined

  override prepare() {
    super.prepare()
    this.updateTarget()
    this.listen(this.copySceneInfo, gameData.eventTypes.copy_waveUpdate, this.updateTarget)
  }
  protected abstract updateTarget(): void
  protected override monsterUpdate() {
    this.updateTarget()
  }

  protected override initTimeComplate() {
    super.initTimeComplate()
    this.starView = this.addChild(new CopyStarView(this.copySceneInfo))
    this.starView.setPositionY(this.starY)
  }
  protected override copyFinishUpdate() {
    this.starView?.stopTime()
  }
}
