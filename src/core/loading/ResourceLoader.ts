import { platform } from '../../platform/Platform'
import { app } from '../app'
import { print } from '../log'
import { ReleaseType } from './ReleaseType'
import { type LoadCallback, LoaderType, ResourceEntry } from './ResourceEntry'

export interface LoadRequest {
  readonly loaderType: LoaderType
  readonly path: string
  readonly callback: LoadCallback | undefined
  readonly owner: object | undefined
  readonly releaseType: number | undefined
  /** Loads this before all waiting requests. */
  readonly toFront: boolean | undefined
}

/** A widget whose picture is loaded later. */
export interface PictureWidget {
  /** True from the request until the widget releases the picture. */
  loadPending: boolean
  loadTexture?(path: string): void
  loadTextureNormal?(path: string): void
  initWithFile?(path: string): void
}
export interface FrameWidget {
  loadPending: boolean
  setFrame?(name: string): void
}

/**
 * Loads pictures, sprite sheets, bytes, sounds and texts. Each resource stays loaded as long as it has owners, and
 * usually a little longer. Callbacks receive the entry, even if the load failed. If the resource is loaded already,
 * they run before the request returns. Pictures that failed are loaded again while they have owners, and their
 * callbacks then run again.
 */
export abstract class ResourceLoader {
  private readonly entries = new Map<string, ResourceEntry>()
  private startQueue: ResourceEntry[] = []
  private tickCount = 0

  start() {
    app.ticker.addFrameCallback(this.loaderTick, this)
  }

  // Requests

  loadImage(path: string, callback: LoadCallback | undefined, owner: object, releaseType?: number, toFront?: boolean) {
    this.request({ loaderType: LoaderType.image, path, callback, owner, releaseType, toFront })
  }
  /** Loads a sprite sheet by the path of its picture. Its frames are then available by name. */
  loadPlist(path: string, callback: LoadCallback | undefined, owner: object, releaseType?: number, toFront?: boolean) {
    this.request({ loaderType: LoaderType.plist, path, callback, owner, releaseType, toFront })
  }
  loadBinary(
    path: string,
    callback: LoadCallback<Uint8Array> | undefined,
    owner: object,
    releaseType?: number,
    toFront?: boolean,
  ) {
    this.request({ loaderType: LoaderType.binary, path, callback, owner, releaseType, toFront })
  }
  loadSound(path: string, callback: LoadCallback | undefined, owner: object, releaseType?: number, toFront?: boolean) {
    this.request({ loaderType: LoaderType.sound, path, callback, owner, releaseType, toFront })
  }

  /** Shows the picture on the widget once it is loaded, unless the widget has released it by then. */
  loadWidgetTexture(
    widget: PictureWidget | undefined,
    path: string,
    callback?: () => void,
    releaseType?: number,
    toFront?: boolean,
  ) {
    if (!widget) return
    widget.loadPending = true
    const show = () => {
      if (!widget.loadPending) return
      if (widget.loadTexture) widget.loadTexture(path)
      else if (widget.loadTextureNormal) widget.loadTextureNormal(path)
      else widget.initWithFile?.(path)
      callback?.()
    }
    this.loadImage(path, show, widget, releaseType, toFront)
  }

  /** Shows a frame of the sheet on the sprite once it is loaded, unless the sprite has released it by then. */
  loadSheetFrame(
    sprite: FrameWidget | undefined,
    sheetPath: string,
    frameName: string,
    callback?: () => void,
    releaseType?: number,
    toFront?: boolean,
  ) {
    if (!sprite) return
    sprite.loadPending = true
    const show = () => {
      if (!sprite.loadPending) return
      sprite.setFrame?.(frameName)
      callback?.()
    }
    this.loadPlist(sheetPath, show, sprite, releaseType, toFront)
  }

  private request<T>(request: Omit<LoadRequest, 'callback'> & { callback: LoadCallback<T> | undefined }) {
    if (!request.owner && request.loaderType !== LoaderType.text) throw new Error('加载未设置引用对象')
    // The loader type determines the type of the data, so the cast is safe.
    this.requestLoad(request as LoadRequest)
  }

