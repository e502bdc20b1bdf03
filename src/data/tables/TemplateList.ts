import type { ByteArray } from '../../core/ByteArray'
import type { AnyKind, ValueOf } from '../../core/kinds'

/**
 * The base class of all configuration tables. Reads the records in batches and indexes them. Records are shared: never
 * change a record that you looked up.
 */
export abstract class TemplateList<K extends AnyKind = AnyKind> {
  recordCount = 0
  parsedCount = 0
  isComplete = false
  private data: ByteArray | undefined

  /** `record` is the format of the records. The content builder also uses it, to write the file. */
  constructor(readonly record: K) {}

  /** Empties the table. The list object stays the same, so it is safe to keep a reference to it. */
  reset() {
    Object.assign(this, new (this.constructor as new (record: K) => this)(this.record))
  }

  /** Starts reading a table. Records of an earlier table stay, unless the subclass clears its indexes first. */
  init(data: ByteArray) {
    this.data = data
    this.recordCount = data.readInt()
    this.parsedCount = 0
    this.isComplete = false
    if (this.recordCount < 0 || this.recordCount * this.record.least > data.bytesAvailable) {
      throw new RangeError(`${this.recordCount} records are expected, but only ${data.bytesAvailable} bytes remain`)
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

  /** The number of records that are read at once. Large tables are spread over several frames. */
  getBatchSize() {
    return this.recordCount
  }

  protected abstract add(record: ValueOf<K>): void

  complete() {
    this.data = undefined
    this.isComplete = true
  }
}
