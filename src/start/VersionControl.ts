import { app, gameData } from '../core/app'
import { ByteArray } from '../core/ByteArray'
import { DownloadManager } from '../core/loading/DownloadManager'
import { loadBytes } from '../core/loading/loadBytes'
import { reportOnce } from '../core/log'
import { uint8ToString } from '../core/utils/bytes'
import type { Seal } from '../platform/downloads/fetchFiles'
import { platform } from '../platform/Platform'

/** Ticks between a change and writing the file. Further changes are written together with it. */
const WRITE_DELAY = 600

/** The content of the download server. */
interface VersionConfig {
  /** Versions with the paths that they changed, oldest first. */
  vs: { v: number; ps: string[] }[]
  /** Size and checksum of packs. Missing or null on some servers. */
  seals?: Record<string, Seal> | null
}

/** Keeps track of the outdated files on this device, even between runs. */
export class VersionControl {
  /** Paths of the files that have to be downloaded again. */
  private readonly fileList = new Set<string>()
  /** The latest version that the list includes. */
  private currentVersion = 0
  private seals: Record<string, Seal> = {}
  private writeFlag = false
  private tickCount = 0

  /** `done` is called once, even if the download server does not answer. */
  init(done: () => void) {
    this.getLocalConfig()
    app.ticker.addFrameCallback(this.writeTick, this)
    if (app.loadManager instanceof DownloadManager) this.downloadRemoteConfig(done)
    else done()
  }

  /** Despite its name, returns true if the file has to be downloaded again. */
  fileIsInLocal(path: string) {
    return this.fileList.has(path)
  }
  /** Call this after the file was downloaded. */
  setFileToLocal(path: string) {
    if (this.fileList.delete(path)) this.writeFlag = true
  }
  getSeal(path: string): Seal | undefined {
    return Object.hasOwn(this.seals, path) ? this.seals[path] : undefined
  }

  // On this device, in the format "12:res/a.png,res/b.txt"

  private getLocalConfig() {
    const [version = '', files = ''] = platform.files.readText(app.resourcePaths.getLocalVersionPath()).split(':')
    this.currentVersion = Number.parseInt(version, 10) || 0
    this.fileList.clear()
    for (const path of files.split(',')) if (path) this.fileList.add(path)
  }
  private writeTick() {
    if (!this.writeFlag || ++this.tickCount < WRITE_DELAY) return
    this.tickCount = 0
    this.writeFlag = false
    const text = `${this.currentVersion}:${[...this.fileList].join()}`
    platform.files.writeText(app.resourcePaths.getLocalVersionPath(), text)
  }

  // The download server

  private downloadRemoteConfig(done: () => void) {
    const path = app.resourcePaths.getVersionConfigPath()
    // Remove the copy of the last run, because it contains nothing new.
    app.sdk.removeFileIfExists(path)
    const read = (bytes: Uint8Array | undefined) => {
      try {
        if (bytes) this.updateFileList(JSON.parse(uint8ToString(bytes)))
      } catch (error) {
        reportOnce(path, error)
      }
      this.loadFileTemplateList()
      done()
    }
    app.loadManager.preload(path, (_, success) => (success ? loadBytes(path, this, read) : done()))
  }

  /** Collects all changes first, so that a damaged file changes nothing. */
  private updateFileList({ vs, seals }: VersionConfig) {
    const news = vs.filter(({ v }) => v > this.currentVersion)
    const paths: string[] = []
    for (const { ps } of news) paths.push(...ps)
    for (const path of paths) this.fileList.add(path)
    this.currentVersion = news.at(-1)?.v ?? this.currentVersion
    this.seals = seals ?? {}
  }

  private loadFileTemplateList() {
    const path = app.resourcePaths.getPreloadAllFilesPath()
    loadBytes(path, this, (bytes) => {
      try {
        if (bytes) readFileList(bytes)
      } catch (error) {
        reportOnce(path, error)
      }
    })
  }

  // Part of the agreed interface, not called yet

  getCurrentVersion() {
    return this.currentVersion
  }
  clearAllFile() {
    this.fileList.clear()
    this.writeFlag = true
  }
}

/** Reads the list from a template file with this single table. */
function readFileList(data: Uint8Array) {
  const { fileTemplateList } = gameData.templates
  const buffer = new ByteArray().loadBytes(data)
  // Skip the file's number, the number of tables, and the type and length of this table
  buffer.readInt()
  buffer.readUByte()
  buffer.readUByte()
  buffer.readUInt()
  fileTemplateList.init(buffer)
  fileTemplateList.parse()
}
