import { platform } from '../../platform/Platform'
import type { DownloadCallback } from './DownloadQueueController'
import { type LoadRequest, ResourceLoader } from './ResourceLoader'

/** For builds that ship everything: each file is there already. */
export class PackageResourceLoader extends ResourceLoader {
  protected requestLoad(request: LoadRequest) {
    this.queueMemoryLoad(request)
  }
  /** Nothing has to come. */
  preload(path: string, callback: DownloadCallback) {
    callback(path, platform.files.exists(path))
  }
}
