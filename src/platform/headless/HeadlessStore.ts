import type { KeyValueStore } from '../Platform'

/** Lasts as long as the object; a client that starts anew may be given the same one. */
export class HeadlessStore implements KeyValueStore {
  constructor(private readonly values = new Map<string, string>()) {}

  readKV(key: string) {
    return this.values.get(key) ?? ''
  }
  writeKV(key: string, value: string) {
    this.values.set(key, value)
  }
}
