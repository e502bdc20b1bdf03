import type { Rectangle, Texture } from 'pixi.js'
import { app } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { spaced } from '../text/spaced'
import { NxImageView } from './NxImageView'
import type { NxLabel } from './NxLabel'
import type { NxSprite } from './NxSprite'

/** A picture that can be pressed, with a centred caption and, on demand, a red dot in its corner. */
export class NxImageButton extends NxImageView {
  private caption: NxLabel | undefined
  private captionColor: number = COLORTYPE.textBrown
  /** The picture to restore when the button is usable again. `undefined` while it is usable. */
  private enabledPicture: Texture | undefined
  private redDot: NxSprite | undefined

  setCaption(text = '', fontSize = this.caption?.getFontSize(), color: number = COLORTYPE.textBrown) {
    this.caption ??= this.addChild(app.uiFactory.newNxLabel(fontSize))
    this.captionColor = color
    this.colorCaption()
    if (fontSize) this.caption.setFontSize(fontSize)
    this.caption.setString(spaced(text))
    this.center()
  }
  getCaption() {
    return this.caption?.getString() ?? ''
  }
  /** Shows the button as a tab. Like those of other tabs, its caption has no space. */
  showAsTab(isSelected: boolean, selectedFrame: string, plainFrame: string) {
    this.setFrame(isSelected ? selectedFrame : plainFrame)
    this.captionColor = isSelected ? COLORTYPE.tabSelected : COLORTYPE.tabPlain
    this.colorCaption()
    this.caption?.setString(this.getCaption().replace(' ', ''))
  }
  override setContentSize(width: number, height: number) {
    super.setContentSize(width, height)
    this.center()
  }
  protected override fit(original: Rectangle) {
    super.fit(original)
    this.center()
  }
  private center() {
    this.caption?.setPosition(this.width / 2, this.height / 2)
  }

  /**
   * Changes only the look. A button that is usable again gets its old look back. Windows call `setNxBtnEnabled` or
   * `setGray`.
   */
  setUsable(isUsable: boolean, disabledFrame: string) {
    if (!isUsable) {
      this.enabledPicture ??= this.texture
      this.setFrame(disabledFrame)
    } else if (this.enabledPicture) {
      this.showPicture(this.enabledPicture)
      this.enabledPicture = undefined
    }
    this.colorCaption()
  }
  private colorCaption() {
    this.caption?.setColor(this.enabledPicture ? COLORTYPE.grayWhite : this.captionColor)
  }

  /** Shows a red dot for true and for any count except 0. */
  setRedDot(value: boolean | number) {
    if (!value) {
      this.redDot?.dispose()
      this.redDot = undefined
      return
    }
    if (this.redDot) return
    this.redDot = this.addChild(app.uiFactory.newNxSprite(), 99)
    this.redDot.setFrame('flagNew/ui_flagImg1.png')
    this.redDot.setPosition(this.width - this.redDot.width / 2, this.height - this.redDot.height / 2)
  }

  override resetForReuse() {
    this.redDot = undefined
    this.caption = undefined
    this.enabledPicture = undefined
    super.resetForReuse()
  }
}
