import { gameData } from '../../core/app'
import type { NxImageButton } from '../display/NxImageButton'
import { tellAtEnd } from '../display/tellAtEnd'
import type { Layout } from '../layout/layout'
import { BasePanel } from './BasePanel'

/**
 * How a dungeon or a battle has ended. It comes when the player leaves, lies under the next map while that loads, and
 * closes by itself when it could be read.
 */
export abstract class ResultPanel<L extends Layout = Layout> extends BasePanel<L> {
  protected readonly seconds: number = 10
  private countingBtn: NxImageButton | undefined
  private readonly counter = this.newSeenCounter((left) => this.onSecond(left))

  /** Where it leads when it closes; whoever fights elsewhere by then is left alone. */
  protected leadOn(open: () => void) {
    tellAtEnd(this, () => {
      if (gameData.copyInfo.copyId <= 0) open()
    })
  }
  /** The button says when, unless something else does. */
  protected closeInTime(button?: NxImageButton) {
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
