import type { AnyKind, ValueOf } from '../../core/kinds'
import { findIn } from '../../core/utils/lists'
import { SortedMap } from '../../core/utils/SortedMap'
import { TemplateList } from './TemplateList'

/** A table whose records are found by a number. A later record takes the place of an earlier one. */
export abstract class KeyedTemplateList<K extends AnyKind> extends TemplateList<K> {
  readonly records = new SortedMap<ValueOf<K>>()
  /** The highest number; 0 without any. */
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

  /** The first in ascending order that passes. */
  protected findRecord(test: (record: ValueOf<K>) => boolean) {
    return findIn(this.records.values(), test)
  }
}
