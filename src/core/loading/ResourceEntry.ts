import { engineLoader } from '../../platform/engine/EngineLoader'
import { platform } from '../../platform/Platform'
import { errorText, reportFault, reportOnce } from '../log'

/** How a resource is read. */
export const LoaderType = { image: 0, plist: 1, binary: 2, text: 3, sound: 4 } as const
export type LoaderType = (typeof LoaderType)[keyof typeof LoaderType]

export type LoadCallback<T = unknown> = (entry: ResourceEntry<T>) => void

/** Release types other than these two: ten seconds after the last owner left. */
const RELEASE_NEVER = 0
const RELEASE_AT_ONCE = 1
const RELEASE_DELAY = 10_000

/** One resource under its path, and who holds it. */
export class ResourceEntry<T = unknown> {
  /** Of a binary or a text; none when the load failed. */
  data: T | undefined
  error: string | undefined
  isLoaded = false
  /** When the last owner left, on the server's clock. */
  private releaseTime = Number.POSITIVE_INFINITY
  private owners: { owner: object | undefined; callback: LoadCallback<T> | undefined }[] = []

  constructor(
    readonly path: string,
    readonly loaderType: LoaderType,
    readonly releaseType: number,
  ) {}

  /** An owner counts once, with its first callback. */
  addCallback(owner: object | undefined, callback: LoadCallback<T> | undefined) {
    if (!this.owners.some((one) => one.owner === owner)) this.owners.push({ owner, callback })
    this.releaseTime = Number.POSITIVE_INFINITY
  }
  removeCallback(owner: object) {
    this.owners = this.owners.filter((one) => one.owner !== owner)
    if (!this.owners.length) this.releaseTime = platform.clock.elapsed()
  }

  /** Ends in `complete` whatever comes of it. */
  async start() {
    try {
      this.data = (await this.load()) as T
    } catch (error) {
      this.error = errorText(error)
      reportOnce(this.path, error)
    }
    this.complete()
  }

  private load(): Promise<unknown> {
    const { path } = this
    switch (this.loaderType) {
      case LoaderType.plist:
        return engineLoader.loadSheet(path, getPlistPath(path))
      case LoaderType.binary:
        return engineLoader.loadBinary(path)
      case LoaderType.text:
        return engineLoader.loadRemoteText(path)
      case LoaderType.sound:
        return engineLoader.loadSound(path)
      default:
        return engineLoader.loadPicture(path)
    }
  }

  /** Tells the owners, the newest first. One that lets go meanwhile is not told. */
  private complete() {
    this.isLoaded = true
    for (const one of [...this.owners].reverse()) {
      if (!this.owners.includes(one)) continue
      try {
        one.callback?.call(one.owner, this)
      } catch (error) {
        reportFault(`Arrival of ${this.path}`, error)
      }
    }
  }

  /** What could not be had is asked for again. */
  get isLost() {
    return this.error !== undefined
  }
  get isExpired() {
    return platform.clock.elapsed() - this.releaseTime > this.releaseDelay
  }
  private get releaseDelay() {
    if (this.releaseType === RELEASE_NEVER) return Number.POSITIVE_INFINITY
    return this.releaseType === RELEASE_AT_ONCE ? 0 : RELEASE_DELAY
  }

  dispose() {
    engineLoader.release(this.path)
    if (this.loaderType === LoaderType.plist) engineLoader.release(getPlistPath(this.path))
    this.owners = []
    this.data = undefined
  }

  /** A line for the debug log. */
  describe(showNever: boolean, showCallbacks: boolean) {
    const { path, releaseDelay, owners } = this
    if (this.releaseType === RELEASE_NEVER && showNever) return `${path}:never`
    if (!owners.length) {
      const left = releaseDelay - (platform.clock.elapsed() - this.releaseTime)
      return `${path}:lt:${left}--tt:${releaseDelay}`
    }
    return showCallbacks ? `${path}:cb:${owners.length}` : path
  }
}

/** The sheet's description lies beside its picture: "face.png" and "face.plist". */
const getPlistPath = (picture: string) => `${picture.slice(0, picture.includes('ccz') ? -8 : -4)}.plist`
