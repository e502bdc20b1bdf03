import { engineLoader } from '../../platform/engine/EngineLoader'
import { platform } from '../../platform/Platform'
import { errorText, reportFault, reportOnce } from '../log'
import { ReleaseType } from './ReleaseType'
import { RetryPause } from './RetryPause'

/** The type of a resource. */
export const LoaderType = { image: 0, plist: 1, binary: 2, text: 3, sound: 4 } as const
export type LoaderType = (typeof LoaderType)[keyof typeof LoaderType]

export type LoadCallback<T = unknown> = (entry: ResourceEntry<T>) => void

/** Milliseconds. Applies to all release types except `never` and `atOnce`. */
const RELEASE_DELAY = 10_000

interface Owner<T> {
  owner: object | undefined
  callback: LoadCallback<T> | undefined
  /** The owner has been told that the load failed. From now on it is only told about success. */
  knowsOfFailure: boolean
}

/** A resource and its current owners. */
export class ResourceEntry<T = unknown> {
  /** The content of a binary or text. `undefined` if the load failed. */
  data: T | undefined
  error: string | undefined
  isLoaded = false
  /** When the last owner released the resource. */
  private releaseTime = Number.POSITIVE_INFINITY
  private readonly retryPause = new RetryPause()
  private retryTime = 0
  private owners: Owner<T>[] = []

  constructor(
    readonly path: string,
    readonly loaderType: LoaderType,
    readonly releaseType: number,
  ) {}

  /** Adds each owner once, with its first callback. After a failed load, a new callback replaces it. */
  addCallback(owner: object | undefined, callback: LoadCallback<T> | undefined) {
    this.owners = this.owners.filter((record) => record.owner !== owner || !record.knowsOfFailure)
    if (!this.owners.some((record) => record.owner === owner))
      this.owners.push({ owner, callback, knowsOfFailure: false })
    this.releaseTime = Number.POSITIVE_INFINITY
  }
  removeCallback(owner: object) {
    this.owners = this.owners.filter((record) => record.owner !== owner)
    if (!this.owners.length) this.releaseTime = platform.clock.elapsed()
  }

  /** Call this before each `start`. */
  reset() {
    this.isLoaded = false
    this.error = undefined
  }
  /** Loads the resource and then calls `complete`, even after an error. */
  async start() {
    try {
      this.data = (await this.load()) as T
    } catch (error) {
      this.error = errorText(error)
      this.retryTime = platform.clock.elapsed() + this.retryPause.next()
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

  /** Calls the owners back, the newest first. Skips owners that are removed meanwhile. */
  private complete() {
    this.isLoaded = true
    for (const record of [...this.owners].reverse()) {
      if (!this.owners.includes(record) || (this.hasFailed && record.knowsOfFailure)) continue
      record.knowsOfFailure = this.hasFailed
      try {
        record.callback?.call(record.owner, this)
      } catch (error) {
        reportFault(`Arrival of ${this.path}`, error)
      }
    }
  }

  get hasFailed() {
    return this.error !== undefined
  }
  /** Pictures that failed to load are loaded again as long as they have owners. */
  get shouldRetry() {
    if (!this.hasFailed || !this.owners.length || platform.clock.elapsed() < this.retryTime) return false
    const isPicture = this.loaderType === LoaderType.image || this.loaderType === LoaderType.plist
    return isPicture && platform.files.exists(this.path)
  }
  get isExpired() {
    return !this.owners.length && platform.clock.elapsed() - this.releaseTime > this.releaseDelay
  }
  private get releaseDelay() {
    if (this.releaseType === ReleaseType.never) return Number.POSITIVE_INFINITY
    return this.releaseType === ReleaseType.atOnce ? 0 : RELEASE_DELAY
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
    if (this.releaseType === ReleaseType.never && showNever) return `${path}:never`
    if (!owners.length) {
      const left = releaseDelay - (platform.clock.elapsed() - this.releaseTime)
      return `${path}:lt:${left}--tt:${releaseDelay}`
    }
    return showCallbacks ? `${path}:cb:${owners.length}` : path
  }
}

/** The sheet's description is next to its picture: "face.png" and "face.plist". */
const getPlistPath = (picture: string) => `${picture.slice(0, picture.includes('ccz') ? -8 : -4)}.plist`
