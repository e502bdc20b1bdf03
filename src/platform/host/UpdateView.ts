/** What the player sees of the host's while the client cannot draw yet, or while it waits for packs. */
export interface UpdateView {
  setProgress(percent: number): void
  setTips(text: string): void
  /** Nothing more will come by itself; the player can only start anew. */
  fail(text: string): void
  clear(): void
  /** Once more over everything, after it was cleared. */
  show(): void
}
