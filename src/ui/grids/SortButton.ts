import { app, gameData } from '../../core/app'
import { MS } from '../../core/utils/times'
import { BAGTYPE } from '../../data/bag/BagType'
import { platform } from '../../platform/Platform'
import { ButtonRest } from '../display/ButtonRest'
import type { NxImageButton } from '../display/NxImageButton'
import { onPress } from '../display/onPress'

/** Seconds. */
const REST_TIME = 5

/** Names of the fields with the last time that each bag was sorted. */
const stamps = {
  [BAGTYPE.main]: 'timeStampBag',
  [BAGTYPE.warehouse]: 'timeStampCangku',
} as const

/** Makes a button sort a bag. After that, all buttons for the same bag are disabled for some seconds. */
export class SortButton {
  private readonly rest: ButtonRest

  constructor(
    button: NxImageButton,
    private readonly bagType: keyof typeof stamps,
    caption: string,
  ) {
    button.setCaption(caption)
    this.rest = new ButtonRest(button)
    onPress(button, () => this.sort())
    this.checkZhengBtn()
  }

  private sort() {
    gameData[stamps[this.bagType]] = platform.clock.elapsed()
    this.checkZhengBtn()
    app.selfDataMessageSender.sendBagZhengli(this.bagType)
  }

  /** Call this whenever the button is shown again, because another one may have been pressed. */
  checkZhengBtn() {
    const sorted = gameData[stamps[this.bagType]]
    const left = sorted && REST_TIME - (platform.clock.elapsed() - sorted) / MS.second
    if (left > 0) this.rest.start(left)
  }

  dispose() {
    this.rest.dispose()
  }
}
