import { app, gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import { SecondCounter } from '../../data/labels/SecondCounter'
import { platform } from '../../platform/Platform'
import type { NxImageButton } from '../display/NxImageButton'
import { onPress } from '../display/onPress'
import { setNxBtnEnabled } from '../display/setNxBtnEnabled'

/** Seconds. */
const REST = 5

/** When each bag was last sorted. */
const stamps = {
  [BAGTYPE.main]: 'timeStampBag',
  [BAGTYPE.warehouse]: 'timeStampCangku',
} as const

/** Makes a button sort a bag. It rests after that, and with it all others that sort the same bag. */
export class SortButton {
  private readonly counter = new SecondCounter((left) => this.showRest(left))

  constructor(
    private readonly button: NxImageButton,
    private readonly bagType: keyof typeof stamps,
    private readonly caption: string,
  ) {
    button.setCaption(caption)
    onPress(button, () => this.sort())
    this.checkZhengBtn()
  }

  private sort() {
    gameData[stamps[this.bagType]] = platform.clock.elapsed()
    this.checkZhengBtn()
    app.selfDataMessageSender.sendBagZhengli(this.bagType)
  }

  /** Whenever it shows again: another one may have been pressed. */
  checkZhengBtn() {
    const sorted = gameData[stamps[this.bagType]]
    const left = sorted && REST - (platform.clock.elapsed() - sorted) / 1000
    if (left > 0) this.counter.start(left)
  }
  private showRest(left: number) {
    setNxBtnEnabled(this.button, !left, 1)
    this.button.setCaption(left ? `${this.caption.replace(' ', '')}(${left})` : this.caption)
  }

  dispose() {
    this.counter.dispose()
  }
}
