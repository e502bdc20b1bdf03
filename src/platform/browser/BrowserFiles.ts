import { tryAgain } from '../downloads/tryAgain'
import { denseName, type Files } from '../Files'
import { PathIndex } from '../PathIndex'
import type { KeyValueStore } from '../Platform'
import { DownloadedFiles } from './DownloadedFiles'
import { download } from './download'

/** The content builder's list of everything that is shipped; the hash changes with the file. */
export type FileList = Record<string, [size: number, hash: string]>

/** Shipped files below an address, and what was downloaded since. */
export class BrowserFiles implements Files {
  private readonly list: ReadonlyMap<string, FileList[string]>
  private readonly shipped: PathIndex
  private readonly downloaded = new DownloadedFiles((path) => this.list.get(path)?.[1] ?? '')

  private constructor(
    private readonly address: string,
    list: FileList,
    private readonly texts: KeyValueStore,
    private readonly isDense: boolean,
  ) {
    this.list = new Map(Object.entries(list))
    this.shipped = new PathIndex(this.list.keys())
  }

  static async open(address: string, texts: KeyValueStore, isDense: boolean) {
    const answer = await fetch(`${address}files.json`, { cache: 'no-cache' })
    if (!answer.ok) throw new Error(`No list of files at ${address}`)
    const files = new BrowserFiles(address, await answer.json(), texts, isDense)
    await files.downloaded.open()
    return files
  }

  exists(path: string) {
    return this.shipped.has(path) || this.downloaded.has(path)
  }

  async read(path: string) {
    return (await this.downloaded.read(path)) ?? this.fetch(path)
  }

  private async fetch(path: string) {
    const [size, hash] = this.list.get(path) ?? []
    if (!hash) throw new Error('There is no such file')
    return tryAgain(async () => {
      const bytes = await download(`${this.address}${path}?${hash}`)
      if (bytes.length !== size) throw new Error(`${bytes.length} bytes arrived instead of ${size}`)
      return bytes
    })
  }

  /** Not when the plain one was downloaded, which is the newer one then. */
  denser(path: string) {
    const dense = denseName(path)
    if (!this.isDense || !this.exists(dense)) return undefined
    return this.downloaded.hasFile(path) && !this.downloaded.hasFile(dense) ? undefined : dense
  }

  write(files: ReadonlyMap<string, Uint8Array>) {
    return this.downloaded.write(files)
  }
  remove(path: string) {
    this.downloaded.remove(path)
  }

  readText(path: string) {
    return this.texts.readKV(path)
  }
  writeText(path: string, text: string) {
    this.texts.writeKV(path, text)
  }
}
