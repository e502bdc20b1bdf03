/** The host's own screen. Players see it before the client can draw, and while it waits for packs. */
export interface UpdateView {
  setProgress(percent: number): void
  setTips(text: string): void
  /** Shows an error after which the player can only restart the client. */
  fail(text: string): void
  clear(): void
  /** Shows the view again, on top of everything. */
  show(): void
}
