import { deflateSync } from 'fflate'
import { expect, test } from 'vitest'
import type { AppContext } from '../../app/AppContext'
import { LanguagePack } from '../../data/language/LanguagePack'
import { setApp } from '../app'
import { inflate, md5 } from './bytes'
import { arrayHasEquote, arrayRemoveItem } from './lists'
import { formatDot, formatNumToWan, getDotValue, getIntWithUnit, getPadSpaces, parsePercent } from './numberTexts'
import { isPointEqual, isPointEqualRound } from './points'
import { SortedMap } from './SortedMap'

setApp({ languagePack: new LanguagePack() } as AppContext)

const formats: Record<string, (...values: number[]) => unknown> = {
  formatDot,
  getDotValue,
  getIntWithUnit,
  formatNumToWan,
  parsePercent,
  getPadSpaces,
}

test.each([
  ['formatDot', [120.05, 1], 120],
  ['formatDot', [3.149, 2], 3.14],
  ['formatDot', [0.00000015, 2], 0],
  ['formatDot', [-2.59, 1], -2.5],
  ['getDotValue', [9999], '9999'],
  ['getDotValue', [10000], '1万'],
  ['getDotValue', [12399], '1.23万'],
  ['getDotValue', [100000000], '1亿'],
  ['getDotValue', [123456789, 1], '1.2亿'],
  ['getIntWithUnit', [9999], '9999'],
  ['getIntWithUnit', [10000], '1万'],
  ['getIntWithUnit', [99999999], '9999万'],
  ['getIntWithUnit', [250000000], '2亿'],
  ['formatNumToWan', [9999], '9999'],
  ['formatNumToWan', [12999], '1万'],
  ['formatNumToWan', [12999, 1], '1.2万'],
  ['formatNumToWan', [20999, 1], '2万'],
  ['parsePercent', [1234], '12.4%'],
  ['parsePercent', [5], '0.1%'],
  ['parsePercent', [10000], '100.0%'],
  ['getPadSpaces', [7, 3], '   '],
  ['getPadSpaces', [70, 3], '  '],
  ['getPadSpaces', [7000, 3], ''],
])('%s of %j is %j', (name, values, expected) => expect(formats[name]?.(...values)).toBe(expected))

test('comparing with a missing point or list returns false', () => {
  expect(isPointEqual({ x: 1, y: 2 }, { x: 1, y: 2 })).toBe(true)
  expect(isPointEqual({ x: 1, y: 2 }, { x: 1, y: 3 })).toBe(false)
  expect(isPointEqual({ x: 1, y: 2 }, { x: 0, y: 2 })).toBe(false)
  expect(isPointEqual(undefined, undefined)).toBe(false)
  expect(isPointEqualRound({ x: 1.4, y: 2 }, { x: 0.6, y: 2.3 })).toBe(true)
  expect(isPointEqualRound({ x: 1.4, y: 2 }, undefined)).toBe(false)
  expect(arrayHasEquote([1, 2], [2, 3])).toBe(true)
  expect(arrayHasEquote([1], undefined)).toBe(false)
})

test('removes only the first occurrence of an item from a list', () => {
  const list = [1, 2, 1]
  arrayRemoveItem(list, 1)
  arrayRemoveItem(list, 5)
  expect(list).toEqual([2, 1])
})

test('a sorted map iterates in ascending order and handles 20,000 keys quickly', () => {
  const map = new SortedMap<string>()
  const start = performance.now()
  for (let key = 20_000; key > 0; key--) map.set(key, `${key}`)
  expect([...map.keys()].every((key, i) => key === i + 1)).toBe(true)
  expect(performance.now() - start).toBeLessThan(1000)

  map.clear()
  const seen: unknown[] = []
  for (const key of [5, 7, 3, 7, 9]) {
    map.set(key, `${key}`)
    seen.push([...map].join(' '))
  }
  map.delete(9)
  map.set(8, '8').forEach((value) => void seen.push(value))
  expect(seen).toEqual(['5,5', '5,5 7,7', '3,3 5,5 7,7', '3,3 5,5 7,7', '3,3 5,5 7,7 9,9', '3', '5', '7', '8'])
})

test('hashes UTF-8 texts, with and without a key', () => {
  expect(md5('')).toBe('d41d8cd98f00b204e9800998ecf8427e')
  expect(md5('江湖')).toBe('2e9c7f32dfbae4f0e001f917576ee827')
  expect(md5('what do ya want for nothing?', 'Jefe')).toBe('750c783e6ab0b503eaa86e310a5db738')
})

test('rejects packed data that is damaged or too large', () => {
  const bytes = new Uint8Array(1000).fill(7)
  const packed = deflateSync(bytes)
  expect(inflate(packed)).toEqual(bytes)
  expect(inflate(packed, 1000)).toEqual(bytes)
  expect(() => inflate(packed, 999)).toThrow('more than 999 bytes')
  expect(() => inflate(packed.subarray(0, packed.length - 2))).toThrow()
})
