import { sumOf } from '../src/core/utils/lists'

/** Bytes that may wait to be sent to all readers together. More could fill the memory. */
const MAX_UNREAD_BYTES = 2 ** 28

/** Ends the connections of the slowest readers if too much is waiting to be sent. */
export function endSlowest<T>(readers: Iterable<T>, unreadBytes: (reader: T) => number, end: (reader: T) => void) {
  let total = sumOf([...readers], unreadBytes)
  if (total <= MAX_UNREAD_BYTES) return
  for (const reader of [...readers].sort((one, other) => unreadBytes(other) - unreadBytes(one))) {
    if (total <= MAX_UNREAD_BYTES) break
    total -= unreadBytes(reader)
    end(reader)
  }
}
