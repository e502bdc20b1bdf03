import type { ByteArray } from '../../core/ByteArray'

/** Reads ahead, for records whose fields depend on one of them. */
export function peek<T>(from: ByteArray, read: (from: ByteArray) => T) {
  const start = from.getPosition()
  const value = read(from)
  from.setPosition(start)
  return value
}
