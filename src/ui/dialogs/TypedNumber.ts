import { DELETE_KEY } from './Keypad'

interface TypedNumberOptions {
  value?: number
  minimum?: number
  maximum: number
  /** If true, the delete key resets the number to the minimum. Otherwise it deletes the last digit. */
  deletesAll?: boolean
  /** If true, digits that would exceed the maximum are ignored. Otherwise they result in the maximum. */
  refusesMore?: boolean
  /** If true and the maximum has one digit, a new digit replaces the old one. */
  replacesDigit?: boolean
  /** If true, typed values may be below the minimum, as they are on the way to a longer number. */
  typesBelow?: boolean
  /** Called with each new value. */
  onChange?: (value: number) => void
}

/** A whole number in a range, which the player types digit by digit or changes by one. */
export class TypedNumber {
  private typed: number
  private isReplaced = false

  constructor(private readonly options: TypedNumberOptions) {
    this.typed = Math.min(options.value ?? 0, options.maximum)
  }

  get value() {
    const { minimum = 0, typesBelow = false } = this.options
    return typesBelow ? this.typed : Math.max(this.typed, minimum)
  }
  /** Higher values become the maximum. */
  set(value: number) {
    const before = this.value
    this.typed = Math.min(value, this.options.maximum)
    if (this.value !== before) this.options.onChange?.(this.value)
  }
  /** Changes the number by one, within the range. */
  step(by: 1 | -1) {
    const { minimum = 0, maximum } = this.options
    const next = this.value + by
    if (next >= minimum && next <= maximum) this.set(next)
  }

  /** Lets the next key start a new number, as if the old one were selected. */
  startOver() {
    this.isReplaced = true
  }
  /** Handles a key of a `Keypad`. Returns false if the number would exceed the maximum. */
  type(key: number) {
    const { minimum = 0, maximum, deletesAll = false, refusesMore = false, replacesDigit } = this.options
    const before = this.isReplaced || (replacesDigit && maximum <= 9) ? 0 : this.typed
    this.isReplaced = key === DELETE_KEY && deletesAll
    if (key === DELETE_KEY) {
      this.set(deletesAll ? minimum : Math.floor(before / 10))
      return true
    }
    const next = before * 10 + key
    if (next <= maximum || !refusesMore) this.set(next)
    return next <= maximum
  }
}
