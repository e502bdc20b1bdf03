import type { AnyKind, ValueOf } from '../../core/kinds'
import { TemplateList } from './TemplateList'

/** A table whose records are found by a number. A later record takes the place of an earlier one. */
export abstract class KeyedTemplateList<K extends AnyKind> extends TemplateList<K> {
  /** In ascending order once the table is complete. */
  readonly records = new Map<number, ValueOf<K>>()

  constructor(
    record: K,
    private readonly keyOf: (record: ValueOf<K>) => number,
  ) {
    super(record)
  }

  protected add(record: ValueOf<K>) {
    this.records.set(this.keyOf(record), record)
  }

  /** The first in ascending order that passes. */
  protected findRecord(test: (record: ValueOf<K>) => boolean) {
    return [...this.records.values()].find(test)
  }

  override complete() {
    const sorted = [...this.records].sort(([a], [b]) => a - b)
    this.records.clear()
    for (const [key, record] of sorted) this.records.set(key, record)
    super.complete()
  }
}
