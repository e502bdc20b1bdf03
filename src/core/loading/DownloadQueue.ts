/** The number of waiting paths to check in each tick. */
const JUMP_COUNT_PER_FRAME = 10

interface DownloadQueueOptions {
  /** The maximum number of simultaneous downloads. */
  loaderCount: number
  /** The number of ticks before a download starts. Until then it can be cancelled. */
  delay: number
  isHasLoaded(path: string): boolean
  /** Called if the file exists already, perhaps because another pack contained it. */
  found(path: string): void
  /** Starts the download. Call `end` when it is over. */
  download(path: string): void
}

/** A download queue. Each path waits for its turn, then for a delay, and is then downloaded. */
export class DownloadQueue {
  private waitingList = new Set<string>()
  /** Paths with the number of ticks left. */
  private readonly countingList = new Map<string, number>()
  private readonly loadingList = new Set<string>()

  constructor(private readonly options: DownloadQueueOptions) {}

  has(path: string) {
    return this.waitingList.has(path) || this.countingList.has(path) || this.loadingList.has(path)
  }
  add(path: string, toFront = false) {
    if (this.has(path)) return
    if (toFront) this.waitingList = new Set([path, ...this.waitingList])
    else this.waitingList.add(path)
  }
  /** Removes a path unless its download has started. Returns whether it was removed. */
  remove(path: string) {
    return this.waitingList.delete(path) || this.countingList.delete(path)
  }
  end(path: string) {
    this.loadingList.delete(path)
  }

  /** Returns whether the queues after this one have to wait. */
  queueTick() {
    if (this.loadingList.size + this.countingList.size < this.options.loaderCount) this.takeNext()
    for (const [path, ticks] of this.countingList) {
      this.countingList.set(path, ticks - 1)
      if (ticks > 1) continue
      this.countingList.delete(path)
      this.loadingList.add(path)
      this.options.download(path)
    }
    return this.loadingList.size + this.waitingList.size > 0
  }

  /** Starts the countdown of at most one path per tick. */
  private takeNext() {
    let left = JUMP_COUNT_PER_FRAME
    for (const path of this.waitingList) {
      if (!left--) return
      this.waitingList.delete(path)
      if (!this.options.isHasLoaded(path)) {
        this.countingList.set(path, this.options.delay)
        return
      }
      this.options.found(path)
    }
  }
}
