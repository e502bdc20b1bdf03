import { existsSync, readFileSync } from 'node:fs'
import type { GameData } from '../src/app/GameData'
import { gameData, setGameData } from '../src/core/app'
import { ByteArray } from '../src/core/ByteArray'
import { TemplateRegistry } from '../src/data/tables/TemplateRegistry'

const FILE = 'dist/content/res/data/nxvd.txt'

/** The tables that the client reads too; empty while the content is not built. */
export function readTemplates() {
  const templates = new TemplateRegistry()
  if (!existsSync(FILE)) return templates
  // Some rows look up others through the client's data, which a server does not have.
  const clientData = gameData
  setGameData({ templates } as GameData)
  const file = new ByteArray().wrap(readFileSync(FILE))
  file.readInt()
  for (let left = file.readUByte(); left > 0; left--) {
    const list = templates.getList(file.readUByte())
    const body = new ByteArray().wrap(file.readBytes(file.readUInt()))
    list?.init(body)
    while (list && !list.isComplete) list.parse()
  }
  if (clientData) setGameData(clientData)
  return templates
}
