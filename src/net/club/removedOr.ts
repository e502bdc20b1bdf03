import { type AnyKind, byte, kind, type ValueOf, type WrittenOf } from '../../core/kinds'

const REMOVAL = -1

/** A change of a list: removed entries, or new and changed ones. */
export interface Change<R, C> {
  /** −1 = removed. */
  operation: number
  removed?: R
  changed?: C
}

/** Format of a `Change`: a byte, then the removed entries if it is −1, otherwise the new and changed ones. */
export const removedOr = <R extends AnyKind, C extends AnyKind>(removed: R, changed: C) =>
  kind<Change<ValueOf<R>, ValueOf<C>>, Change<WrittenOf<R>, WrittenOf<C>>>(
    byte.least,
    (from) => {
      const operation = byte.read(from)
      return operation === REMOVAL
        ? { operation, removed: removed.read(from) }
        : { operation, changed: changed.read(from) }
    },
    (to, change) => {
      byte.write(to, change.operation)
      if (change.operation === REMOVAL) removed.write(to, change.removed)
      else changed.write(to, change.changed)
    },
  )
