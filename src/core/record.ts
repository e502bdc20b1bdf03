import type { ByteArray } from './ByteArray'
import type { AnyKind, Kind, ValueOf, WrittenOf } from './kinds'

export type Fields = Record<string, AnyKind>
export type Values<F extends Fields> = { -readonly [K in keyof F]: ValueOf<F[K]> }
export type Written<F extends Fields> = { readonly [K in keyof F]: WrittenOf<F[K]> }

/** A class that reads and writes its fields in the order in which they are listed. The class itself is a `Kind`. */
export interface RecordClass<F extends Fields> {
  new (values?: Partial<Values<F>>): Values<F>
  readonly fields: F
  readonly least: number
  read<T>(this: new () => T, from: ByteArray): T
  write(to: ByteArray, value: Written<F>): void
}

/**
 * The base of a record:
 *
 *     class MailInfo extends record({ id: int, title: text }) {
 *       get isLong() { return this.title.length > 20 }
 *     }
 *     MailInfo.read(buffer).title
 *     list(ubyte, MailInfo)
 */
export function record<F extends Fields>(fields: F): RecordClass<F> {
  const names = Object.keys(fields)
  const kinds = Object.values(fields)
  // Compiled on first use. Before the login, the client uses hardly any of its records, and it never writes most of
  // them.
  let fill: Walk | undefined
  let drain: Walk | undefined

  class Base {
    static readonly fields = fields
    static readonly least = kinds.reduce((sum, { least }) => sum + least, 0)
    static read<T extends object>(this: new () => T, from: ByteArray): T {
      const value = new this()
      fill ??= compile(names, (name, kind) => `value[${name}] = ${kind}.read(buffer)`)
      fill(kinds, value, from)
      return value
    }
    static write(to: ByteArray, value: object) {
      drain ??= compile(names, (name, kind) => `${kind}.write(buffer, value[${name}])`)
      drain(kinds, value, to)
    }
    constructor(values?: object) {
      if (values) Object.assign(this, values)
    }
  }
  return Base as unknown as RecordClass<F>
}

type Walk = (kinds: readonly Kind<unknown>[], value: object, buffer: ByteArray) => void

/**
 * Generates code that handles the fields without a loop, which is about four times as fast for large tables. The field
 * names come from our own source code, so nothing from outside is ever compiled.
 */
function compile(names: string[], step: (name: string, kind: string) => string): Walk {
  const lines = names.map((name, i) => step(JSON.stringify(name), `kinds[${i}]`))
  return new Function('kinds', 'value', 'buffer', lines.join('\n')) as Walk
}
