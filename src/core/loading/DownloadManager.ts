import { platform } from '../../platform/Platform'
import { app, gameData } from '../app'
import { reportFault } from '../log'
import { type DownloadCallback, DownloadQueueController, QueueIndex } from './DownloadQueueController'
import { packPath } from './packPath'
import { LoaderType } from './ResourceEntry'
import { type LoadRequest, ResourceLoader } from './ResourceLoader'

/** For builds that ship little: a file that is missing or out of date is downloaded first. */
export class DownloadManager extends ResourceLoader {
  readonly downloadController = new DownloadQueueController(this)
  private isAllPreload = false

  override start() {
    super.start()
    app.ticker.addFrameCallback(this.downloadController.queueTick, this.downloadController)
  }

  /** The file is here and current. */
  isHasLoaded(path: string) {
    return platform.files.exists(path) && !app.versionControl.fileIsInLocal(path)
  }
  /** Where the download server has a file. */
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

  /** A file has arrived: what waited for it is loaded, the newest first. */
  downloadCB(path: string, pendingList: readonly LoadRequest[]) {
    for (const request of [...pendingList].reverse()) {
      try {
        this.queueMemoryLoad(request)
      } catch (error) {
        reportFault(`Arrival of ${path}`, error)
      }
    }
  }

  // Files that nobody needs yet

  /** Without loading it. */
  preload(path: string, callback: DownloadCallback, index?: QueueIndex, toFront?: boolean) {
    if (this.isHasLoaded(path)) callback(path, true)
    else this.downloadController.preload(path, callback, index, toFront)
  }

  // Agreed on, not used yet

  /** What a task will need, in place of what its forerunner would have needed. */
  doTaskPreload(taskId: number) {
    const { fileTemplateList } = gameData.templates
    this.downloadController.delInfoList(fileTemplateList.getListByDelTaskId(taskId), QueueIndex.tasks)
    this.downloadController.addInfoList(fileTemplateList.getListByTaskId(taskId), QueueIndex.tasks)
  }

  /** What a player of the level will need; past the last such level, everything. */
  doLevelPreload(level: number) {
    const { fileTemplateList } = gameData.templates
    const isPast = level > fileTemplateList.highestLevel
    if (isPast && this.isAllPreload) return
    this.isAllPreload = isPast
    const paths = isPast ? fileTemplateList.allFiles : fileTemplateList.getListByLevel(level)
    this.downloadController.addInfoList(paths, QueueIndex.levels)
  }
}
