import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { FileList } from '../browser/BrowserFiles'
import { type Files, highResolutionName } from '../Files'
import { PathIndex } from '../PathIndex'

/** The header of a PNG file, which is all that tests read of a picture. */
const blankPicture = new DataView(new ArrayBuffer(24))
blankPicture.setUint32(0, 0x89504e47)
blankPicture.setUint32(16, 100)
blankPicture.setUint32(20, 100)
const emptySheet = new TextEncoder().encode('{"pixelsPerPoint":1,"frames":{}}')

const promised = new Map<string, ReadonlySet<string>>()
/** The files that a server would generate on request. */
function promisedIn(folder: string) {
  const list = join(folder, 'files.json')
  const known = promised.get(folder)
  if (known || !existsSync(list)) return known
  const files: FileList = JSON.parse(readFileSync(list, 'utf8'))
  const found = new Set(Object.keys(files).filter((path) => !files[path]?.[0]))
  promised.set(folder, found)
  return found
}

/** The built content on disk. Tests can add and replace files. Pictures that a server would generate are blank. */
export class HeadlessFiles implements Files {
  /** The paths of all files that were read, in order. */
  readonly reads: string[] = []
  /** Whether the screen has two pixels per point. */
  isHighResolution = false
  private readonly written = new Map<string, Uint8Array>()
  private readonly index = new PathIndex()
  private readonly texts = new Map<string, string>()

  constructor(private readonly folder = 'dist/content') {}

  put(path: string, content: Uint8Array | string) {
    this.written.set(path, typeof content === 'string' ? new TextEncoder().encode(content) : content)
    this.index.add(path)
  }

  exists(path: string) {
    return this.index.has(path) || this.isPromised(path) || existsSync(join(this.folder, path))
  }
  async read(path: string) {
    this.reads.push(path)
    // Reads synchronously, so that a test need not wait for the disk.
    return this.written.get(path) ?? this.readContent(path)
  }
  private readContent(path: string) {
    if (!this.isPromised(path)) return new Uint8Array(readFileSync(join(this.folder, path)))
    return path.endsWith('.plist') ? emptySheet : new Uint8Array(blankPicture.buffer)
  }
  private isPromised(path: string) {
    return !!promisedIn(this.folder)?.has(path)
  }
  findHighResolution(path: string) {
    const highResolution = highResolutionName(path)
    return this.isHighResolution && this.exists(highResolution) ? highResolution : undefined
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
