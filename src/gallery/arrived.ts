import { ByteArray } from '../core/ByteArray'
import type { MessageClass } from '../core/message'

/** What the server says, as the client reads it: for specimens that are filled like the game. */
export function arrived<T, W>(message: MessageClass<T, W>, values: NoInfer<W>): T {
  const bytes = new ByteArray(256)
  message.write(bytes, values)
  return message.read(new ByteArray().wrap(bytes.toBytes())) as T
}
