import { beforeEach, expect, test } from 'vitest'
import { ByteArray } from '../../core/ByteArray'
import { bytesOf } from '../../core/kinds'
import { createHeadlessPlatform } from '../../platform/headless/createHeadlessPlatform'
import { setPlatform } from '../../platform/Platform'
import { RandomNameInfo, RandomNameTable } from './RandomNameInfo'
import { SensitiveWordFilter, SensitiveWordTable } from './SensitiveWordFilter'

let filter: SensitiveWordFilter

beforeEach(() => {
  const bytes = bytesOf(SensitiveWordTable, {
    unused: undefined,
    nameWords: ['掌门', '盟主'],
    chatWords: [['代练'], [], ['金币', '元宝'], [], ['外挂']],
    codeRanges: [[97, 99], [126]],
    strictWords: ['加群'],
    blockedWords: ['公众号'],
  })
  const buffer = new ByteArray().wrap(bytes)
  filter = new SensitiveWordFilter()
  filter.initData(buffer)
  expect(buffer.bytesAvailable).toBe(0)
})

test.each([
  ['慕白', true],
  ['慕123白', true],
  ['慕1２三肆白', false],
  ['小掌门', false],
  ['卖元宝', false],
  ['xbz', false],
  ['江~湖', false],
  ['加群吧', false],
  ['公众号', false],
])('the name %s is valid: %s', (name, isValid) => expect(filter.isValidName(name)).toBe(isValid))

test.each([
  ['江湖', 4],
  ['x^2', 4],
  ['', 0],
])('%s counts as %s letters', (text, length) => expect(filter.getByteLength(text)).toBe(length))

test('removes blanks from chat texts and masks banned words', () => {
  expect(filter.filterChatText(' 代 练\n加群，找元宝元宝 ')).toBe('**，找**')
  expect(filter.filterChatText('加群，找元宝', true)).toBe('加群，找*')
  expect(filter.filterChatText(' \n')).toBe('')
  expect(filter.filterChatText('~江湖')).toBeUndefined()
})

test("the server's list replaces only its own previous list", () => {
  expect(filter.checkServerWords('今晚集合')).toBe(true)
  filter.setServerWords('集合|||')
  filter.setServerWords('')
  expect(filter.checkServerWords('今晚集合')).toBe(false)
  expect(filter.checkServerWords('今晚')).toBe(true)
  expect(filter.checkBlockedWords('看公众号')).toBe(false)
})

test('random names match the career, and unknown careers use the names of the third', () => {
  setPlatform(createHeadlessPlatform())
  const names = new RandomNameInfo()
  expect(names.getName(1)).toBe('')
  const surnames = [['慕'], ['柳'], ['石']]
  const givenNames = [['白'], ['青'], []]
  names.initData(new ByteArray().wrap(bytesOf(RandomNameTable, { unused: undefined, surnames, givenNames })))
  expect([1, 2, 3, 9].map((career) => names.getName(career))).toEqual(['慕白', '柳青', '石', '石'])
})
