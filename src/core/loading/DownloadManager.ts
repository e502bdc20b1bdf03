import { platform } from '../../platform/Platform'
import { app } from '../app'
import { reportOnce } from '../log'
import { LoaderType } from './ResourceEntry'
import { type LoadRequest, ResourceLoader } from './ResourceLoader'

/** Fetches files from the download server and tells `DownloadManager.downloadCB` how it went. */
export interface DownloadController {
  /** The load waits in the file's record. */
  downloadAndLoad(request: LoadRequest): void
  /** The owner does not wait for the file any more. */
  removeQuote(path: string, owner: object): void
}

/** One file on its way, and the loads that wait for it. */
export interface DownloadRecord {
  readonly resourcePath: string
  readonly isDone: boolean
  readonly pendingList: readonly LoadRequest[]
}

/** Of builds that ship little: a file that is missing or out of date is downloaded first. */
export class DownloadManager extends ResourceLoader {
  /** Without one, a missing file is like one whose download failed: nobody hears of it. */
  downloadController: DownloadController | undefined

  /** The file is here and current. */
  isHasLoaded(path: string) {
    return platform.files.exists(path) && !app.versionControl.fileIsInLocal(path)
  }

  protected requestLoad(request: LoadRequest) {
    const { loaderType, path, owner } = request
    if (loaderType === LoaderType.text) return this.queueMemoryLoad(request)
    if (!this.isHasLoaded(path)) return this.downloadController?.downloadAndLoad(request)
    this.queueMemoryLoad(request)
    if (owner) this.downloadController?.removeQuote(path, owner)
  }

  override removeQuote(path: string, owner: object, widget?: { loadPending: boolean }) {
    super.removeQuote(path, owner, widget)
    this.downloadController?.removeQuote(path, owner)
  }

  /** A download has ended: what waited for the file is loaded, the newest first. */
  downloadCB({ resourcePath, isDone, pendingList }: DownloadRecord) {
    if (!isDone) return
    for (const request of [...pendingList].reverse()) {
      try {
        this.queueMemoryLoad(request)
      } catch (error) {
        reportOnce(`Arrival of ${resourcePath}`, error)
      }
    }
    app.versionControl.setFileToLocal(resourcePath)
  }
}
