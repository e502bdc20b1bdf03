import type { ByteArray } from '../../core/ByteArray'
import { longText, mapped, times, unused } from '../../core/kinds'
import { record } from '../../core/record'

/** A list like "a,b". Leaves out empty words, because every text contains them. */
export const wordList = mapped(
  longText,
  (source) => source.split(',').filter(Boolean),
  (words: string[]) => words.join(),
)

/** Ranges of character codes, like "97-122,94". The second one is a single code. */
const codeRanges = mapped(
  wordList,
  (ranges) => ranges.map((range) => range.split('-').map(Number)),
  (ranges: number[][]) => ranges.map((range) => range.join('-')),
)

export class SensitiveWordTable extends record({
  unused: unused(4),
  /** Not allowed in names. */
  nameWords: wordList,
  /** Masked in chat and not allowed in names. All five lists are treated as one. */
  chatWords: times(5, wordList),
  codeRanges,
  /** Masked in the chat of ordinary players, and not allowed in names. */
  strictWords: wordList,
  /** Texts with these words are refused completely. */
  blockedWords: wordList,
}) {}

const digits = new Set('0123456789０１２３４５６７８９零一二三四五六七八九十壹贰叁肆伍陆柒捌玖拾')
const MAX_DIGITS = 3
/** The shortest allowed name. */
const MIN_LETTERS = 4
/** The longest allowed name. */
const MAX_LETTERS = 10

const containsNone = (text: string, words: readonly string[]) => !words.some((word) => text.includes(word))

function mask(text: string, words: readonly string[]) {
  for (const word of words) text = text.replaceAll(word, '*')
  return text
}

/** Filters names and chat texts, with the game's own lists and one from the server. */
export class SensitiveWordFilter {
  private isFilled = false
  private nameWords: readonly string[] = []
  private chatWords: readonly string[] = []
  private codeRanges: readonly (readonly number[])[] = []
  private strictWords: readonly string[] = []
  private blockedWords: readonly string[] = []
  private serverWords: readonly string[] = []

  /** Reads only the first table. */
  initData(buffer: ByteArray) {
    if (this.isFilled) return
    const table = SensitiveWordTable.read(buffer)
    this.isFilled = true
    this.nameWords = table.nameWords
    this.chatWords = table.chatWords.flat()
    this.codeRanges = table.codeRanges
    this.strictWords = table.strictWords
    this.blockedWords = table.blockedWords
  }

  /** Takes words like "a|||b". */
  setServerWords(text: string) {
    if (text) this.serverWords = text.split('|||').filter(Boolean)
  }

  /** Returns the length in letters. A Chinese character and "^" count as two. */
  getByteLength(text: string) {
    return text.length + (text.match(/[\u0080-\uffff^]/g)?.length ?? 0)
  }

  /** Whether the name has few enough digits. Names with long numbers are usually contact details. */
  isDigitCountAllowed(text: string) {
    return [...text].filter((character) => digits.has(character)).length <= MAX_DIGITS
  }

  /** Returns the language key of the reason why a name is not allowed, or `undefined` if it is. */
  getNameFault(name: string) {
    const letters = this.getByteLength(name)
    if (letters < MIN_LETTERS || letters > MAX_LETTERS) return 'start.loginTips3'
    return this.isValidName(name) ? undefined : 'start.loginTips8'
  }
  isValidName(name: string) {
    const words = [this.nameWords, this.chatWords, this.strictWords, this.blockedWords]
    return (
      this.isDigitCountAllowed(name) && !this.hasForbiddenCode(name) && words.every((list) => containsNone(name, list))
    )
  }

  /** Removes blanks and masks banned words. Returns `undefined` if the text contains a forbidden character. */
  filterChatText(text: string, skipStrict = false) {
    const written = text.replace(/[\r\n ]/g, '')
    if (this.hasForbiddenCode(written)) return undefined
    const masked = mask(written, this.chatWords)
    return skipStrict ? masked : mask(masked, this.strictWords)
  }

  checkBlockedWords(text: string) {
    return containsNone(text, this.blockedWords)
  }
  checkServerWords(text: string) {
    return containsNone(text, this.serverWords)
  }

  private hasForbiddenCode(text: string) {
    for (let i = 0; i < text.length; i++) {
      const code = text.charCodeAt(i)
      if (this.codeRanges.some(([from = 0, to = from]) => code >= from && code <= to)) return true
    }
    return false
  }
}
