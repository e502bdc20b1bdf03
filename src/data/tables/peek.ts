import type { ByteArray } from '../../core/ByteArray'

/** Reads a value without moving the position, for records whose format depends on one of their fields. */
export function peek<T>(from: ByteArray, read: (from: ByteArray) => T) {
  const start = from.getPosition()
  const value = read(from)
  from.setPosition(start)
  return value
}
