import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { denseName, type Files } from '../Files'
import { PathIndex } from '../PathIndex'

/** The built content on disk, under whatever a test puts over it. */
export class HeadlessFiles implements Files {
  /** Every path that was read, in order. */
  readonly reads: string[] = []
  /** Whether the screen shows two pixels a point. */
  isDense = false
  private readonly written = new Map<string, Uint8Array>()
  private readonly index = new PathIndex()
  private readonly texts = new Map<string, string>()

  constructor(private readonly folder = 'dist/content') {}

  put(path: string, content: Uint8Array | string) {
    this.written.set(path, typeof content === 'string' ? new TextEncoder().encode(content) : content)
    this.index.add(path)
  }

  exists(path: string) {
    return this.index.has(path) || existsSync(join(this.folder, path))
  }
  async read(path: string) {
    this.reads.push(path)
    // Read at once, so that a test need not wait for the disk.
    return this.written.get(path) ?? new Uint8Array(readFileSync(join(this.folder, path)))
  }
  denser(path: string) {
    const dense = denseName(path)
    return this.isDense && this.exists(dense) ? dense : undefined
  }

  async write(files: ReadonlyMap<string, Uint8Array>) {
    for (const [path, bytes] of files) this.put(path, bytes)
  }
  remove(path: string) {
    this.written.delete(path)
    this.index.delete(path)
  }

  readText(path: string) {
    return this.texts.get(path) ?? ''
  }
  writeText(path: string, text: string) {
    this.texts.set(path, text)
  }
}
