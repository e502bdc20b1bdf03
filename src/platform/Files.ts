/** Everything under one set of paths ("res/GameUI/ui.data"): what was downloaded lies before what was shipped. */
export interface Files {
  /** A file or a folder; known at once. */
  exists(path: string): boolean
  /** Rejects when there is no such file. */
  read(path: string): Promise<Uint8Array>
  /** Where the same picture lies at two pixels a point, when there is one and the screen can show it. */
  denser(path: string): string | undefined

  // Downloads

  /** By their paths; after a break, all of them are there or none. */
  write(files: ReadonlyMap<string, Uint8Array>): Promise<void>
  remove(path: string): void

  // Small texts of the client's own, such as lists of versions; apart from the files

  /** "" when there is none; known at once. */
  readText(path: string): string
  writeText(path: string, text: string): void
}

/** "res/face.png" is "res/face@2x.png" there. */
export const denseName = (path: string) => path.replace(/\.\w+$/, '@2x$&')
