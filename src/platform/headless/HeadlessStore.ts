import type { KeyValueStore } from '../Platform'

/** Keeps values in memory. To simulate a restart, pass the same store to a new client. */
export class HeadlessStore implements KeyValueStore {
  constructor(private readonly values = new Map<string, string>()) {}

  readKV(key: string) {
    return this.values.get(key) ?? ''
  }
  writeKV(key: string, value: string) {
    this.values.set(key, value)
  }
}
