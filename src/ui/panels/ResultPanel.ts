import { app, gameData } from '../../core/app'
import { SecondCounter } from '../../data/labels/SecondCounter'
import type { NxImageButton } from '../display/NxImageButton'
import type { Layout } from '../layout/layout'
import { BasePanel } from './BasePanel'

const SECONDS = 10

/**
 * How a dungeon or a battle has ended. It comes when the player leaves, lies under the next map while that loads, and
 * closes by itself when it could be read.
 */
export abstract class ResultPanel<L extends Layout = Layout> extends BasePanel<L> {
  private countingBtn: NxImageButton | undefined
  private readonly counter = this.keep(new SecondCounter((left) => this.showSeconds(left)))

  /** The button says when. */
  protected closeInTime(button: NxImageButton) {
    this.countingBtn = button
    this.listen(app.eventBus, gameData.eventTypes.enterMapComplate, this.count)
    this.count()
  }
  private count() {
    this.counter.start(SECONDS)
  }
  private showSeconds(left: number) {
    this.countingBtn?.setCaption(`确认(${left})`)
    if (left) return
    if (app.statusOverlays.isLoading) this.count()
    else this.dispose()
  }
}
