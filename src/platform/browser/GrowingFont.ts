import wholeFont from '@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-400-normal.woff2'
import { tryAgain } from '../downloads/tryAgain'
import { TextPicture } from '../engine/TextPicture'
import { fontName } from '../engine/textMetrics'
import type { Files } from '../Files'
import { type FontPart, fontParts, hasOtherCharacters } from '../FontPart'
import { download } from './download'

/**
 * The font of all texts. It is loaded in parts, because the whole font would delay the login view. Until a part is
 * loaded, its characters are shown in the device's font. They are all Chinese and equally wide, so texts do not move.
 */
export class GrowingFont {
  private part: FontPart | undefined
  /** The Chinese characters of this part, once they were needed. */
  private characters: string | undefined
  private face: FontFace | undefined
  private growth = Promise.resolve(false)

  constructor(private readonly files: Files) {}

  /**
   * Loads the font up to this part. With a text, does so only if it has characters that are missing. Resolves to false
   * if nothing was added. Parts that fail are loaded by a later call.
   */
  grow(part: FontPart, text?: string) {
    this.growth = this.growth.then(() => this.tryToGrow(part, text))
    return this.growth
  }
  private async tryToGrow(part: FontPart, text?: string) {
    if (this.part && fontParts.indexOf(part) <= fontParts.indexOf(this.part)) return false
    try {
      if (text !== undefined && !hasOtherCharacters(text, await this.readCharacters())) return false
      await this.load(part)
      return true
    } catch (error) {
      console.warn('More characters of the font could not be loaded:', error)
      return false
    }
  }

  /** Resolves to the Chinese characters of the current part. */
  private async readCharacters() {
    if (!this.part) return ''
    this.characters ??= new TextDecoder().decode(await this.files.read(`res/fonts/${this.part}.txt`))
    return this.characters
  }

  private async load(part: FontPart) {
    const [font, characters] = await Promise.all([
      part === 'whole' ? tryAgain(() => download(wholeFont)) : this.files.read(`res/fonts/${part}.woff2`),
      this.readCharacters(),
    ])
    // Texts are measured without kerning. In Safari, only the font can turn it off, not the canvas.
    const options = { featureSettings: '"kern" 0' }
    const face = await new FontFace(fontName, font as Uint8Array<ArrayBuffer>, options).load()
    document.fonts.add(face)
    if (this.face) document.fonts.delete(this.face)
    this.face = face
    this.part = part
    this.characters = undefined
    if (characters) TextPicture.fontHasGrown(characters)
  }
}
