import { expect, test, vi } from 'vitest'
import { checkSettings } from './checkSettings'

test.each([
  ['hots', 'https://op.example', 'there is no setting "hots"'],
  ['host', 'op.example', '"host" must begin with "https://"'],
  ['payUrl', 'pay.example', '"payUrl" must begin with "https://"'],
  ['resVersion', '2', '"resVersion" must be of type number'],
  ['reviewVersions', '1.0.0', '"reviewVersions" must be of type array'],
])('names the mistake in %s: %j and keeps the other settings', (name, value, mistake) => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  expect(checkSettings({ serverUrl: '/list', [name]: value })).toEqual({ serverUrl: '/list' })
  expect(warn.mock.calls).toEqual([[`config.json: ${mistake}`]])
  warn.mockRestore()
})

test.each([null, [], 'https://op.example'])('uses the default settings instead of %j', (settings) => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  expect([checkSettings(settings), warn.mock.calls.length]).toEqual([{}, 1])
  warn.mockRestore()
})
