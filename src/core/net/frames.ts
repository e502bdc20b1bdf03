import { ByteArray } from '../ByteArray'
import type { MessageClass } from '../message'

const LENGTH_BYTES = 2
const CODE_BYTES = 2
/** The highest 16-bit number. */
const MAX_BYTES = 0xffff

/** Used for all frames, because a server in a crowd writes thousands each second. */
const out = new ByteArray(1024)

/** Writes a message as a frame: the length of the rest, the code, the fields. */
export function writeFrame<W>(message: MessageClass<unknown, W>, values: NoInfer<W>) {
  out.clear()
  out.writeShort(0)
  out.writeShort(message.code)
  message.write(out, values)
  const length = out.length - LENGTH_BYTES
  if (length > MAX_BYTES) throw new RangeError(`Message ${message.code} has ${length} bytes`)
  out.setPosition(0)
  out.writeShort(length)
  return out.toBytes()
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
