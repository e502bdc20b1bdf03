import { ByteArray } from '../../core/ByteArray'
import { type AnyKind, bytesOf, int, list, type WrittenOf } from '../../core/kinds'
import type { TemplateList } from './TemplateList'

/** Empty bytes, more than any record needs when all its texts and lists are empty. */
const EMPTY = new Uint8Array(1024)

/** Returns a row with these values. All other fields are 0 or empty. */
export function row<K extends AnyKind>(record: K, values: Partial<WrittenOf<K>>): WrittenOf<K> {
  return { ...record.read(new ByteArray().wrap(EMPTY)), ...values } as WrittenOf<K>
}

/** Fills a list with rows in the same way as the template file does. */
export function fillList<K extends AnyKind>(list: TemplateList<K>, rows: readonly WrittenOf<K>[]) {
  list.init(new ByteArray().wrap(bytesOfRows(list.record, rows)))
  while (!list.isComplete) list.parse()
}

/** Like `fillList`, for rows in which only some values matter. */
export function fill<K extends AnyKind>(list: TemplateList<K>, rows: readonly Partial<WrittenOf<K>>[]) {
  fillList(
    list,
    rows.map((values) => row(list.record, values)),
  )
}

/** Returns a table in the format of the template file. */
export function table<K extends AnyKind>(type: number, record: K, rows: readonly WrittenOf<K>[]) {
  return tableOf(type, bytesOfRows(record, rows))
}

const bytesOfRows = <K extends AnyKind>(record: K, rows: readonly WrittenOf<K>[]) =>
  bytesOf(list(int, record), [...rows])

/** Like `table`, for types that are no lists. */
export function tableOf(type: number, body: Uint8Array) {
  const buffer = new ByteArray()
  buffer.writeByte(type)
  buffer.writeInt(body.length)
  buffer.writeBytes(body)
  return buffer.toBytes()
}

/** Returns a complete template file for the loader. */
export function templateFile(tables: readonly Uint8Array[]) {
  const file = new ByteArray()
  file.writeInt(0)
  file.writeByte(tables.length)
  for (const bytes of tables) file.writeBytes(bytes)
  return file.toBytes()
}
