import { ByteArray } from './ByteArray'
import { int, list, longText, text } from './kinds'
import { record } from './record'

/** A text that the designers keep apart from the tables: help, dialogs, tips. It writes a line break as "\n". */
class DescriptionEntry extends record({ key: text, text: longText }) {}

/** The whole description file. */
export const descriptionFile = list(int, DescriptionEntry)

export class DescriptionTable {
  private texts = new Map<string, string>()

  /** Throws for a damaged file, and keeps what it has then. */
  init(bytes: Uint8Array) {
    const entries = descriptionFile.read(new ByteArray().wrap(bytes))
    this.texts = new Map(entries.map(({ key, text }) => [key, text.replaceAll('\\n', '\n')]))
  }

  /** "" for a key without a text. */
  getDescription(key: string | number | undefined) {
    return this.texts.get(String(key)) ?? ''
  }

  /** With each value in the first {0}, {1} … of its number. */
  getDescText(key: string | number | undefined, values: readonly (string | number)[]) {
    return values.reduce<string>(
      (text, value, i) => text.replace(`{${i}}`, () => String(value)),
      this.getDescription(key),
    )
  }
}
