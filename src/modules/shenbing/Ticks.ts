/**
 * What the player gives away at once, out of a long list: each entry follows a rule, such as the window's filters, until
 * he taps it. Those whose cells have not come into view yet count like all others.
 */
export class Ticks<T> {
  private readonly byHand = new Map<T, boolean>()

  constructor(private readonly isFit: (entry: T) => boolean) {}

  has(entry: T) {
    return this.byHand.get(entry) ?? this.isFit(entry)
  }
  toggle(entry: T) {
    this.byHand.set(entry, !this.has(entry))
  }
  /** For a new rule or a new list, the player has to choose anew. */
  followRule() {
    this.byHand.clear()
  }
}
