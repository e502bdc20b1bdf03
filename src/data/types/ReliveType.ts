/** How a dead role comes back. */
export const RELIVETYPE = {
  free: 1,
  /** On the spot, for ingots. */
  inPlace: 2,
  /** At the map's own place. */
  back: 3,

  /**
   * Whether the player gets buttons. A map gives each option as its kind and two numbers. A single free option is just
   * waited for when its button would appear only in the second in which the role revives by itself.
   */
  showBtnPanel(options: readonly (readonly number[])[]) {
    const [kind, untilButton, untilRelive] = options[0] ?? []
    return options.length !== 1 || (kind !== this.free && kind !== this.back) || untilButton !== untilRelive
  },
} as const
