import { ByteArray } from '../ByteArray'
import type { MessageClass } from '../message'

const CODE_BYTES = 2
/** The highest 16-bit number. */
const MAX_BYTES = 0xffff

/** Writes a message as a frame: the length of the rest, the code, the fields. */
export function writeFrame<W>(message: MessageClass<unknown, W>, values: NoInfer<W>) {
  const body = new ByteArray(256)
  body.writeShort(message.code)
  message.write(body, values)
  if (body.length > MAX_BYTES) throw new RangeError(`Message ${message.code} has ${body.length} bytes`)
  const frame = new ByteArray(body.length + 2)
  frame.writeShort(body.length)
  frame.writeBytes(body.toBytes())
  return frame.toBytes()
}

export interface Frame {
  code: number
  payload: ByteArray
}
/** Reads the frames of a packet one by one. Throws on reaching one that is cut off. */
export function* readFrames(packet: Uint8Array): Generator<Frame, void> {
  const buffer = new ByteArray().wrap(packet)
  while (buffer.bytesAvailable) {
    const length = buffer.readUShort()
    if (length < CODE_BYTES) throw new RangeError(`A frame of ${length} bytes is too short for a message code`)
    const code = buffer.readShort()
    yield { code, payload: new ByteArray(0).wrap(buffer.readBytes(length - CODE_BYTES)) }
  }
}
