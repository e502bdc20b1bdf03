import { gameData } from '../../core/app'
import type { NxImageButton } from '../display/NxImageButton'
import { notifyAtEnd } from '../display/notifyAtEnd'
import type { Layout } from '../layout/layout'
import { BasePanel } from './BasePanel'

/**
 * The result of a dungeon or battle. It opens when the player leaves, is covered by the loading panel of the next map,
 * and closes by itself when the player has had time to read it.
 */
export abstract class ResultPanel<L extends Layout = Layout> extends BasePanel<L> {
  protected readonly seconds: number = 10
  private countingBtn: NxImageButton | undefined
  private readonly counter = this.newSeenCounter((left) => this.onSecond(left))

  /** Calls `open` when the panel closes, unless the player is in another dungeon by then. */
  protected openNext(open: () => void) {
    notifyAtEnd(this, () => {
      if (gameData.copyInfo.copyId <= 0) open()
    })
  }
  /** Starts the countdown until the panel closes. If there is a button, it shows the remaining seconds. */
  protected startClosing(button?: NxImageButton) {
    this.countingBtn = button
    this.counter.start(this.seconds)
  }
  protected showSeconds(left: number) {
    this.countingBtn?.setCaption(`确认(${left})`)
  }
  private onSecond(left: number) {
    this.showSeconds(left)
    if (!left) this.dispose()
  }
}
