import type { AnyKind, ValueOf } from '../../core/kinds'
import { TemplateList } from './TemplateList'

/** A table that is read as a whole, or so short that its readers search it. */
export class OrderedTemplateList<K extends AnyKind> extends TemplateList<K> {
  readonly recordsInOrder: ValueOf<K>[] = []

  protected add(record: ValueOf<K>) {
    this.recordsInOrder.push(record)
  }
}
