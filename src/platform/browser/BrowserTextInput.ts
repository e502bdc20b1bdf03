import type { Rect } from '../engine/EngineNode'
import { cssColor } from '../engine/TextPicture'
import { fontFamily } from '../engine/textMetrics'
import type { TextEntry, TextInput } from '../TextInput'

/** Milliseconds. Browsers send a mouse press this soon after a tap, which would close the keyboard again. */
const TAP_TIME = 500
/** The key code of all keys that an input method handles. */
const INPUT_METHOD_KEY = 229

/** Places a real input element over the field, so that phone keyboards and input methods work as usual. */
export class BrowserTextInput implements TextInput {
  readonly coversScreen = matchMedia('(pointer: coarse)').matches
  private readonly line = document.createElement('input')
  private readonly lines = document.createElement('textarea')
  /** The element in use, either `line` or `lines`. */
  private element: HTMLInputElement | HTMLTextAreaElement = this.line
  private entry: TextEntry | undefined
  private onEnter: (() => void) | undefined
  private openedAt = 0
  /** The input is open, but `place` was not called yet. */
  private isUnplaced = false

  constructor() {
    this.prepare(this.line)
    this.prepare(this.lines)
    this.line.addEventListener('keydown', ({ key, keyCode, isComposing }) => {
      // Enter can also confirm what an input method has composed. Safari then reports the end of composing first.
      if (key !== 'Enter' || isComposing || keyCode === INPUT_METHOD_KEY) return
      const { entry } = this
      this.close()
      entry?.submitted()
    })
    window.addEventListener('keydown', ({ key, target, repeat }) => {
      // A key that is held down repeats its event.
      if (key === 'Enter' && !repeat && target !== this.line) this.onEnter?.()
    })
    const isJustOpened = () => this.entry && performance.now() - this.openedAt < TAP_TIME
    window.addEventListener('mousedown', (event) => {
      if (isJustOpened() && event.target !== this.element) event.preventDefault()
    })
    // A touch beside the field closes the keyboard. On iPhones, taps on a canvas do not end the input by themselves.
    window.addEventListener('touchstart', ({ target }) => {
      if (!isJustOpened() && target !== this.element) this.close()
    })
  }
  private prepare(element: HTMLInputElement | HTMLTextAreaElement) {
    element.autocomplete = 'off'
    element.autocapitalize = 'off'
    element.setAttribute('autocorrect', 'off')
    element.spellcheck = false
    Object.assign(element.style, {
      position: 'fixed',
      left: '0',
      top: '0',
      padding: '0',
      border: '0',
      outline: 'none',
      resize: 'none',
      background: 'none',
      transformOrigin: '0 0',
      userSelect: 'text',
      webkitUserSelect: 'text',
    })
    element.addEventListener('input', () => this.entry?.changed(element.value))
    element.addEventListener('blur', () => this.close())
  }

  open(entry: TextEntry) {
    this.close()
    this.onEnter = undefined
    this.entry = entry
    this.openedAt = performance.now()
    this.isUnplaced = true
    const element = entry.hasLines ? this.lines : this.line
    this.element = element
    element.value = entry.text
    element.placeholder = entry.placeHolder
    element.enterKeyHint = entry.hasLines ? 'enter' : entry.isMessage ? 'send' : 'done'
    element.maxLength = entry.maxLength
    element.style.color = cssColor(entry.color)
    document.body.append(element)
    element.focus({ preventScroll: true })
    if (entry.isProposal) element.select()
  }

  /**
   * Scales the element as a whole and keeps its font size in points, because phones zoom into fields with small text.
   */
  place({ x, y, width, height }: Rect, fontSize: number) {
    const window = document.querySelector('#window')?.getBoundingClientRect()
    if (!window || !this.entry) return
    const scale = window.width / this.entry.window.width
    const left = window.left + x * scale
    const top = window.bottom - (y + height) * scale
    Object.assign(this.element.style, {
      width: `${width}px`,
      height: `${height}px`,
      font: `${fontSize}px/1.25 ${fontFamily}`,
      transform: `translate(${left}px, ${top}px) scale(${scale})`,
    })
    // Scroll to the end of a long text, where the player continues.
    if (this.isUnplaced) this.element.scrollTo(this.element.scrollWidth, this.element.scrollHeight)
    this.isUnplaced = false
  }

  setText(text: string) {
    if (this.element.value !== text) this.element.value = text
  }

  awaitEnter(pressed: (() => void) | undefined) {
    this.onEnter = pressed
  }

  close() {
    const { entry } = this
    this.entry = undefined
    if (!entry) return
    this.element.remove()
    entry.ended()
  }
}
