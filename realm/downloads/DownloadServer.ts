import { createHash } from 'node:crypto'
import { existsSync, readFileSync } from 'node:fs'
import { strToU8, zipSync } from 'fflate'
import { packPath } from '../../src/core/loading/packPath'
import { ResourcePaths } from '../../src/core/ResourcePaths'
import { FileTemplateInfo } from '../../src/data/tables/FileTemplateInfo'
import { table, templateFile } from '../../src/data/tables/templateFile'
import type { FileList } from '../../src/platform/browser/BrowserFiles'
import type { Realm } from '../Realm'

/** A fixed time makes packs of the same files identical. */
const PACK_TIME = '2000-01-01'

/**
 * Serves the built content as downloadable packs. Content that is built again while the server runs becomes the next
 * version.
 */
export class DownloadServer {
  private readonly versions: { v: number; ps: string[] }[] = []
  private files: FileList
  /** Files that are generated on request, by path. */
  private readonly told: Record<string, () => Uint8Array>

  constructor(
    private readonly realm: Realm,
    private readonly folder = 'dist/content',
  ) {
    const paths = new ResourcePaths()
    this.told = {
      [paths.getVersionConfigPath()]: () => strToU8(JSON.stringify(this.tellVersions())),
      [paths.getPreloadAllFilesPath()]: () => this.listFiles(),
    }
    this.files = this.readList()
  }

  /** Returns `undefined` if there are no such files. */
  makePack(pack: string) {
    const folder = pack.slice(0, pack.lastIndexOf('/') + 1)
    const files = this.filesOf(pack).map(([path, bytes]) => [path.slice(folder.length), bytes])
    return files.length ? zipSync(Object.fromEntries(files), { level: 0, mtime: PACK_TIME }) : undefined
  }
  private filesOf(pack: string): [path: string, bytes: Uint8Array][] {
    for (const [path, tell] of Object.entries(this.told)) if (packPath(path) === pack) return [[path, tell()]]
    const belongs = expansionFiles(this.realm, pack) ?? ((path: string) => `${baseOf(path)}.zip` === pack)
    // Some files are drawn only when a page requests them.
    const isThere = (path: string) => existsSync(`${this.folder}/${path}`)
    return Object.keys(this.files)
      .filter((path) => belongs(path) && isThere(path))
      .map((path) => [path, this.read(path)])
  }

  private readList(): FileList {
    const list = `${this.folder}/files.json`
    return existsSync(list) ? JSON.parse(readFileSync(list, 'utf8')) : {}
  }
  private read(path: string) {
    return readFileSync(`${this.folder}/${path}`)
  }

  private tellVersions() {
    const before = this.files
    this.files = this.readList()
    const changed = Object.keys(this.files).filter((path) => this.files[path]?.[1] !== before[path]?.[1])
    if (changed.length) this.versions.push({ v: this.realm.seconds, ps: changed })
    const packs = new Set(this.versions.flatMap(({ ps }) => ps.map(packPath)))
    return { vs: this.versions, seals: Object.fromEntries(Array.from(packs, (path) => [path, this.seal(path)])) }
  }
  private seal(path: string) {
    const bytes = path.endsWith('.zip') ? this.makePack(path) : this.read(path)
    return bytes && [bytes.length, createHash('sha256').update(bytes).digest('hex')]
  }

  private listFiles() {
    const rows = Object.keys(this.files).map((path) => ({ path, level: 0, taskId: 0, delTaskId: 0 }))
    return templateFile([table(0, FileTemplateInfo, rows)])
  }
}

/** A sheet, its description and its @2x version belong to the same pack. */
const baseOf = (path: string) => path.replace(/(@2x)?\.[^/]+$/, '')

/** "res/map9001.zip" contains the images of that map, "res/figure2.zip" the figures that the tables assign to it. */
function expansionFiles({ templates }: Realm, pack: string) {
  const [, kind, number = ''] = /^res\/(map|figure)(\d+)\.zip$/.exec(pack) ?? []
  if (!kind) return undefined
  if (kind === 'map') {
    const folder = templates.mapTemplateList.getMapTemplate(Number(number))?.tileFolder
    return (path: string) => path.startsWith(`res/imgs/map/${folder}/`)
  }
  const figures = [...templates.figureTemplateList.records.values()].filter((one) => one._kuoZhanPkgPath === number)
  return (path: string) => figures.some(({ resName }) => path.startsWith(`res/imgs/figures/${resName}`))
}
