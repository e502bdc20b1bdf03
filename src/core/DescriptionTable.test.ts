import { expect, test } from 'vitest'
import { DescriptionTable, descriptionFile } from './DescriptionTable'
import { bytesOf } from './kinds'

const write = (texts: Record<string, string>) =>
  bytesOf(
    descriptionFile,
    Object.entries(texts).map(([key, text]) => ({ key, text })),
  )

test('returns texts by key, with line breaks and filled-in values', () => {
  const table = new DescriptionTable()
  expect(table.getDescription('help')).toBe('')
  table.init(write({ help: '一\\n二', skillDes7: '{0}伤害，{1}秒，{0}', 901: '题' }))
  expect(table.getDescription('help')).toBe('一\n二')
  expect(table.getDescription(901)).toBe('题')
  expect(table.getDescription(undefined)).toBe('')
  expect(table.getDescText('skillDes7', ['$&', 3])).toBe('$&伤害，3秒，{0}')
})

test('keeps the current texts when a file is damaged', () => {
  const table = new DescriptionTable()
  table.init(write({ help: 'old' }))
  expect(() => table.init(write({ help: 'new' }).subarray(0, 9))).toThrow()
  expect(table.getDescription('help')).toBe('old')
})
