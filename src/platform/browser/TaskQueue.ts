/** `urgent` tasks overtake all others, `short` ones most of the `long` ones. */
export type TaskKind = 'urgent' | 'short' | 'long'

/** After so many short tasks, a long one has its turn. Otherwise a crowd of short ones would hold it up for long. */
const SHORT_IN_A_ROW = 3

/** Runs only a few tasks at once. When one ends, the next one starts. */
export class TaskQueue {
  private readonly waiting: Readonly<Record<TaskKind, (() => void)[]>> = { urgent: [], short: [], long: [] }
  private running = 0
  /** How many short tasks have started since the last long one. */
  private shortInARow = 0

  constructor(private readonly limit: number) {}

  async run<T>(task: () => Promise<T>, kind: TaskKind) {
    if (this.running < this.limit) this.running++
    else await new Promise<void>((start) => this.waiting[kind].push(start))
    try {
      return await task()
    } finally {
      const startNext = this.takeNext()
      if (startNext) startNext()
      else this.running--
    }
  }

  private takeNext() {
    const { urgent, short, long } = this.waiting
    if (urgent.length) return urgent.shift()
    const isShortNext = short.length && (this.shortInARow < SHORT_IN_A_ROW || !long.length)
    this.shortInARow = isShortNext ? this.shortInARow + 1 : 0
    return isShortNext ? short.shift() : long.shift()
  }
}