  protected abstract requestLoad(request: LoadRequest): void

  /** Loads a file that is on this device. */
  queueMemoryLoad({ loaderType, path, callback, owner, releaseType = ReleaseType.delayed, toFront }: LoadRequest) {
    const known = this.entries.get(path)
    const entry = known ?? new ResourceEntry(path, loaderType, releaseType)
    this.entries.set(path, entry)
    if (!known || known.hasFailed) this.enqueue(entry, toFront)
    entry.addCallback(owner, callback)
    if (entry.isLoaded) callback?.call(owner, entry)
  }
  private enqueue(entry: ResourceEntry, toFront = false) {
    entry.reset()
    if (toFront) this.startQueue.unshift(entry)
    else this.startQueue.push(entry)
  }

  /** Whether anything is still loading. */
  get isBusy() {
    for (const { isLoaded } of this.entries.values()) if (!isLoaded) return true
    return false
  }

  /**
   * Starts one load every two frames, and more after missed frames. Frees resources that were unused for long enough.
   */
  private loaderTick(_seconds: number, frames: number) {
    const { frames2 } = app.ticker
    this.tickCount += frames
    if (this.tickCount < frames2) return
    for (; this.tickCount >= frames2; this.tickCount -= frames2) this.startQueue.shift()?.start()
    this.entries.forEach(this.review, this)
  }
  private review(entry: ResourceEntry) {
    if (entry.isExpired) this.drop(entry)
    else if (entry.shouldRetry) this.enqueue(entry)
  }

  private drop(entry: ResourceEntry) {
    entry.dispose()
    this.entries.delete(entry.path)
    this.startQueue = this.startQueue.filter((waiting) => waiting !== entry)
  }

  // Releasing

  /** Removes an owner that does not need the resource any more. */
  removeQuote(path: string, owner: object, widget?: { loadPending: boolean }) {
    if (!owner) throw new Error('removeQuote没有引用对象')
    this.entries.get(path)?.removeCallback(owner)
    if (widget) widget.loadPending = false
  }
  releaseQuote(path: string | undefined, owner: object) {
    if (path) this.removeQuote(path, owner)
  }
  releaseWidgetQuote(path: string | undefined, widget: { loadPending: boolean }) {
    if (path) this.removeQuote(path, widget, widget)
  }

  /** Frees all resources. */
  clear() {
    for (const entry of this.entries.values()) this.drop(entry)
  }

  // Part of the agreed interface, not called yet

  /** Loads text from a URL. Without an owner, the text stays cached and is not requested again. */
  loadText(url: string, callback: LoadCallback<string> | undefined, owner?: object) {
    this.request({ loaderType: LoaderType.text, path: url, callback, owner, releaseType: undefined, toFront: false })
  }
  releaseSheetQuote(path: string | undefined, owner: object) {
    this.releaseQuote(path, owner)
  }

  /** Lists all entries in the debug log. */
  dumpEntries(showNever = false, showCallbacks = false) {
    const lines = [...this.entries.values()].map((entry) => entry.describe(showNever, showCallbacks))
    print(['='.repeat(37), ...lines.sort()].join('\n'))
  }

  /** Sends a text, or values as "key=value&key=value". Calls back with an error or with the response. */
  async post(url: string, callback: (error: string | undefined, text?: string) => void, data?: string | PostValues) {
    // The random number prevents cached responses.
    const address = `${url}${url.indexOf('?') > 0 ? '&' : '?'}${platform.random()}`
    const body = typeof data === 'object' ? asPairs(data) : data
    const request = platform.request(address, { method: 'POST', headers: { 'Accept-Charset': 'utf-8' }, body })
    const answer = await request.catch(() => undefined)
    if (answer?.status === 200) callback(undefined, answer.text)
    else callback(`load ${url} failed!`)
  }
}

type PostValues = Record<string, string | number>
/** Percent-encodes the values, which may contain "&" or "=". */
const asPairs = (values: PostValues) =>
  Object.entries(values)
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&')
