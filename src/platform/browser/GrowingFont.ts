import wholeFont from '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-400-normal.woff2'
import { tryAgain } from '../downloads/tryAgain'
import { TextPicture } from '../engine/TextPicture'
import { fontName } from '../engine/textMetrics'
import type { Files } from '../Files'
import { type FontPart, fontParts } from '../FontPart'
import { download } from './download'

/**
 * The font of all texts, which comes in parts: the whole one would hold up the login view. Until a part is there, the
 * device's own font stands in for its characters. All of them are Chinese and equally wide, so that nothing moves.
 */
export class GrowingFont {
  private part: FontPart | undefined
  private face: FontFace | undefined
  private growth = Promise.resolve(false)

  constructor(private readonly files: Files) {}

  /** Goes on without a part that does not come; whoever needs it later asks again. False if nothing came. */
  grow(part: FontPart) {
    this.growth = this.growth.then(() => this.tryToGrow(part))
    return this.growth
  }
  private async tryToGrow(part: FontPart) {
    if (this.part && fontParts.indexOf(part) <= fontParts.indexOf(this.part)) return false
    try {
      await this.load(part)
      return true
    } catch (error) {
      console.warn('Characters are missing:', error)
      return false
    }
  }

  private async load(part: FontPart) {
    const [font, characters] = await Promise.all([
      part === 'whole' ? tryAgain(() => download(wholeFont)) : this.files.read(`res/fonts/${part}.woff2`),
      this.part && this.files.read(`res/fonts/${this.part}.txt`),
    ])
    const face = await new FontFace(fontName, font as Uint8Array<ArrayBuffer>).load()
    document.fonts.add(face)
    if (this.face) document.fonts.delete(this.face)
    this.face = face
    this.part = part
    if (characters) TextPicture.fontHasGrown(new TextDecoder().decode(characters))
  }
}
