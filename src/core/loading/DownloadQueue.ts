/** Waiting paths that are looked at in a tick. */
const JUMP_COUNT_PER_FRAME = 10

interface DownloadQueueOptions {
  /** Downloads at the same time. */
  loaderCount: number
  /** Ticks between a path's turn and its download, in which it can still be called off. */
  delay: number
  isHasLoaded(path: string): boolean
  /** It is there already, perhaps out of another file's pack. */
  found(path: string): void
  /** To be ended with `end`. */
  download(path: string): void
}

/** Paths that wait, then count down, then are downloaded. */
export class DownloadQueue {
  private waitingList = new Set<string>()
  /** With the ticks that are left. */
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
  /** Whether there was something to remove; what is being downloaded stays. */
  remove(path: string) {
    return this.waitingList.delete(path) || this.countingList.delete(path)
  }
  end(path: string) {
    this.loadingList.delete(path)
  }

  /** Whether the queues behind this one have to wait. */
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

  /** At most one path a tick begins to count. */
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
