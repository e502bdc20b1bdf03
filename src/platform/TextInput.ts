import type { Rect, Size } from './engine/EngineNode'

/** A field that the player types into. */
export interface TextEntry {
  text: string
  /** What the player writes takes its place. */
  isProposal: boolean
  /** In characters. */
  maxLength: number
  color: number
  /** Enter begins a new line; otherwise it ends the typing. */
  hasLines: boolean
  /** Enter sends it. */
  isMessage: boolean
  /** The window, in the points that `area` and `fontSize` are in. */
  window: Size
  /** After every change that the player makes. */
  changed(text: string): void
  /** Once, when the typing is over, whoever ended it. */
  ended(): void
  /** After that, if it was the player's Enter that ended it. */
  submitted(): void
}

/** The player's keyboard, with the input methods of the device. It serves one field at a time. */
export interface TextInput {
  /** A keyboard on the screen hides what lies in its lower half. */
  readonly coversScreen: boolean
  /** To be called while a touch is handled, else phones show no keyboard. */
  open(entry: TextEntry): void
  /** Where the field lies, y up; to be told whenever it moves. */
  place(area: Rect, fontSize: number): void
  /** Replaces what is being typed. */
  setText(text: string): void
  close(): void
}
