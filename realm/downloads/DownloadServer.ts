import { createHash } from 'node:crypto'
import { existsSync, readFileSync } from 'node:fs'
import { strToU8, zipSync } from 'fflate'
import { packPath } from '../../src/core/loading/packPath'
import { ResourcePaths } from '../../src/core/ResourcePaths'
import { FileTemplateInfo } from '../../src/data/tables/FileTemplateInfo'
import { table, templateFile } from '../../src/data/tables/templateFile'
import type { FileList } from '../../src/platform/browser/BrowserFiles'
import type { Seal } from '../../src/platform/downloads/fetchFiles'
import type { Realm } from '../Realm'

/** A fixed time makes packs of the same files identical. */
const PACK_TIME = '2000-01-01'

const paths = new ResourcePaths()
const VERSIONS = paths.getVersionConfigPath()
const ALL_FILES = paths.getPreloadAllFilesPath()

interface Pack {
  bytes: Uint8Array
  seal: Seal
}

/**
 * Serves the built content as downloadable packs. Content that is built again while the server runs becomes the next
 * version.
 */
export class DownloadServer {
  private readonly versions: { v: number; ps: string[] }[] = []
  private list = ''
  private files: FileList = {}
  /** Complete packs, by path. Packing takes long, so they are kept until the list of files changes. */
  private readonly packs = new Map<string, Pack>()

  constructor(
    private readonly realm: Realm,
    private readonly folder = 'dist/content',
  ) {
    this.readList()
  }

  /** Returns `undefined` if there are no such files. */
  makePack(path: string) {
    if (path === packPath(VERSIONS))
      return pack(path, { [VERSIONS]: strToU8(JSON.stringify(this.sendVersions())) }).bytes
    return this.packOf(path)?.bytes
  }
  private packOf(path: string) {
    const known = this.packs.get(path)
    if (known) return known
    const wanted = path === packPath(ALL_FILES) ? [ALL_FILES] : this.filesIn(path)
    // Some files are drawn only when a page requests them.
    const drawn = wanted.filter((file) => file === ALL_FILES || existsSync(`${this.folder}/${file}`))
    if (!drawn.length) return undefined
    const made = pack(path, Object.fromEntries(drawn.map((file) => [file, this.read(file)])))
    if (drawn.length === wanted.length) this.packs.set(path, made)
    return made
  }
  private filesIn(pack: string) {
    const beginnings = expansionPaths(this.realm, pack)
    const base = pack.replace(/\.zip$/, '')
    const belongs = beginnings
      ? (path: string) => beginnings.some((beginning) => path.startsWith(beginning))
      : (path: string) => path.startsWith(base) && SAME_SHEET.test(path.slice(base.length))
    return Object.keys(this.files).filter(belongs)
  }
  private read(path: string) {
    return path === ALL_FILES ? this.listFiles() : readFileSync(`${this.folder}/${path}`)
  }

  /** Adds a version if the content was built again. */
  private readList() {
    const file = `${this.folder}/files.json`
    const list = existsSync(file) ? readFileSync(file, 'utf8') : '{}'
    if (list === this.list) return
    const files: FileList = JSON.parse(list)
    const changed = Object.keys(files).filter((path) => files[path]?.[1] !== this.files[path]?.[1])
    if (this.list && changed.length) this.versions.push({ v: this.realm.seconds, ps: changed })
    this.list = list
    this.files = files
    this.packs.clear()
  }
  private sendVersions() {
    this.readList()
    const packs = new Set(this.versions.flatMap(({ ps }) => ps.map(packPath)))
    return { vs: this.versions, seals: Object.fromEntries(Array.from(packs, (path) => [path, this.seal(path)])) }
  }
  private seal(path: string) {
    return path.endsWith('.zip') ? this.packOf(path)?.seal : sealOf(this.read(path))
  }

  private listFiles() {
    const rows = Object.keys(this.files).map((path) => ({ path, level: 0, taskId: 0, delTaskId: 0 }))
    return templateFile([table(0, FileTemplateInfo, rows)])
  }
}

function pack(path: string, files: Record<string, Uint8Array>): Pack {
  const folder = path.slice(0, path.lastIndexOf('/') + 1)
  const named = Object.entries(files).map(([file, bytes]) => [file.slice(folder.length), bytes])
  const bytes = zipSync(Object.fromEntries(named), { level: 0, mtime: PACK_TIME })
  return { bytes, seal: sealOf(bytes) }
}
const sealOf = (bytes: Uint8Array): Seal => [bytes.length, createHash('sha256').update(bytes).digest('hex')]

/** What follows the name of a sheet in a path. Its description and its @2x version belong to the same pack. */
const SAME_SHEET = /^(@2x)?\.[^/]+$/

/**
 * Returns the beginnings of all paths in a pack: "res/map9001.zip" contains the images of that map, "res/figure2.zip"
 * the figures that the tables assign to it. Returns `undefined` for other packs, which contain a single sheet.
 */
function expansionPaths({ templates }: Realm, pack: string) {
  const [, kind, number = ''] = /^res\/(map|figure)([1-9]\d*)\.zip$/.exec(pack) ?? []
  if (!kind) return undefined
  if (kind === 'map') {
    const map = templates.mapTemplateList.getMapTemplate(Number(number))
    return map ? [`res/imgs/map/${map.tileFolder}/`] : []
  }
  const figures = [...templates.figureTemplateList.records.values()].filter(
    (figure) => figure._kuoZhanPkgPath === number,
  )
  return figures.map(({ resName }) => `res/imgs/figures/${resName}`)
}
