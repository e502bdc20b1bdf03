import type { AnyKind, ValueOf } from '../../core/kinds'
import { TemplateList } from './TemplateList'

/**
 * A table whose records are kept in the order of the file. For tables that are used as a whole or short enough to be
 * searched.
 */
export class OrderedTemplateList<K extends AnyKind> extends TemplateList<K> {
  readonly recordsInOrder: ValueOf<K>[] = []

  protected add(record: ValueOf<K>) {
    this.recordsInOrder.push(record)
  }
}
