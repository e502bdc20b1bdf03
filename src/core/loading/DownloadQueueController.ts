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

/** The queues: what a player waits for, and what tasks and levels will need. */
export const QueueIndex = { loads: 1, tasks: 2, levels: 3 } as const
export type QueueIndex = (typeof QueueIndex)[keyof typeof QueueIndex]

/** Those who want to hear of a file that is not there yet. */
interface DownloadRecord {
  pendingList: LoadRequest[]
  readonly callbacks: Set<DownloadCallback>
  readonly retryPause: RetryPause
}

/** Fetches files from the download server, those that somebody waits for before the others. */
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

  /** The load goes on as soon as its file is there. */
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

  /** The owner does not wait for the file any more. Nor is it downloaded, when nobody else does. */
  removeQuote(path: string, owner: object) {
    const record = this.records.get(path)
    if (!record) return
    record.pendingList = record.pendingList.filter((waiting) => waiting.owner !== owner)
    if (record.pendingList.length || record.callbacks.size) return
    this.records.delete(path)
    for (const queue of this.queues) queue.remove(path)
  }

  /** Files that nobody waits for yet. */
  addInfoList(paths: readonly string[], index: QueueIndex) {
    for (const path of paths) this.add(path, index)
  }
  /** Unless somebody waits for them by now. */
  delInfoList(paths: readonly string[], index: QueueIndex) {
    for (const path of paths) if (!this.records.has(path)) this.queues[index - 1]?.remove(path)
  }

  /** A path moves up to the queue in which it is asked for, but never down, nor while it is being downloaded. */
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

  /** Each queue runs only while those before it have nothing to do. */
  queueTick() {
    this.queues.every((queue) => !queue.queueTick())
  }

  private async download(path: string) {
    const error = await this.fetch(path)
    this.finish(path, !error, error instanceof NoSuchFile)
  }
  /** Resolves to what has gone wrong. */
  private async fetch(path: string) {
    try {
      const wanted = this.manager.formatDownloadUrl(path)
      const address = gameData.gameConfig.downloadUrl
      const files = await fetchFiles({ address, path: wanted, seal: app.versionControl.getSeal(wanted) })
      if (!files.has(path)) throw new Error(`It is not in ${wanted}`)
      await platform.files.write(files)
      for (const arrived of files.keys()) app.versionControl.setFileToLocal(arrived)
      return undefined
    } catch (error) {
      reportOnce(`Download of ${path}`, error)
      return error ?? new Error('Unknown')
    }
  }

  /** Loads whose file could not be had go on waiting, and it is asked for again, unless the server has no such file. */
  private finish(path: string, success: boolean, isNowhere = false) {
    for (const queue of this.queues) queue.end(path)
    const { pendingList, callbacks, retryPause } = this.recordOf(path)
    if (success) this.manager.downloadCB(path, pendingList)
    if (success || isNowhere || !pendingList.length) this.records.delete(path)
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
