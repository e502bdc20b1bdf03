import { ByteArray } from './ByteArray'
import { int, list, longText, text } from './kinds'
import { record } from './record'

/** A long text that is kept outside the tables: help, dialogs, tips. Line breaks are written as "\n". */
class DescriptionEntry extends record({ key: text, text: longText }) {}

/** The format of the whole description file. */
export const descriptionFile = list(int, DescriptionEntry)

export class DescriptionTable {
  private texts = new Map<string, string>()

  /** Replaces all texts. Throws if the file is damaged and then keeps the old ones. */
  init(bytes: Uint8Array) {
    const entries = descriptionFile.read(new ByteArray().wrap(bytes))
    this.texts = new Map(entries.map(({ key, text }) => [key, text.replaceAll('\\n', '\n')]))
  }

  /** Returns "" for an unknown key. */
  getDescription(key: string | number | undefined) {
    return this.texts.get(String(key)) ?? ''
  }

  /** Replaces the first {0} with the first value, the first {1} with the second, and so on. */
  getDescText(key: string | number | undefined, values: readonly (string | number)[]) {
    return values.reduce<string>(
      (text, value, i) => text.replace(`{${i}}`, () => String(value)),
      this.getDescription(key),
    )
  }
}
