import { ByteArray } from '../core/ByteArray'
import type { MessageClass } from '../core/message'

/** Converts values to a message as the client receives it, so that specimens can be filled like the game. */
export function arrived<T, W>(message: MessageClass<T, W>, values: NoInfer<W>): T {
  const bytes = new ByteArray(256)
  message.write(bytes, values)
  return message.read(new ByteArray().wrap(bytes.toBytes())) as T
}
