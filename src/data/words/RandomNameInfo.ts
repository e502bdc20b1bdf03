import type { ByteArray } from '../../core/ByteArray'
import { times, unused } from '../../core/kinds'
import { record } from '../../core/record'
import { platform } from '../../platform/Platform'
import { wordList } from './SensitiveWordFilter'

const CAREERS = 3

export class RandomNameTable extends record({
  unused: unused(4),
  /** By career. */
  surnames: times(CAREERS, wordList),
  givenNames: times(CAREERS, wordList),
}) {}

const pick = (words: readonly string[] = []) => words[Math.floor(platform.random() * words.length)] ?? ''

/** Random names for new roles. */
export class RandomNameInfo {
  private table: RandomNameTable | undefined

  /** Reads only the first table. */
  initData(buffer: ByteArray) {
    this.table ??= RandomNameTable.read(buffer)
  }

  getName(career: number) {
    const index = career === 1 || career === 2 ? career - 1 : CAREERS - 1
    return pick(this.table?.surnames[index]) + pick(this.table?.givenNames[index])
  }
}
