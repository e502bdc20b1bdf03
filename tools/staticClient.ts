import { existsSync, readdirSync, readFileSync, rmSync, statSync } from 'node:fs'
import type { InlineConfig } from 'vite'
import { completeList } from '../content/Backlog'
import { filesIn, hashOf, sizeAndHash, writeWhole } from '../content/IncrementalBuild'
import { MS } from '../src/core/utils/times'
import type { FileList } from '../src/platform/browser/BrowserFiles'
import { versionedName } from '../src/platform/browser/versionedName'
import { bundleClient } from './bundleClient'

const LIST = 'files.json'
const CONTENT = 'dist/content'
/** Source maps, for error reports from players' clients. Those of earlier builds stay, because old clients report too. */
const MAPS = 'dist/maps'
/** Milliseconds for which the files of a build stay after the next one, for pages that are open. */
const KEPT_AFTER_UPDATE = 7 * MS.day

/**
 * Builds a client for any web server, or updates the one in the folder. Each page names the list of its own build, and
 * comes last, so that it works at any moment. `config.json` belongs to the host and is never touched.
 */
export async function buildStaticClient(folder: string, config: InlineConfig = {}) {
  const { pages, scripts } = await bundle(config)
  const list = addContent(folder)
  for (const [name, bytes] of scripts) {
    writeWhole(`${folder}/${name}`, bytes)
    list[name] = sizeAndHash(bytes)
  }
  const text = JSON.stringify(list)
  const listName = versionedName(LIST, hashOf([text]))
  writeWhole(`${folder}/${listName}`, text)
  for (const [name, bytes] of pages) writeWhole(`${folder}/${name}`, String(bytes).replaceAll(LIST, listName))
  removeOldBuilds(folder)
}

/** Resolves to the pages and their scripts, with their names. Only the maps are written at once. */
async function bundle(config: InlineConfig) {
  const files = await bundleClient({ ...config, build: { sourcemap: 'hidden', ...config.build } })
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

/** Removes the builds that were replaced long ago, with all content and scripts that no other build has. */
function removeOldBuilds(folder: string) {
  const builds = readdirSync(folder)
    .filter((name) => /^files\b.*\.json$/.test(name))
    .map((name) => ({ file: `${folder}/${name}`, time: statSync(`${folder}/${name}`).mtimeMs }))
    .sort((a, b) => b.time - a.time)
  // The newest of the old builds may have been replaced only recently.
  const newestOld = builds.findIndex(({ time }) => time < Date.now() - KEPT_AFTER_UPDATE)
  if (newestOld >= 0) for (const { file } of builds.splice(newestOld + 1)) rmSync(file)
  const lists: FileList[] = builds.map(({ file }) => JSON.parse(readFileSync(file, 'utf8')))
  // The names of scripts contain a version already.
  const nameOf = ([path, [, hash]]: [string, FileList[string]]) =>
    path.startsWith('assets/') ? path : versionedName(path, hash)
  const listed = new Set(lists.flatMap((list) => Object.entries(list).map(nameOf)))
  for (const part of ['assets', 'res'])
    for (const file of filesIn(`${folder}/${part}`)) if (!listed.has(file.slice(folder.length + 1))) rmSync(file)
}
