/** The client's files by their paths ("res/GameUI/ui.data"). A downloaded file takes the place of the shipped one. */
export interface Files {
  /** A file or a folder; known at once. */
  exists(path: string): boolean
  /** Rejects when there is no such file. */
  read(path: string): Promise<Uint8Array>
  /** Where the same picture lies at two pixels a point, when there is one and the screen can show it. */
  denser(path: string): string | undefined

  // Downloads

  /** By their paths. If it is interrupted, none of them is there. */
  write(files: ReadonlyMap<string, Uint8Array>): Promise<void>
  remove(path: string): void

  // Small texts of the client's own, such as lists of versions; apart from the files

  /** "" when there is none; known at once. */
  readText(path: string): string
  writeText(path: string, text: string): void
}

/** "res/face.png" is "res/face@2x.png" there. */
export const denseName = (path: string) => path.replace(/\.\w+$/, '@2x$&')
