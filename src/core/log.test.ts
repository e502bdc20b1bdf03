import { expect, test } from 'vitest'
import { getErrorStr } from './log'

test.each([
  ['Error: lost\n    at run (http://a/b.js:1:2)\n    at http://a/c.js:3:4'],
  ['run@http://a/b.js:1:2\n@http://a/c.js:3:4\n'],
])('an error tells where it happened in every browser: %s', (stack) => {
  const error = Object.assign(new Error('lost'), { stack })
  const rule = '-'.repeat(45)
  expect(getErrorStr(error)).toBe(`${rule}\nlost\nhttp://a/b.js:1:2  run\nhttp://a/c.js:3:4  \n${rule}`)
})
