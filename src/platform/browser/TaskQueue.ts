/** Runs only a few tasks at once. When one ends, the next one starts, and urgent ones overtake the others. */
export class TaskQueue {
  private readonly urgent: (() => void)[] = []
  private readonly others: (() => void)[] = []
  private running = 0

  constructor(private readonly limit: number) {}

  async run<T>(task: () => Promise<T>, isUrgent: boolean) {
    if (this.running < this.limit) this.running++
    else await new Promise<void>((start) => (isUrgent ? this.urgent : this.others).push(start))
    try {
      return await task()
    } finally {
      const startNext = this.urgent.shift() ?? this.others.shift()
      if (startNext) startNext()
      else this.running--
    }
  }
}
