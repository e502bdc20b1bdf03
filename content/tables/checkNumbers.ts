import { ByteArray } from '../../src/core/ByteArray'
import type { AnyKind, WrittenOf } from '../../src/core/kinds'
import { errorText } from '../../src/core/log'

/** Throws for numbers that the client's own buffer would wrap or round. */
class StrictByteArray extends ByteArray {
  override writeByte(value: number) {
    super.writeByte(whole(value, -128, 127))
  }
  override writeUByte(value: number) {
    super.writeUByte(whole(value, 0, 255))
  }
  override writeShort(value: number) {
    super.writeShort(whole(value, -32_768, 32_767))
  }
  override writeUShort(value: number) {
    super.writeUShort(whole(value, 0, 65_535))
  }
  override writeInt(value: number) {
    super.writeInt(whole(value, -(2 ** 31), 2 ** 31 - 1))
  }
  override writeUInt(value: number) {
    super.writeUInt(whole(value, 0, 2 ** 32 - 1))
  }
  override writeNumber(value: number) {
    super.writeNumber(whole(value, Number.MIN_SAFE_INTEGER, Number.MAX_SAFE_INTEGER))
  }
}
function whole(value: number, least: number, most: number) {
  if (Number.isInteger(value) && value >= least && value <= most) return value
  throw new RangeError(`${value} is not a whole number from ${least} to ${most}`)
}

/** Throws if values do not fit their fields, and names table, row and field. */
export function checkNumbers<K extends AnyKind>(table: string, record: K, rows: readonly WrittenOf<K>[]) {
  const invalid = rows.flatMap((row, i) => {
    // The field that was read last is the one that cannot be written.
    let field = ''
    const watched = new Proxy<Record<string, unknown>>(row, {
      get(values, name: string) {
        field = name
        return values[name]
      },
    })
    try {
      record.write(new StrictByteArray(), watched)
      return []
    } catch (error) {
      const id = Object.keys(row).find((name) => /id$/i.test(name))
      return `${table}, row ${i + 1}${id ? ` (${id} ${row[id]})` : ''}, ${field}: ${errorText(error)}`
    }
  })
  if (invalid.length) throw new Error(invalid.join('\n'))
}
