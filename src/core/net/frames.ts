import { ByteArray } from '../ByteArray'
import type { MessageClass } from '../message'

const CODE_BYTES = 2
/** The most that a 16-bit length can say. */
const MOST_BYTES = 0xffff

/** The length of what follows, the code, the fields. */
export function writeFrame<W>(message: MessageClass<unknown, W>, values: NoInfer<W>) {
  const body = new ByteArray(256)
  body.writeShort(message.code)
  message.write(body, values)
  if (body.length > MOST_BYTES) throw new RangeError(`Message ${message.code} has ${body.length} bytes`)
  const frame = new ByteArray(body.length + 2)
  frame.writeShort(body.length)
  frame.writeBytes(body.toBytes())
  return frame.toBytes()
}

export interface Frame {
  code: number
  payload: ByteArray
}
/** One packet may hold several frames. What was cut off throws once it is reached. */
export function* readFrames(packet: Uint8Array): Generator<Frame, void> {
  const buffer = new ByteArray().wrap(packet)
  while (buffer.bytesAvailable) {
    const length = buffer.readUShort()
    if (length < CODE_BYTES) throw new RangeError(`A frame of ${length} bytes has no code`)
    const code = buffer.readShort()
    yield { code, payload: new ByteArray(0).wrap(buffer.readBytes(length - CODE_BYTES)) }
  }
}
