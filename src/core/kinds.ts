import { ByteArray } from './ByteArray'

/** Reads and writes one type of value in a buffer. */
export interface Kind<T, W = T> {
  /** The fewest bytes that a value takes. With it, lists reject an impossible count before they allocate anything. */
  readonly least: number
  read(from: ByteArray): T
  write(to: ByteArray, value: W): void
}

// biome-ignore lint/suspicious/noExplicitAny: matches kinds of any value; ValueOf recovers the type
export type AnyKind = Kind<any>
/** The type that a kind reads. For a record, its class. */
export type ValueOf<K extends AnyKind> = K extends abstract new (
  ...values: never[]
) => infer T
  ? T
  : K extends { read(from: ByteArray): infer T }
    ? T
    : never

/** The type that a kind writes. For a record, any object with its fields. */
export type WrittenOf<K extends AnyKind> = K extends { write(to: ByteArray, value: infer W): void } ? W : never

export const kind = <T, W = T>(
  least: number,
  read: (from: ByteArray) => T,
  write: (to: ByteArray, value: W) => void,
): Kind<T, W> => ({ least, read, write })

/** Returns the value as bytes. */
export function bytesOf<K extends AnyKind>(kind: K, value: WrittenOf<K>) {
  const buffer = new ByteArray()
  kind.write(buffer, value)
  return buffer.toBytes()
}

export const byte = kind(
  1,
  (from) => from.readByte(),
  (to, value: number) => to.writeByte(value),
)
export const ubyte = kind(
  1,
  (from) => from.readUByte(),
  (to, value: number) => to.writeUByte(value),
)
export const short = kind(
  2,
  (from) => from.readShort(),
  (to, value: number) => to.writeShort(value),
)
export const ushort = kind(
  2,
  (from) => from.readUShort(),
  (to, value: number) => to.writeUShort(value),
)
export const int = kind(
  4,
  (from) => from.readInt(),
  (to, value: number) => to.writeInt(value),
)
export const uint = kind(
  4,
  (from) => from.readUInt(),
  (to, value: number) => to.writeUInt(value),
)
/** A 64-bit integer: role ids, experience, milliseconds. */
export const long = kind(
  8,
  (from) => from.readNumber(),
  (to, value: number) => to.writeNumber(value),
)
export const decimal = kind(
  5,
  (from) => from.readDecimal(),
  (to, value: number) => to.writeDecimal(value),
)
export const bool = kind(
  1,
  (from) => from.readBoolean(),
  (to, value: boolean) => to.writeBoolean(value),
)
export const text = kind(
  2,
  (from) => from.readString(),
  (to, value: string) => to.writeString(value),
)
/** A text that may be longer than 32,767 bytes. */
export const longText = kind(
  4,
  (from) => from.readIntString(),
  (to, value: string) => to.writeIntString(value),
)

/** A count, followed by that many values. */
export const list = <K extends AnyKind>(count: Kind<number>, item: K): Kind<ValueOf<K>[], WrittenOf<K>[]> =>
  kind(
    count.least,
    (from) => readItems(from, count.read(from), item),
    (to, values) => {
      count.write(to, values.length)
      for (const value of values) item.write(to, value)
    },
  )

/** A count that treats negative numbers as 0. */
export const positiveCount = (count: Kind<number>) =>
  mapped(
    count,
    (value) => Math.max(0, value),
    (value) => value,
  )

/** Reads `count` values. Throws if the remaining bytes cannot hold them. */
export function readItems<K extends AnyKind>(from: ByteArray, count: number, item: K): ValueOf<K>[] {
  if (count < 0 || count * item.least > from.bytesAvailable) {
    throw new RangeError(`${count} values are expected, but only ${from.bytesAvailable} bytes remain`)
  }
  const values: ValueOf<K>[] = []
  for (let i = 0; i < count; i++) values.push(item.read(from))
  return values
}

/** A fixed number of values, without a count in the buffer. */
export const times = <K extends AnyKind>(count: number, item: K): Kind<ValueOf<K>[], WrittenOf<K>[]> =>
  kind(
    count * item.least,
    (from) => readItems(from, count, item),
    (to, values) => {
      if (values.length !== count) throw new RangeError(`${count} values are expected, not ${values.length}`)
      for (const value of values) item.write(to, value)
    },
  )

/** Bytes that the client ignores. */
export const unused = (bytes: number): Kind<undefined> =>
  kind(
    bytes,
    (from) => void from.readBytes(bytes),
    (to) => to.writeBytes(new Uint8Array(bytes)),
  )

/** Converts the values of another kind after reading and before writing. */
export const mapped = <K extends AnyKind, U>(
  inner: K,
  read: (value: ValueOf<K>) => U,
  write: (value: U) => WrittenOf<K>,
): Kind<U> =>
  kind(
    inner.least,
    (from) => read(inner.read(from)),
    (to, value) => inner.write(to, write(value)),
  )
