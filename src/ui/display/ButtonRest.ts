import { SecondCounter } from '../../core/SecondCounter'
import type { NxImageButton } from './NxImageButton'
import { setNxBtnEnabled } from './setNxBtnEnabled'

/** Disables a button for some seconds and shows the remaining ones behind its caption. */
export class ButtonRest extends SecondCounter {
  constructor(button: NxImageButton) {
    const caption = button.getCaption()
    super((left) => {
      button.setCaption(left ? `${caption.replace(' ', '')}(${left})` : caption)
      setNxBtnEnabled(button, !left)
    })
  }
}
