import { existsSync, readFileSync, rmSync } from 'node:fs'
import { build, type InlineConfig, type Rolldown } from 'vite'
import { completeList } from '../content/Backlog'
import { type Bytes, filesIn, sizeAndHash, writeWhole } from '../content/IncrementalBuild'
import type { FileList } from '../src/platform/browser/BrowserFiles'
import { versionedName } from '../src/platform/browser/versionedName'

const LIST = 'files.json'
const CONTENT = 'dist/content'
/** Source maps, for error reports from players' clients. Those of earlier builds stay, because old clients report too. */
const MAPS = 'dist/maps'

/**
 * Builds a client for any web server, or updates the one in the folder. The pages come last, so that they work at any
 * moment. The files of the previous build stay for pages that are open. `config.json` belongs to the host and is never
 * touched.
 */
export async function buildStaticClient(folder: string, config: InlineConfig = {}) {
  const previous = listIn(folder)
  const { pages, scripts } = await bundle(config)
  const list = addContent(folder)
  for (const [name, bytes] of scripts) {
    writeWhole(`${folder}/${name}`, bytes)
    list[name] = sizeAndHash(bytes)
  }
  writeWhole(`${folder}/${LIST}`, JSON.stringify(list))
  for (const [name, bytes] of pages) writeWhole(`${folder}/${name}`, bytes)
  removeOthers(folder, [list, previous])
}

/** Resolves to the pages and their scripts, with their names. Only the maps are written at once. */
async function bundle(config: InlineConfig) {
  const options = { write: false, sourcemap: 'hidden', ...config.build } as const
  const { output } = (await build({ logLevel: 'warn', ...config, build: options })) as Rolldown.RolldownOutput
  const files = output.map((file): [name: string, bytes: Bytes] => [
    file.fileName,
    file.type === 'chunk' ? file.code : file.source,
  ])
  const ending = (end: string) => files.filter(([name]) => name.endsWith(end))
  const pages = ending('.html')
  const maps = ending('.map')
  for (const [name, bytes] of maps) writeWhole(name.replace('assets', MAPS), bytes)
  return { pages, scripts: files.filter((file) => !pages.includes(file) && !maps.includes(file)) }
}

/** Adds the files that the folder lacks, and returns the list of all. */
function addContent(folder: string) {
  const list = completeList(CONTENT)
  // The practice server's own settings
  delete list['config.json']
  for (const [path, [, hash]] of Object.entries(list)) {
    const file = `${folder}/${versionedName(path, hash)}`
    if (!existsSync(file)) writeWhole(file, readFileSync(`${CONTENT}/${path}`))
  }
  return list
}

function listIn(folder: string): FileList {
  const file = `${folder}/${LIST}`
  return existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {}
}

/** Removes the content and scripts that none of the lists contains. */
function removeOthers(folder: string, lists: readonly FileList[]) {
  // The names of scripts contain a version already.
  const nameOf = ([path, [, hash]]: [string, FileList[string]]) =>
    path.startsWith('assets/') ? path : versionedName(path, hash)
  const listed = new Set(lists.flatMap((list) => Object.entries(list).map(nameOf)))
  for (const part of ['assets', 'res'])
    for (const file of filesIn(`${folder}/${part}`)) if (!listed.has(file.slice(folder.length + 1))) rmSync(file)
}
