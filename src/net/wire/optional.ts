import { type AnyKind, bool, byte, type Kind, kind, mapped, type ValueOf, type WrittenOf } from '../../core/kinds'

/** A byte that is true for every value but 0. */
export const flag = mapped(
  byte,
  (value) => value !== 0,
  (value: boolean) => Number(value),
)

/** A value that exists only if the byte before it says so. Otherwise it is `undefined`. */
export const optional = <K extends AnyKind>(item: K, isThere: Kind<boolean> = bool) =>
  kind<ValueOf<K> | undefined, WrittenOf<K> | undefined>(
    isThere.least,
    (from) => (isThere.read(from) ? item.read(from) : undefined),
    (to, value) => {
      isThere.write(to, value !== undefined)
      if (value !== undefined) item.write(to, value)
    },
  )
