import { type AnyKind, byte, kind, type ValueOf, type WrittenOf } from '../../core/kinds'

const REMOVAL = -1

/** What a list has lost, or what has come into it. */
export interface Change<R, C> {
  /** −1 when something is gone. */
  operation: number
  removed?: R
  changed?: C
}

/** A byte says what follows it: after −1, what is gone; after any other, what is new or has changed. */
export const removalOr = <R extends AnyKind, C extends AnyKind>(removed: R, changed: C) =>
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
