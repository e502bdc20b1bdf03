import { platform } from '../../platform/Platform'
import type { DownloadCallback } from './DownloadQueueController'
import { type LoadRequest, ResourceLoader } from './ResourceLoader'

/** The loader for builds that ship all files. */
export class PackageResourceLoader extends ResourceLoader {
  protected requestLoad(request: LoadRequest) {
    this.queueMemoryLoad(request)
  }
  /** Nothing needs to be downloaded, so this calls back at once. */
  preload(path: string, callback: DownloadCallback) {
    callback(path, platform.files.exists(path))
  }
}
