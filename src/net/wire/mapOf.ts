import { type AnyKind, type Kind, kind, readItems, type ValueOf, type WrittenOf } from '../../core/kinds'
import { record } from '../../core/record'

/** A map: a count, then that many keys, each followed by its value. */
export function mapOf<K extends AnyKind, V extends AnyKind>(count: Kind<number>, keyKind: K, valueKind: V) {
  const Entry = record({ key: keyKind, value: valueKind } as { key: Kind<ValueOf<K>>; value: Kind<ValueOf<V>> })
  return kind<Map<ValueOf<K>, ValueOf<V>>, ReadonlyMap<WrittenOf<K>, WrittenOf<V>>>(
    count.least,
    (from) => new Map(readItems(from, count.read(from), Entry).map(({ key, value }) => [key, value])),
    (to, values) => {
      count.write(to, values.size)
      for (const [key, value] of values) {
        keyKind.write(to, key)
        valueKind.write(to, value)
      }
    },
  )
}
