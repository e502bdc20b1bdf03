/** A set of file paths that also knows their folders. */
export class PathIndex {
  private readonly files = new Set<string>()
  /** The number of files in each folder and its subfolders. */
  private readonly folders = new Map<string, number>()

  constructor(paths: Iterable<string> = []) {
    for (const path of paths) this.add(path)
  }

  has(path: string) {
    return this.files.has(path) || this.folders.has(path.replace(/\/$/, ''))
  }
  hasFile(path: string) {
    return this.files.has(path)
  }
  add(path: string) {
    if (!this.files.has(path)) this.count(path, 1)
    this.files.add(path)
  }
  delete(path: string) {
    if (this.files.delete(path)) this.count(path, -1)
  }

  private count(path: string, by: 1 | -1) {
    for (let end = path.lastIndexOf('/'); end > 0; end = path.lastIndexOf('/', end - 1)) {
      const folder = path.slice(0, end)
      const files = (this.folders.get(folder) ?? 0) + by
      if (files) this.folders.set(folder, files)
      else this.folders.delete(folder)
    }
  }
}
