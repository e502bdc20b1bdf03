import { app } from '../../core/app'
import { NxSprite } from '../display/NxSprite'

/** A transparent picture of the usual size, so that an empty cell can be tapped too. */
const NOTHING = 'boardNew/ui_alphaBoard.png'

/** Shows a frame of an icon sheet. Sheets are loaded when they are needed and kept only while they are shown. */
export class SheetIcon extends NxSprite {
  private sheet: string | undefined
  private iconFrame: string | undefined

  showIcon(sheet: string, frame: string) {
    if (sheet === this.sheet && frame === this.iconFrame) return
    this.clearIcon()
    this.sheet = sheet
    this.iconFrame = frame
    app.loadManager.loadSheetFrame(this, sheet, frame)
  }
  clearIcon() {
    app.loadManager.releaseWidgetQuote(this.sheet, this)
    this.sheet = undefined
    this.iconFrame = undefined
    this.setFrame(NOTHING)
  }

  override dispose() {
    this.clearIcon()
    super.dispose()
  }
}
