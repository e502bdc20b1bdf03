import { describe, expect, it } from 'vitest'
import { ByteArray } from './ByteArray'
import { bool, byte, bytesOf, decimal, int, list, long, longText, short, text, times, ubyte } from './kinds'
import { record } from './record'

class Point extends record({ x: short, y: short }) {
  get sum() {
    return this.x + this.y
  }
}
class Path extends record({
  id: long,
  name: text,
  story: longText,
  speed: decimal,
  closed: bool,
  turn: byte,
  /** Also a variable name in the code of `record`. */
  kind: byte,
  points: list(ubyte, Point),
}) {}

const path = {
  id: -(2 ** 52) - 3,
  name: '青石村 → 7',
  story: '江湖'.repeat(20000),
  speed: -0.125,
  closed: true,
  turn: -90,
  kind: 3,
  points: [
    { x: 1, y: -2 },
    { x: 300, y: 4 },
  ],
}

describe('record', () => {
  it('reads back what it wrote, as instances of its class', () => {
    const read = Path.read(new ByteArray().loadBytes(bytesOf(Path, path)))
    expect(read).toEqual(path)
    expect(read.points[1]?.sum).toBe(304)
  })

  it('rejects a record that is cut off, at whatever byte', () => {
    const bytes = bytesOf(Path, { ...path, story: '江湖' })
    for (let length = 0; length < bytes.length; length++) {
      expect(() => Path.read(new ByteArray().loadBytes(bytes.subarray(0, length)))).toThrow(RangeError)
    }
  })

  it('rejects a count that the remaining bytes cannot hold, before allocating anything', () => {
    const buffer = new ByteArray().loadBytes(new Uint8Array([0x7f, 0xff, 0xff, 0xff, 1, 2, 3, 4]))
    expect(() => list(int, Point).read(buffer)).toThrow('2147483647 values are expected, but only 4 bytes remain')
    expect(() => list(byte, Point).read(new ByteArray().loadBytes(new Uint8Array([255, 0])))).toThrow('-1 values')
  })

  it('refuses to write a fixed-length list of another length', () => {
    expect(() => bytesOf(times(2, short), [1])).toThrow('2 values are expected, not 1')
  })

  it.each(['', 'Zoé → 7', '青石村', '😀', '江湖'.repeat(20)])('writes "%s" as UTF-8', (words) => {
    expect(Buffer.from(bytesOf(text, words)).subarray(2).toString()).toBe(words)
  })

  it('rejects text that is not valid UTF-8', () => {
    expect(() => text.read(new ByteArray().loadBytes(new Uint8Array([0, 2, 0xc3, 0x28])))).toThrow(RangeError)
  })
})
