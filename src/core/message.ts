import type { ByteArray } from './ByteArray'
import { type Fields, type RecordClass, record } from './record'

/**
 * A record with a message code. Class names end in `Request` for messages to the server and in `Answer` for all
 * messages from it.
 */
export interface MessageClass<T = unknown, W = never> {
  new (): T
  readonly code: number
  read(from: ByteArray): NoInfer<T>
  write(to: ByteArray, value: W): void
}

/** `class BagSortRequest extends message(MESSAGETYPE.ITEM_BAG_ZHENGLI, { bagType: ubyte }) {}` */
export function message<F extends Fields>(code: number, fields: F): RecordClass<F> & { readonly code: number } {
  return class extends (record(fields) as RecordClass<Fields>) {
    static readonly code = code
  } as unknown as RecordClass<F> & { readonly code: number }
}
