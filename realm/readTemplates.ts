import { existsSync, readFileSync } from 'node:fs'
import type { GameData } from '../src/app/GameData'
import { gameData, setGameData } from '../src/core/app'
import { ByteArray } from '../src/core/ByteArray'
import { TemplateRegistry, WORD_FILTER } from '../src/data/tables/TemplateRegistry'
import { SensitiveWordFilter } from '../src/data/words/SensitiveWordFilter'
import { type Platform, platform, setPlatform } from '../src/platform/Platform'

const FILE = 'dist/content/res/data/nxvd.txt'

/** The tables that the client reads too; none while the content is not built. */
function* readTables() {
  if (!existsSync(FILE)) return
  const file = new ByteArray().wrap(readFileSync(FILE))
  file.readInt()
  for (let left = file.readUByte(); left > 0; left--) {
    const type = file.readUByte()
    yield { type, body: new ByteArray().wrap(file.readBytes(file.readUInt())) }
  }
}

export function readTemplates() {
  const templates = new TemplateRegistry()
  // Some rows look up others through the client's data, which a server does not have, and some draw one of several places.
  const [clientData, clientPlatform] = [gameData, platform]
  setGameData({ templates } as GameData)
  setPlatform({ random: () => 0 } as Platform)
  for (const { type, body } of readTables()) {
    const list = templates.getList(type)
    list?.init(body)
    while (list && !list.isComplete) list.parse()
  }
  setPlatform(clientPlatform)
  if (clientData) setGameData(clientData)
  return templates
}

/** What names must not say. */
export function readWords() {
  const words = new SensitiveWordFilter()
  for (const { type, body } of readTables()) if (type === WORD_FILTER) words.initData(body)
  return words
}
