/** How a dead role comes back. */
export const RELIVETYPE = {
  free: 1,
  /** On the spot, for ingots. */
  inPlace: 2,
  /** At the map's own place. */
  back: 3,

  /**
   * Whether the player has a choice. A map gives each option as its kind and two numbers. A free one alone is only waited
   * for when its button would come in the very second in which it is pressed by itself.
   */
  showBtnPanel(options: readonly (readonly number[])[]) {
    const [kind, untilButton, untilRelive] = options[0] ?? []
    return options.length !== 1 || (kind !== this.free && kind !== this.back) || untilButton !== untilRelive
  },
} as const
