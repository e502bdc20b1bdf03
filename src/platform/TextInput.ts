import type { Rect, Size } from './engine/EngineNode'

/** A field that the player types into. */
export interface TextEntry {
  text: string
  /** Shown while the text is empty. */
  placeHolder: string
  /** The text is only a suggestion, which typing replaces. */
  isProposal: boolean
  /** In characters. */
  maxLength: number
  color: number
  /** Enter starts a new line instead of ending the input. */
  hasLines: boolean
  /** Enter sends the text. */
  isMessage: boolean
  /** The size of the game's window, in the same points as `area` and `fontSize`. */
  window: Size
  /** Called after every change by the player. */
  changed(text: string): void
  /** Called once when the input ends, for whatever reason. */
  ended(): void
  /** Called after `ended` if the player pressed Enter. */
  submitted(): void
}

/** The device's keyboard, with its input methods. It serves one field at a time. */
export interface TextInput {
  /** Whether the keyboard appears on the screen and covers its lower half. */
  readonly coversScreen: boolean
  /** Call this while handling a touch. Otherwise phones show no keyboard. */
  open(entry: TextEntry): void
  /** Moves the input to the place of the field, with y up. Call this whenever the field moves. */
  place(area: Rect, fontSize: number): void
  /** Replaces the text that is being typed. */
  setText(text: string): void
  /** Sets what Enter does until the next field opens. */
  awaitEnter(pressed: (() => void) | undefined): void
  close(): void
}
