import type { ByteArray } from '../../core/ByteArray'
import type { AnyKind, ValueOf } from '../../core/kinds'

/**
 * The base of every configuration table: reads its records a batch at a time and files each where its readers look.
 * The records are shared; whoever looks one up treats it as read-only.
 */
export abstract class TemplateList<K extends AnyKind = AnyKind> {
  recordCount = 0
  parsedCount = 0
  isComplete = false
  private data: ByteArray | undefined

  /** The record's class, by which the file is read here and written by the content builder. */
  constructor(readonly record: K) {}

  /** As if nothing had been read yet. The list itself stays, so its readers may keep it. */
  reset() {
    Object.assign(this, new (this.constructor as new (record: K) => this)(this.record))
  }

  /** Starts on a table's body. What an earlier table filed stays, unless a subclass empties its indexes first. */
  init(data: ByteArray) {
    this.data = data
    this.recordCount = data.readInt()
    this.parsedCount = 0
    this.isComplete = false
    if (this.recordCount < 0 || this.recordCount * this.record.least > data.bytesAvailable) {
      throw new RangeError(`${this.recordCount} records are announced and ${data.bytesAvailable} bytes are left`)
    }
    if (!this.recordCount) this.complete()
  }

  parse() {
    const { data } = this
    if (!data) return
    for (let left = this.getBatchSize(); left > 0 && !this.isComplete; left--) {
      this.add(this.record.read(data))
      this.parsedCount++
      if (this.parsedCount === this.recordCount) this.complete()
    }
  }

  /** Records read in one go; large tables spread over frames. */
  getBatchSize() {
    return this.recordCount
  }

  protected abstract add(record: ValueOf<K>): void

  complete() {
    this.data = undefined
    this.isComplete = true
  }
}
