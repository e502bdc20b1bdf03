import { fetchFiles } from '../../platform/downloads/fetchFiles'
import { NoSuchFile } from '../../platform/downloads/NoSuchFile'
import { platform } from '../../platform/Platform'
import { after } from '../after'
import { app, gameData } from '../app'
import { reportFault, reportOnce } from '../log'
import type { DownloadManager } from './DownloadManager'
import { DownloadQueue } from './DownloadQueue'
import type { LoadRequest } from './ResourceLoader'
import { RetryPause } from './RetryPause'

export type DownloadCallback = (path: string, success: boolean) => void

/** The queues by priority: files that are needed now, files for later tasks, files for later levels. */
export const QueueIndex = { loads: 1, tasks: 2, levels: 3 } as const
export type QueueIndex = (typeof QueueIndex)[keyof typeof QueueIndex]

/** The requests and callbacks that wait for a file. */
interface DownloadRecord {
  pendingList: LoadRequest[]
  readonly callbacks: Set<DownloadCallback>
  readonly retryPause: RetryPause
}

/** Downloads files. Those that are needed now come before those that are preloaded. */
export class DownloadQueueController {
  private readonly queues: readonly DownloadQueue[]
  private readonly records = new Map<string, DownloadRecord>()

  constructor(private readonly manager: DownloadManager) {
    const limits = [
      { loaderCount: 3, delay: 10 },
      { loaderCount: 1, delay: 30 },
      { loaderCount: 1, delay: 60 },
    ]
    this.queues = limits.map(
      (limit) =>
        new DownloadQueue({
          ...limit,
          isHasLoaded: (path) => manager.isHasLoaded(path),
          found: (path) => this.finish(path, true),
          download: (path) => this.download(path),
        }),
    )
  }

  /** Downloads the file, then loads it. */
  downloadAndLoad(request: LoadRequest) {
    const { path, owner } = request
    this.add(path, QueueIndex.loads, request.toFront)
    const { pendingList } = this.recordOf(path)
    if (!pendingList.some((waiting) => waiting.owner === owner)) pendingList.push(request)
  }
  preload(path: string, callback: DownloadCallback, index: QueueIndex = QueueIndex.loads, toFront = false) {
    this.add(path, index, toFront)
    this.recordOf(path).callbacks.add(callback)
  }

  /** Removes the owner's request. Cancels the download if nothing else waits for the file. */
  removeQuote(path: string, owner: object) {
    const record = this.records.get(path)
    if (!record) return
    record.pendingList = record.pendingList.filter((waiting) => waiting.owner !== owner)
    if (record.pendingList.length || record.callbacks.size) return
    this.records.delete(path)
    for (const queue of this.queues) queue.remove(path)
  }

  /** Queues files that are not needed yet. */
  addInfoList(paths: readonly string[], index: QueueIndex) {
    for (const path of paths) this.add(path, index)
  }
  /** Removes files from the queue, except those that are needed by now. */
  delInfoList(paths: readonly string[], index: QueueIndex) {
    for (const path of paths) if (!this.records.has(path)) this.queues[index - 1]?.remove(path)
  }

  /** A path can move to a queue with a higher priority, but not to a lower one and not during its download. */
  private add(path: string, index: QueueIndex, toFront = false) {
    const place = index - 1
    const known = this.queues.findIndex((queue) => queue.has(path))
    if (known >= 0 && (known <= place || !this.queues[known]?.remove(path))) return
    this.queues[place]?.add(path, toFront)
  }
  private recordOf(path: string) {
    const record = this.records.get(path) ?? { pendingList: [], callbacks: new Set(), retryPause: new RetryPause() }
    this.records.set(path, record)
    return record
  }

  /** Each queue runs only while the ones before it are idle. */
  queueTick() {
    this.queues.every((queue) => !queue.queueTick())
  }

  private async download(path: string) {
    const error = await this.fetch(path)
    this.finish(path, !error, error instanceof NoSuchFile)
  }
  /** Resolves to the error, or to `undefined` on success. */
  private async fetch(path: string) {
    try {
      const wanted = this.manager.formatDownloadUrl(path)
      const address = gameData.gameConfig.downloadUrl
      const files = await fetchFiles({ address, path: wanted, seal: app.versionControl.getSeal(wanted) })
      if (!files.has(path)) throw new Error(`${wanted} does not contain this file`)
      await platform.files.write(files)
      for (const arrived of files.keys()) app.versionControl.setFileToLocal(arrived)
      return undefined
    } catch (error) {
      reportOnce(`Download of ${path}`, error)
      return error ?? new Error('Unknown')
    }
  }

  /**
   * After a failed download, requests keep waiting and the download is repeated later, unless the server does not have
   * the file.
   */
  private finish(path: string, success: boolean, isMissing = false) {
    for (const queue of this.queues) queue.end(path)
    const { pendingList, callbacks, retryPause } = this.recordOf(path)
    if (success) this.manager.downloadCB(path, pendingList)
    if (success || isMissing || !pendingList.length) this.records.delete(path)
    else after(retryPause.next(), () => this.records.has(path) && this.add(path, QueueIndex.loads))
    for (const callback of callbacks) {
      callbacks.delete(callback)
      try {
        callback(path, success)
      } catch (error) {
        reportFault(`Arrival of ${path}`, error)
      }
    }
  }
}
