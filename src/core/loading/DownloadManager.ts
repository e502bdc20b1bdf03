import { platform } from '../../platform/Platform'
import { app, gameData } from '../app'
import { reportFault } from '../log'
import { type DownloadCallback, DownloadQueueController, QueueIndex } from './DownloadQueueController'
import { packPath } from './packPath'
import { LoaderType } from './ResourceEntry'
import { type LoadRequest, ResourceLoader } from './ResourceLoader'

/** The loader for builds that ship few files. Missing and outdated files are downloaded first. */
export class DownloadManager extends ResourceLoader {
  readonly downloadController = new DownloadQueueController(this)
  private isAllPreload = false

  override start() {
    super.start()
    app.ticker.addFrameCallback(this.downloadController.queueTick, this.downloadController)
  }

  /** Whether the file is on this device and up to date. */
  isHasLoaded(path: string) {
    return platform.files.exists(path) && !app.versionControl.fileIsInLocal(path)
  }
  /** The path of the file, or of its pack, on the download server. */
  formatDownloadUrl(path: string) {
    return packPath(path)
  }

  protected requestLoad(request: LoadRequest) {
    const { loaderType, path, owner } = request
    if (loaderType === LoaderType.text) return this.queueMemoryLoad(request)
    if (!this.isHasLoaded(path)) return this.downloadController.downloadAndLoad(request)
    this.queueMemoryLoad(request)
    if (owner) this.downloadController.removeQuote(path, owner)
  }

  override removeQuote(path: string, owner: object, widget?: { loadPending: boolean }) {
    super.removeQuote(path, owner, widget)
    this.downloadController.removeQuote(path, owner)
  }

  /** Called when a file has arrived. Loads it for all waiting requests, the newest first. */
  downloadCB(path: string, pendingList: readonly LoadRequest[]) {
    for (const request of [...pendingList].reverse()) {
      try {
        this.queueMemoryLoad(request)
      } catch (error) {
        reportFault(`Arrival of ${path}`, error)
      }
    }
  }

  // Preloading

  /** Downloads the file without loading it. */
  preload(path: string, callback: DownloadCallback, index?: QueueIndex, toFront?: boolean) {
    if (this.isHasLoaded(path)) callback(path, true)
    else this.downloadController.preload(path, callback, index, toFront)
  }

  // Part of the agreed interface, not called yet

  /** Queues the files that a task needs and removes those that only earlier tasks needed. */
  doTaskPreload(taskId: number) {
    const { fileTemplateList } = gameData.templates
    this.downloadController.delInfoList(fileTemplateList.getListByDelTaskId(taskId), QueueIndex.tasks)
    this.downloadController.addInfoList(fileTemplateList.getListByTaskId(taskId), QueueIndex.tasks)
  }

  /** Queues the files that players of this level need. Above the highest listed level, queues all files. */
  doLevelPreload(level: number) {
    const { fileTemplateList } = gameData.templates
    const isPast = level > fileTemplateList.highestLevel
    if (isPast && this.isAllPreload) return
    this.isAllPreload = isPast
    const paths = isPast ? fileTemplateList.allFiles : fileTemplateList.getListByLevel(level)
    this.downloadController.addInfoList(paths, QueueIndex.levels)
  }
}
