import type { KeyValueStore } from '../Platform'

/** Separates the game's values from other data of the same site. */
const PREFIX = 'jianghu.'

/** Stores values in the browser's local storage. If it is full or forbidden, they are kept until the page is closed. */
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
