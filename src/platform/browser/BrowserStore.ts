import type { KeyValueStore } from '../Platform'

/** Keeps the game's values apart from whatever else the same site stores. */
const PREFIX = 'jianghu.'

/** In the browser's local storage. Where that is full or forbidden, values last as long as the page. */
export class BrowserStore implements KeyValueStore {
  private readonly unsaved = new Map<string, string>()

  readKV(key: string) {
    const value = this.unsaved.get(key)
    if (value !== undefined) return value
    try {
      return localStorage.getItem(PREFIX + key) ?? ''
    } catch {
      return ''
    }
  }

  writeKV(key: string, value: string) {
    try {
      localStorage.setItem(PREFIX + key, value)
      this.unsaved.delete(key)
    } catch {
      this.unsaved.set(key, value)
    }
  }
}
