import { expect, test } from 'vitest'
import { MESSAGETYPE } from './MessageType'

test('every message has a unique code that fits in 16 bits', () => {
  const codes: number[] = Object.values(MESSAGETYPE)
  expect(codes.filter((code, i) => codes.indexOf(code) !== i || code > 0x7fff)).toEqual([])
})
