import { NoSuchFile } from '../downloads/NoSuchFile'
import { tryAgain } from '../downloads/tryAgain'
import { type Files, highResolutionName } from '../Files'
import { PathIndex } from '../PathIndex'
import type { KeyValueStore } from '../Platform'
import { DownloadedFiles } from './DownloadedFiles'
import { download } from './download'
import { downloadJson } from './downloadJson'
import { findNewestList, runningList } from './pageList'
import { TaskQueue } from './TaskQueue'
import { versionedName } from './versionedName'

/**
 * The list of all shipped files, written by the content builder. The hash changes with the file. Size 0 = the server
 * generates the file on request, and the hash only identifies the version.
 */
export type FileList = Record<string, [size: number, hash: string]>

/**
 * On a slow network, files that load at once delay each other, and browsers send all requests at once if the host uses
 * HTTP/2.
 */
const MAX_DOWNLOADS = 4

/** The files shipped at an address, and those downloaded since. */
export class BrowserFiles implements Files {
  private list: ReadonlyMap<string, FileList[string]> = new Map()
  private shipped = new PathIndex()
  private listArrival: Promise<void> | undefined
  /** Files that were requested before the client reads them. */
  private readonly early = new Map<string, Promise<Uint8Array>>()
  private readonly downloaded = new DownloadedFiles((path) => this.list.get(path)?.[1] ?? '')
  private readonly downloads = new TaskQueue(MAX_DOWNLOADS)

  private constructor(
    private readonly address: string,
    private readonly texts: KeyValueStore,
    private readonly isHighResolution: () => boolean,
  ) {}

  static async open(address: string, texts: KeyValueStore, isHighResolution: () => boolean) {
    const files = new BrowserFiles(address, texts, isHighResolution)
    await files.readList(runningList())
    await files.downloaded.open()
    return files
  }

  private async readList(name: string) {
    const list: FileList = await downloadJson(this.address + name)
    this.list = new Map(Object.entries(list))
    this.shipped = new PathIndex(this.list.keys())
  }
  /** Loads the newest list, once for all files that are missing at the same time. */
  private renewList() {
    this.listArrival ??= findNewestList()
      .then((name) => this.readList(name))
      .finally(() => {
        this.listArrival = undefined
      })
    return this.listArrival
  }

  exists(path: string) {
    return this.shipped.has(path) || this.downloaded.has(path)
  }

  async read(path: string) {
    const early = this.early.get(path)
    this.early.delete(path)
    return early ?? (await this.downloaded.read(path)) ?? this.fetch(path)
  }
  /** Requests files at once that the client will read one after the other. */
  fetchEarly(paths: readonly string[]) {
    for (const path of paths) {
      const wanted = this.findHighResolution(path) ?? path
      if (!this.shipped.hasFile(wanted) || this.downloaded.hasFile(wanted)) continue
      const arrival = this.fetch(wanted)
      // `read` reports the error.
      arrival.catch(() => {})
      this.early.set(wanted, arrival)
    }
  }

  private async fetch(path: string): Promise<Uint8Array> {
    const listed = this.list.get(path)
    if (!listed) throw new NoSuchFile('It is not in the list of files')
    try {
      return await this.fetchVersion(path, listed)
    } catch (error) {
      if (!(error instanceof NoSuchFile)) throw error
      // The host may have replaced this version since the page was opened.
      await this.renewList()
      if (this.list.get(path)?.[1] === listed[1]) throw error
      return this.fetch(path)
    }
  }
  private fetchVersion(path: string, [size, hash]: FileList[string]) {
    let cache: RequestCache = 'default'
    return tryAgain(async () => {
      const load = () => download(this.address + versionedName(path, hash), undefined, cache)
      const bytes = await this.downloads.run(load, this.isAwaited(path))
      if (!size || (bytes.length === size && (await hasHash(bytes, hash)))) return bytes
      if (cache === 'reload') throw new NoSuchFile('The server has another version')
      // The browser may have cached a damaged copy.
      cache = 'reload'
      throw new Error('The downloaded file differs from the one in the list')
    })
  }

  /**
   * Whether a file overtakes others. Without the ground and the pictures of an open window, players see a black screen.
   * Overviews of maps can wait, and so can sheets, which contain the pictures of many windows.
   */
  private isAwaited(path: string) {
    const isSheet = this.exists(path.replace(/(@2x)?\.\w+$/, '.plist'))
    return /^res\/(imgs\/map|GameUI\/outPic\/(?!worldMap))/.test(path) && !isSheet
  }

  /** Returns `undefined` if only the plain picture was downloaded, because that one is newer. */
  findHighResolution(path: string) {
    const highResolution = highResolutionName(path)
    if (!this.isHighResolution() || !this.exists(highResolution)) return undefined
    return this.downloaded.hasFile(path) && !this.downloaded.hasFile(highResolution) ? undefined : highResolution
  }

  async write(files: ReadonlyMap<string, Uint8Array>) {
    this.downloaded.write(files)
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

/** Browsers compute hashes only on secure pages. On others, checking the size has to do. */
async function hasHash(bytes: Uint8Array<ArrayBuffer>, hash: string) {
  if (!globalThis.crypto.subtle) return true
  const digest = new Uint8Array(await crypto.subtle.digest('SHA-1', bytes))
  return Array.from(digest, (byte) => byte.toString(16).padStart(2, '0'))
    .join('')
    .startsWith(hash)
}
