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
  /** Before everything else that waits. */
  readonly toFront: boolean | undefined
}

/** Shows a picture that arrives later. */
export interface PictureWidget {
  /** From the request until the widget lets go. */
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
 * Turns paths and addresses into pictures, sheets, bytes, sounds and texts, and keeps each for as long as somebody holds
 * it and a while longer. A callback gets the entry, also when the load failed; for what is there already it runs before
 * the request returns. Lost pictures are asked for again while somebody holds them, and their callbacks run again then.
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
  /** A sheet by the path of its picture. Its frames can be had by name then. */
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

  /** Shows the picture on the widget, unless that has let go meanwhile. */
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

  /** Shows a frame of the sheet on the sprite, unless that has let go meanwhile. */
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
    // What an entry holds follows from its kind.
    this.requestLoad(request as LoadRequest)
  }

  protected abstract requestLoad(request: LoadRequest): void

  /** Loads a file that is there. */
  queueMemoryLoad({ loaderType, path, callback, owner, releaseType = ReleaseType.delayed, toFront }: LoadRequest) {
    const known = this.entries.get(path)
    const entry = known ?? new ResourceEntry(path, loaderType, releaseType)
    this.entries.set(path, entry)
    if (!known || known.isLost) this.enqueue(entry, toFront)
    entry.addCallback(owner, callback)
    if (entry.isLoaded) callback?.call(owner, entry)
  }
  private enqueue(entry: ResourceEntry, toFront = false) {
    entry.expect()
    if (toFront) this.startQueue.unshift(entry)
    else this.startQueue.push(entry)
  }

  /** Whether something is still on its way. */
  get isBusy() {
    return [...this.entries.values()].some(({ isLoaded }) => !isLoaded)
  }

  /** Starts a load every other frame, as many on slow pages, and lets go of what nobody has held for long enough. */
  private loaderTick(_seconds: number, frames: number) {
    const { frames2 } = app.ticker
    this.tickCount += frames
    if (this.tickCount < frames2) return
    for (; this.tickCount >= frames2; this.tickCount -= frames2) this.startQueue.shift()?.start()
    this.entries.forEach(this.review, this)
  }
  private review(entry: ResourceEntry) {
    if (entry.isExpired) this.drop(entry)
    else if (entry.isToBeRetried) this.enqueue(entry)
  }

  private drop(entry: ResourceEntry) {
    entry.dispose()
    this.entries.delete(entry.path)
    this.startQueue = this.startQueue.filter((waiting) => waiting !== entry)
  }

  // Letting go

  /** The owner does not need the resource any more. */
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

  /** Lets go of everything. */
  clear() {
    for (const entry of this.entries.values()) this.drop(entry)
  }

  // Agreed on, not used yet

  /** An HTTP answer. Without an owner it is kept, and the same address is never asked again. */
  loadText(url: string, callback: LoadCallback<string> | undefined, owner?: object) {
    this.request({ loaderType: LoaderType.text, path: url, callback, owner, releaseType: undefined, toFront: false })
  }
  releaseSheetQuote(path: string | undefined, owner: object) {
    this.releaseQuote(path, owner)
  }

  /** Lists what is held in the debug log. */
  dumpEntries(showNever = false, showCallbacks = false) {
    const lines = [...this.entries.values()].map((entry) => entry.describe(showNever, showCallbacks))
    print(['='.repeat(37), ...lines.sort()].join('\n'))
  }

  /** Sends a text, or values as "key=value&key=value". The callback gets an error or the answer. */
  async post(url: string, callback: (error: string | undefined, text?: string) => void, data?: string | PostValues) {
    // The number keeps old answers out of the way.
    const address = `${url}${url.indexOf('?') > 0 ? '&' : '?'}${platform.random()}`
    const body = typeof data === 'object' ? asPairs(data) : data
    const request = platform.request(address, { method: 'POST', headers: { 'Accept-Charset': 'utf-8' }, body })
    const answer = await request.catch(() => undefined)
    if (answer?.status === 200) callback(undefined, answer.text)
    else callback(`load ${url} failed!`)
  }
}

type PostValues = Record<string, string | number>
/** Percent-encoded, so that no value can end where another begins. */
const asPairs = (values: PostValues) =>
  Object.entries(values)
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&')
