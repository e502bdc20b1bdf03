import { SecondCounter } from '../../../data/labels/SecondCounter'
import type { NxImageButton } from '../../../ui/display/NxImageButton'
import type { BasePanel } from '../../../ui/panels/BasePanel'

const SECONDS = 10

/** The panel closes by itself; the button that closes it says when. */
export function countToClose(panel: BasePanel, button: NxImageButton) {
  const counter = new SecondCounter((left) => {
    button.setCaption(`确认(${left})`)
    if (!left) panel.dispose()
  })
  panel.atEnd(() => counter.dispose())
  counter.start(SECONDS)
}
