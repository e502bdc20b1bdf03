import { afterEach, expect, test, vi } from 'vitest'
import { BrowserStore } from './BrowserStore'

afterEach(() => vi.unstubAllGlobals())

const refuse = () => {
  throw new Error('Not allowed')
}

test('values survive closing the page', () => {
  const kept = new Map<string, string>()
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem: (key: string, value: string) => kept.set(key, value),
  })
  new BrowserStore().writeKV('SAVELOGINNAME', 'mubai')
  expect(new BrowserStore().readKV('SAVELOGINNAME')).toBe('mubai')
  expect(new BrowserStore().readKV('voiceList')).toBe('')
})

test.each([
  ['full', { getItem: () => 'old', setItem: refuse }],
  ['forbidden', { getItem: refuse, setItem: refuse }],
])('keeps values in memory if storage is %s', (_, storage) => {
  vi.stubGlobal('localStorage', storage)
  const store = new BrowserStore()
  store.writeKV('musicValue', '80')
  expect(store.readKV('musicValue')).toBe('80')
})
