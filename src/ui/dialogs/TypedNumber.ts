import { DELETE_KEY } from './Keypad'

interface TypedNumberOptions {
  value?: number
  minimum?: number
  maximum: number
  /** The delete key leaves the minimum; otherwise it takes the last digit back. */
  deletesAll?: boolean
  /** A digit that would lead beyond the maximum is ignored; otherwise it gives the maximum. */
  refusesMore?: boolean
  /** Where there is only room for one digit, the next one takes its place. */
  replacesDigit?: boolean
  /** What is typed may lie below the minimum, as it does on the way to a longer number. */
  typesBelow?: boolean
  /** Gets each new value. */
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
  /** A higher one counts as the maximum. */
  set(value: number) {
    const before = this.value
    this.typed = Math.min(value, this.options.maximum)
    if (this.value !== before) this.options.onChange?.(this.value)
  }
  /** Plus and minus end at the range. */
  step(by: 1 | -1) {
    const { minimum = 0, maximum } = this.options
    const next = this.value + by
    if (next >= minimum && next <= maximum) this.set(next)
  }

  /** The next key begins a new number, as if the old one were selected. */
  startOver() {
    this.isReplaced = true
  }
  /** Takes a key of a `Keypad`. False if it would have led beyond the maximum. */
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
