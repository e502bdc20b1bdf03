import { expect, test, vi } from 'vitest'
import { takeFaults } from '../../test/tripwires'
import { clearReports, getErrorStr, reportFault, reportOnce } from './log'

test.each([
  ['Error: lost\n    at run (http://a(1)/b.js:1:2)\n    at http://a(1)/c.js:3:4'],
  ['run@http://a(1)/b.js:1:2\n@http://a(1)/c.js:3:4\n'],
])('reads the stack formats of all browsers: %s', (stack) => {
  const error = Object.assign(new Error('lost'), { stack })
  const rule = '-'.repeat(45)
  expect(getErrorStr(error)).toBe(`${rule}\nlost\nhttp://a(1)/b.js:1:2  run\nhttp://a(1)/c.js:3:4  \n${rule}`)
})

test('reports outside problems once per kind, and our own errors once per place in the code', () => {
  clearReports()
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  for (const trouble of [new RangeError('2 bytes left'), new RangeError('3 bytes left'), 4])
    reportOnce('Message 7', trouble)
  expect(warn.mock.calls.flat()).toEqual(['Message 7: 2 bytes left'])
  warn.mockRestore()

  for (const id of [1, 2]) reportFault('Message 7', new Error(`no item ${id}`))
  reportFault('Message 7', new Error('no pet'))
  expect(takeFaults()).toEqual([expect.stringContaining('no item 1'), expect.stringContaining('no pet')])
})
