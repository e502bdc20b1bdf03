import { existsSync, readFileSync } from 'node:fs'
import type { GameData } from '../src/app/GameData'
import { gameData, setGameData } from '../src/core/app'
import { ByteArray } from '../src/core/ByteArray'
import { TemplateRegistry, WORD_FILTER } from '../src/data/tables/TemplateRegistry'
import { SensitiveWordFilter } from '../src/data/words/SensitiveWordFilter'
import { type Platform, platform, setPlatform } from '../src/platform/Platform'

const FILE = 'dist/content/res/data/nxvd.txt'

/** Reads the tables of the client. Returns none if the content is not built. */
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
  // Some rows read the client's data while they load, and some pick a random place. Set both up for the time of
  // reading.
  const clientData = gameData
  const clientPlatform = platform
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

/** Reads the words that are forbidden in names. */
export function readWords() {
  const words = new SensitiveWordFilter()
  for (const { type, body } of readTables()) if (type === WORD_FILTER) words.initData(body)
  return words
}
