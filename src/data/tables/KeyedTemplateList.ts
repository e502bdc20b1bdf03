import type { AnyKind, ValueOf } from '../../core/kinds'
import { findIn } from '../../core/utils/lists'
import { SortedMap } from '../../core/utils/SortedMap'
import { TemplateList } from './TemplateList'

/** A table whose records are looked up by a number. A later record replaces an earlier one with the same number. */
export abstract class KeyedTemplateList<K extends AnyKind> extends TemplateList<K> {
  readonly records = new SortedMap<ValueOf<K>>()
  /** The highest number, or 0 if the table is empty. */
  protected highest = 0

  constructor(
    record: K,
    private readonly keyOf: (record: ValueOf<K>) => number,
  ) {
    super(record)
  }

  protected add(record: ValueOf<K>) {
    const key = this.keyOf(record)
    this.records.set(key, record)
    this.highest = Math.max(this.highest, key)
  }

  /** Returns the first match in ascending order of the numbers. */
  protected findRecord(test: (record: ValueOf<K>) => boolean) {
    return findIn(this.records.values(), test)
  }
}
