/** The ways to revive. */
export const RELIVETYPE = {
  free: 1,
  /** On the spot, for ingots. */
  inPlace: 2,
  /** At the revival point of the map. */
  back: 3,

  /**
   * Whether the player gets buttons. Each option of a map consists of its type and two numbers. If the only option is
   * free and its button would appear in the same second in which the role revives automatically, the player just waits.
   */
  showBtnPanel(options: readonly (readonly number[])[]) {
    const [kind, untilButton, untilRelive] = options[0] ?? []
    return options.length !== 1 || (kind !== this.free && kind !== this.back) || untilButton !== untilRelive
  },
} as const
