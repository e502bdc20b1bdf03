import { expect, test, vi } from 'vitest'
import { clearReports, getErrorStr, reportOnce } from './log'

test.each([
  ['Error: lost\n    at run (http://a/b.js:1:2)\n    at http://a/c.js:3:4'],
  ['run@http://a/b.js:1:2\n@http://a/c.js:3:4\n'],
])('an error tells where it happened in every browser: %s', (stack) => {
  const error = Object.assign(new Error('lost'), { stack })
  const rule = '-'.repeat(45)
  expect(getErrorStr(error)).toBe(`${rule}\nlost\nhttp://a/b.js:1:2  run\nhttp://a/c.js:3:4  \n${rule}`)
})

test('who sends damaged messages again and again is reported once, but every fault of our own', () => {
  clearReports()
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  for (const error of [new RangeError('2 bytes left'), new RangeError('3 bytes left'), 'at a.js:1', 'at b.js:2']) {
    reportOnce('Message 7', error)
  }
  expect(warn.mock.calls.flat()).toEqual(['Message 7: 2 bytes left', 'Message 7: at a.js:1', 'Message 7: at b.js:2'])
  warn.mockRestore()
})
