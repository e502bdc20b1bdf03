/** Everything under one set of paths ("res/GameUI/ui.data"): what was downloaded lies before what was shipped. */
export interface Files {
  /** A file or a folder; known at once. */
  exists(path: string): boolean
  /** Rejects when there is no such file. */
  read(path: string): Promise<Uint8Array>

  // Writable storage

  /** "" when there is none; known at once. */
  readText(path: string): string
  writeText(path: string, text: string): void
  write(path: string, bytes: Uint8Array): Promise<void>
  remove(path: string): void
}
