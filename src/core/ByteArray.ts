const HIGH_WORD = 2 ** 32
const decoder = new TextDecoder('utf-8', { fatal: true, ignoreBOM: true })
const encoder = new TextEncoder()
const SHORT_TEXT = 24
const hasSurrogates = /[\ud800-\udfff]/

/** A big-endian buffer with one position for reading and writing. Reading past the end throws. */
export class ByteArray {
  private bytes: Uint8Array
  private view: DataView
  private position = 0
  /** Offset after the last byte that was written or loaded. Reads stop here. */
  private end = 0

  constructor(size = 64) {
    this.bytes = new Uint8Array(size)
    this.view = new DataView(this.bytes.buffer)
  }

  /** Replaces the content with a copy of the bytes and goes to position 0. */
  loadBytes(bytes: Uint8Array) {
    return this.wrap(bytes.slice())
  }

  /** Like `loadBytes`, but without the copy: the bytes must not change while they are in use. */
  wrap(bytes: Uint8Array) {
    this.bytes = bytes
    this.view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength)
    this.end = bytes.byteLength
    this.position = 0
    return this
  }

  getPosition() {
    return this.position
  }
  setPosition(position: number) {
    if (position < 0 || position > this.end)
      throw new RangeError(`Position ${position} is outside of ${this.end} bytes`)
    this.position = position
  }
  get length() {
    return this.end
  }
  get bytesAvailable() {
    return this.end - this.position
  }

  /** Empties the buffer for writing. */
  clear() {
    this.position = 0
    this.end = 0
  }

  /** Returns a copy of the whole content, whatever the position is. */
  toBytes() {
    return this.bytes.slice(0, this.end)
  }

  // Every read goes through here, so reading past the end always throws.
  private take(count: number) {
    const at = this.position
    if (at + count > this.end) throw new RangeError(`Cannot read ${count} bytes at position ${at} of ${this.end}`)
    this.position = at + count
    return at
  }

  readByte() {
    return this.view.getInt8(this.take(1))
  }
  readUByte() {
    return this.view.getUint8(this.take(1))
  }
  readShort() {
    return this.view.getInt16(this.take(2))
  }
  readUShort() {
    return this.view.getUint16(this.take(2))
  }
  readInt() {
    return this.view.getInt32(this.take(4))
  }
  readUInt() {
    return this.view.getUint32(this.take(4))
  }
  /** A signed 64-bit integer. Exact up to 2^53. */
  readNumber() {
    const at = this.take(8)
    return this.view.getInt32(at) * HIGH_WORD + this.view.getUint32(at + 4)
  }
  /** A 32-bit integer and its number of decimal places: 1234 and 2 are 12.34. */
  readDecimal() {
    const at = this.take(5)
    return this.view.getInt32(at) / 10 ** this.view.getInt8(at + 4)
  }
  readBoolean() {
    return this.readUByte() === 1
  }
  readString() {
    return this.readText(this.readUShort())
  }
  readIntString() {
    return this.readText(this.readUInt())
  }
  private readText(length: number) {
    if (!length) return ''
    const at = this.take(length)
    return decodeText(this.bytes, at, at + length)
  }
  readBytes(length: number) {
    const at = this.take(length)
    return this.bytes.slice(at, at + length)
  }

  private reserve(count: number) {
    const at = this.position
    const needed = at + count
    if (needed > this.bytes.length) {
      const larger = new Uint8Array(Math.max(needed, this.bytes.length * 2))
      larger.set(this.bytes.subarray(0, this.end))
      this.bytes = larger
      this.view = new DataView(larger.buffer)
    }
    this.position = needed
    if (needed > this.end) this.end = needed
    return at
  }

  writeByte(value: number) {
    const at = this.reserve(1)
    this.view.setInt8(at, value)
  }
  writeUByte(value: number) {
    const at = this.reserve(1)
    this.view.setUint8(at, value)
  }
  writeShort(value: number) {
    const at = this.reserve(2)
    this.view.setInt16(at, value)
  }
  writeUShort(value: number) {
    const at = this.reserve(2)
    this.view.setUint16(at, value)
  }
  writeInt(value: number) {
    const at = this.reserve(4)
    this.view.setInt32(at, value)
  }
  writeUInt(value: number) {
    const at = this.reserve(4)
    this.view.setUint32(at, value)
  }
  writeNumber(value: number) {
    const at = this.reserve(8)
    this.view.setInt32(at, Math.floor(value / HIGH_WORD))
    this.view.setUint32(at + 4, value)
  }
  /** Writes as few decimal places as the value needs: at most nine, and only as many as fit in 32 bits. */
  writeDecimal(value: number) {
    let power = 0
    while (power < 9 && !Number.isInteger(value * 10 ** power) && Math.abs(value * 10 ** (power + 1)) < 2 ** 31) power++
    this.writeInt(Math.round(value * 10 ** power))
    this.writeByte(power)
  }
  writeBoolean(value: boolean) {
    this.writeByte(value ? 1 : 0)
  }
  writeString(text = '') {
    const lengthAt = this.reserve(2)
    this.writeText(text)
    const length = this.position - lengthAt - 2
    if (length > 0x7fff) throw new RangeError(`A text of ${length} bytes is too long for a 16-bit length`)
    this.view.setInt16(lengthAt, length)
  }
  /** Most texts are short. Encoding those by hand is faster than `TextEncoder`. */
  private writeText(text: string) {
    if (text.length >= SHORT_TEXT || hasSurrogates.test(text)) return this.writeBytes(encoder.encode(text))
    for (let i = 0; i < text.length; i++) {
      const code = text.charCodeAt(i)
      if (code < 0x80) this.writeUByte(code)
      else {
        if (code < 0x800) this.writeUByte(0xc0 | (code >> 6))
        else {
          this.writeUByte(0xe0 | (code >> 12))
          this.writeUByte(0x80 | ((code >> 6) & 0x3f))
        }
        this.writeUByte(0x80 | (code & 0x3f))
      }
    }
  }
  writeIntString(text = '') {
    const bytes = encoder.encode(text)
    this.writeInt(bytes.length)
    this.writeBytes(bytes)
  }
  writeBytes(bytes: Uint8Array) {
    const at = this.reserve(bytes.length)
    this.bytes.set(bytes, at)
  }
}

/** Most texts are short and plain ASCII. Decoding those by hand is faster than `TextDecoder`. */
function decodeText(bytes: Uint8Array, from: number, to: number) {
  if (to - from < SHORT_TEXT) {
    let text = ''
    let at = from
    for (; at < to; at++) {
      const code = bytes[at] as number
      if (code > 127) break
      text += String.fromCharCode(code)
    }
    if (at === to) return text
  }
  try {
    return decoder.decode(bytes.subarray(from, to))
  } catch (cause) {
    throw new RangeError('Not a text in UTF-8', { cause })
  }
}
