import { app } from '../core/app'
import type { DownloadCallback, QueueIndex } from '../core/loading/DownloadQueueController'
import { COMMONSTATICTYPE } from '../data/types/CommonStaticType'
import { SOUNDTYPE } from '../data/types/SoundType'

/** Maximum number of files that are waiting for their delay or are loading. */
const MAX_PRELOAD_COUNT = 3
const SOUNDS_AT_ONCE = 5
/**
 * Ticks. A client that has been loading for so long counts as idle, because a file may hang, and in a crowd there is
 * always something to load.
 */
const LONGEST_LOADING = 1800

interface PreLoadOptions {
  /** Delay in ticks, counted from the file's turn. Without a delay, the file is loaded at once. */
  delay?: number
  listIndex?: QueueIndex
}
interface PreLoadItemInfo {
  readonly callbacks: Set<DownloadCallback>
  readonly listIndex: QueueIndex | undefined
  delay: number
}

/** Downloads files to this device before they are needed, a few at a time. */
export class PreLoadManager {
  /** By path, in the order in which they will be loaded. */
  private readonly items = new Map<string, PreLoadItemInfo>()
  private soundsList: number[] = []
  private readonly idleTasks: (() => void)[] = []
  /** Ticks for which files have been loading without a pause while the player was not waiting. */
  private loadingTicks = 0

  start() {
    app.ticker.addFrameCallback(this.preloadTick, this)
  }

  /** Whether nothing is loading, `whenIdle` has run everything, and the player is not waiting for anything. */
  get isIdle() {
    return !this.idleTasks.length && this.isQuiet
  }
  private get isQuiet() {
    const isLoading = app.loadManager.isBusy && this.loadingTicks < LONGEST_LOADING
    return !isLoading && !app.statusOverlays.isPlayerWaiting
  }
  /**
   * Runs a function once the client is idle. Load files this way that are only needed later, because on a slow network
   * they would delay everything that the player waits for.
   */
  whenIdle(run: () => void) {
    this.idleTasks.push(run)
  }

  /** Loads the sounds of the interface, so that they play without delay even the first time. */
  preloadSounds() {
    this.soundsList = Object.values(SOUNDTYPE).filter((id) => typeof id === 'number')
    this.whenIdle(() => this.preloadNextSounds())
  }
  private preloadNextSounds() {
    for (const id of this.soundsList.splice(-SOUNDS_AT_ONCE).reverse()) {
      const load: DownloadCallback = (path, success) => {
        if (success) app.loadManager.loadSound(path, undefined, this, COMMONSTATICTYPE.releaseNever)
      }
      app.loadManager.preload(app.resourcePaths.getSoundPath(id), load)
    }
    if (this.soundsList.length) this.whenIdle(() => this.preloadNextSounds())
  }

  // Part of the agreed interface, not called yet

  load(path: string, callback: DownloadCallback, { delay = 0, listIndex }: PreLoadOptions = {}) {
    const item = this.items.get(path) ?? { callbacks: new Set(), listIndex, delay }
    this.items.set(path, item)
    item.callbacks.add(callback)
    if (delay) item.delay = delay
    if (!item.delay) this.fetch(path, item)
  }
  private preloadTick(_seconds: number, frames: number) {
    const { loadManager, statusOverlays } = app
    this.loadingTicks = loadManager.isBusy && !statusOverlays.isPlayerWaiting ? this.loadingTicks + frames : 0
    if (this.idleTasks.length && this.isQuiet) this.idleTasks.shift()?.()
    let places = MAX_PRELOAD_COUNT
    for (const [path, item] of this.items) {
      if (!places--) return
      if (item.delay && !--item.delay) this.fetch(path, item)
    }
  }
  private fetch(path: string, { listIndex }: PreLoadItemInfo) {
    app.loadManager.preload(path, this.preloadSingleComplete, listIndex)
  }
  private readonly preloadSingleComplete: DownloadCallback = (path, success) => {
    const callbacks = this.items.get(path)?.callbacks ?? []
    this.items.delete(path)
    for (const callback of callbacks) callback(path, success)
  }
}
