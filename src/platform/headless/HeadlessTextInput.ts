import type { Rect } from '../engine/EngineNode'
import type { TextEntry, TextInput } from '../TextInput'

/** Lets tests type into the game's text fields. */
export class HeadlessTextInput implements TextInput {
  coversScreen = true
  /** The field that is open for input. */
  entry: TextEntry | undefined
  area: Rect | undefined
  text = ''
  private isMarked = false
  private onEnter: (() => void) | undefined

  /** Appends to the text, or replaces it if it is only a suggestion. Anything beyond the maximum length is cut off. */
  type(text: string) {
    if (!this.entry) throw new Error('No text field is open')
    this.replace((this.isMarked ? '' : this.text) + text)
  }
  erase(characters = 1) {
    this.replace(this.isMarked ? '' : this.text.slice(0, -characters))
  }
  pressEnter() {
    const { entry, onEnter } = this
    this.close()
    entry?.submitted()
    onEnter?.()
  }
  private replace(text: string) {
    this.isMarked = false
    this.text = text.slice(0, this.entry?.maxLength)
    this.entry?.changed(this.text)
  }

  open(entry: TextEntry) {
    this.close()
    this.onEnter = undefined
    this.entry = entry
    this.text = entry.text
    this.isMarked = entry.isProposal
  }
  place(area: Rect) {
    this.area = area
  }
  setText(text: string) {
    this.text = text
  }
  awaitEnter(pressed: (() => void) | undefined) {
    this.onEnter = pressed
  }
  close() {
    const { entry } = this
    this.entry = undefined
    entry?.ended()
  }
}
