import { type AnyKind, type Kind, kind, list, type ValueOf, type WrittenOf } from '../../core/kinds'

/**
 * A list of records that is read into an object, with one of their numbers as the key. A later record replaces an
 * earlier one with the same number.
 */
export function numbered<K extends AnyKind, N extends keyof ValueOf<K>>(count: Kind<number>, item: K, number: N) {
  const items = list(count, item)
  return kind<Record<number, ValueOf<K>>, Readonly<Record<number, WrittenOf<K>>>>(
    items.least,
    (from) => Object.fromEntries(items.read(from).map((record) => [record[number], record])),
    (to, records) => items.write(to, Object.values(records)),
  )
}
