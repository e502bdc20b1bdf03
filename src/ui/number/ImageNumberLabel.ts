import { app } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { NAMETYPE } from '../../data/types/NameType'
import { NxNode } from '../display/NxNode'
import type { NxSprite } from '../display/NxSprite'

/** Returns the picture of a character. Many styles have pictures for only some. */
function pictureOf(character: string, style: number): string | undefined {
  if (style === 0 || style > 100) return NAMETYPE.numberImageMaps[style]?.[character]
  return /[\d+]/.test(character) ? `number/number${style}_${character}.png` : undefined
}

/** A number made of pictures. The anchor refers to the whole row of digits. */
export class ImageNumberLabel extends NxNode {
  private readonly digits: NxSprite[] = []
  private text = ''
  private style = 0
  /** Style of the visible digits. */
  private shownStyle = 0
  private tint: number | undefined
  private totalWidth = 0
  private spacing = 0

  constructor() {
    super()
    this.setCascadeOpacityEnabled(true)
    this.setAnchorPoint(0.5, 0.5)
  }

  /** Takes effect with the next number. Visible digits stay as they are. */
  setType(style: number, color?: number, scale?: number) {
    this.style = style
    this.tint = color
    if (scale !== undefined) this.setScale(scale)
  }

  /** Characters without a picture are left out. */
  setNumber(value: number | string) {
    const text = String(value)
    if (text === this.text && this.style === this.shownStyle) return
    this.text = text
    this.shownStyle = this.style
    const pictures = [...text].flatMap((character) => pictureOf(character, this.style) ?? [])
    for (const [i, picture] of pictures.entries()) {
      this.digits[i] ??= this.newDigit()
      this.digits[i].setFrame(picture)
    }
    for (const digit of this.digits.splice(pictures.length).reverse()) digit.dispose()
    this.arrange()
  }
  setString(value: number | string) {
    this.setNumber(value)
  }
  getString() {
    return this.text
  }
  /** Without the label's own scale. */
  getTotalWidth() {
    return this.totalWidth
  }

  override setColor(color: number | undefined) {
    if (color === this.tint) return
    this.tint = color
    for (const digit of this.digits) digit.setColor(color ?? COLORTYPE.white)
  }
  override setAnchorPoint(x: number, y: number) {
    super.setAnchorPoint(x, y)
    this.arrange()
  }

  private newDigit() {
    const digit = this.addChild(app.uiFactory.newNxSprite())
    if (this.tint !== undefined) digit.setColor(this.tint)
    return digit
  }

  private arrange() {
    const { digits, spacing, anchorX, anchorY } = this
    const [first] = digits
    this.totalWidth = digits.reduce((width, digit) => width + digit.width + spacing, first ? -spacing : 0)
    const height = first?.height ?? 0
    let x = -this.totalWidth * anchorX
    for (const digit of digits) {
      digit.setPosition(x + digit.width / 2, height / 2 - height * anchorY)
      x += digit.width + spacing
    }
  }

  // Part of the agreed interface, not called yet

  clear() {
    for (const digit of this.digits.splice(0)) digit.dispose()
    this.text = ''
    this.totalWidth = 0
  }
}
