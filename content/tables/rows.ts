import type { AnyKind, WrittenOf } from '../../src/core/kinds'
import { row } from '../../src/data/tables/templateFile'

/** The values of a row. Missing ones are 0 or empty. */
export type Row<K extends AnyKind> = Partial<WrittenOf<K>>
export const rows = <K extends AnyKind>(record: K, list: readonly Row<K>[]) => list.map((values) => row(record, values))

/**
 * Returns a function that finds the ids of these things by the names that players read. A misspelt name does not
 * compile.
 */
export const idsByName =
  <Name extends string>(things: readonly { readonly id: number; readonly name: Name }[]) =>
  (name: Name) => {
    const ids = things.flatMap((thing) => (thing.name === name ? thing.id : []))
    const [id] = ids
    if (id === undefined || ids.length > 1) throw new Error(`${ids.length} rows are called ${name}`)
    return id
  }

export const upTo = (last: number, first = 1) => Array.from({ length: last - first + 1 }, (_, i) => first + i)

/** Fills the effect parameters up to eight, which every template has. */
export const eight = (...values: (number | undefined)[]) => upTo(7, 0).map((i) => values[i] ?? 0)

/** Attributes by id. */
export type Values = Readonly<Record<number, number | undefined>>
/** Returns attributes, multiplied by a share. */
export const grown = (values: Values, share = 1) =>
  Object.entries(values).map(([id, value = 0]) => ({ id: Number(id), value: Math.round(value * share) }))
