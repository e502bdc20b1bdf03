import { SecondCounter } from '../../core/SecondCounter'
import type { NxImageButton } from './NxImageButton'
import { setNxBtnEnabled } from './setNxBtnEnabled'

/** Lets a button rest for some seconds: it cannot be pressed, and tells behind its caption how many are left. */
export class ButtonRest extends SecondCounter {
  constructor(button: NxImageButton) {
    const caption = button.getCaption()
    super((left) => {
      button.setCaption(left ? `${caption.replace(' ', '')}(${left})` : caption)
      setNxBtnEnabled(button, !left)
    })
  }
}
