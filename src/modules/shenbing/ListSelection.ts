/**
 * The selection in a long list. Each entry follows a rule, such as the filters of the window, until the player taps it.
 * This includes entries whose cells have not been in view yet.
 */
export class ListSelection<T> {
  private readonly byHand = new Map<T, boolean>()

  constructor(private readonly isFit: (entry: T) => boolean) {}

  has(entry: T) {
    return this.byHand.get(entry) ?? this.isFit(entry)
  }
  toggle(entry: T) {
    this.byHand.set(entry, !this.has(entry))
  }
  /** Forgets the taps. Call this after the rule has changed. */
  followRule() {
    this.byHand.clear()
  }
}
