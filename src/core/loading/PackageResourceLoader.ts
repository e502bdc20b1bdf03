import { type LoadRequest, ResourceLoader } from './ResourceLoader'

/** Of builds that ship everything: files are loaded from where they are. */
export class PackageResourceLoader extends ResourceLoader {
  protected requestLoad(request: LoadRequest) {
    this.queueMemoryLoad(request)
  }
}
