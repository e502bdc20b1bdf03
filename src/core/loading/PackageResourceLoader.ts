import { platform } from '../../platform/Platform'
import type { DownloadCallback } from './DownloadQueueController'
import { type LoadRequest, ResourceLoader } from './ResourceLoader'

/** Of builds that ship everything: files are loaded from where they are. */
export class PackageResourceLoader extends ResourceLoader {
  protected requestLoad(request: LoadRequest) {
    this.queueMemoryLoad(request)
  }
  /** Nothing has to come. */
  preload(path: string, callback: DownloadCallback) {
    callback(path, platform.files.exists(path))
  }
}
