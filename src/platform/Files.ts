/** The client's files by path, such as "res/GameUI/ui.data". Downloaded files replace shipped ones. */
export interface Files {
  /** Whether there is a file or folder with this path. */
  exists(path: string): boolean
  /** Rejects when there is no such file. */
  read(path: string): Promise<Uint8Array>
  /**
   * The path of the same picture at two pixels per point. `undefined` if there is none or the screen does not need it.
   */
  findHighResolution(path: string): string | undefined

  // Downloads

  /** Stores files by path: all of them, or none if it is interrupted. */
  write(files: ReadonlyMap<string, Uint8Array>): Promise<void>
  remove(path: string): void

  // Small texts that the client writes itself, such as lists of versions. They are separate from the files.

  /** Returns "" if there is none. */
  readText(path: string): string
  writeText(path: string, text: string): void
}

/** The name of a picture at two pixels per point: "res/face@2x.png" for "res/face.png". */
export const highResolutionName = (path: string) => path.replace(/\.\w+$/, '@2x$&')
