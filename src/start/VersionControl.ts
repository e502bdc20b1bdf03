import { app, gameData } from '../core/app'
import { ByteArray } from '../core/ByteArray'
import { DownloadManager } from '../core/loading/DownloadManager'
import { loadBytes } from '../core/loading/loadBytes'
import { reportOnce } from '../core/log'
import { uint8ToString } from '../core/utils/bytes'
import type { Seal } from '../platform/downloads/fetchFiles'
import { platform } from '../platform/Platform'

/** Ticks from a change to its writing; what changes meanwhile is written with it. */
const WRITE_DELAY = 600

/** What the download server has. */
interface VersionConfig {
  /** Each version with the paths that it changed, the oldest first. */
  vs: { v: number; ps: string[] }[]
  /** What packs must be like. Not every server tells. */
  seals?: Record<string, Seal>
}

/** Knows which files of this device are out of date, and remembers it from run to run. */
export class VersionControl {
  /** The paths that have to be downloaded again. */
  private readonly fileList = new Set<string>()
  /** The version up to which the list is complete. */
  private currentVersion = 0
  private seals: Record<string, Seal> = {}
  private writeFlag = false
  private tickCount = 0

  /** `done` is called once, whether or not the download server has told what is new. */
  init(done: () => void) {
    this.getLocalConfig()
    app.ticker.addFrameCallback(this.writeTick, this)
    if (app.loadManager instanceof DownloadManager) this.downloadRemoteConfig(done)
    else done()
  }

  /** Whether the file has to be downloaded, though there may be a copy here. */
  fileIsInLocal(path: string) {
    return this.fileList.has(path)
  }
  /** It has been downloaded. */
  setFileToLocal(path: string) {
    if (this.fileList.delete(path)) this.writeFlag = true
  }
  getSeal(path: string): Seal | undefined {
    return Object.hasOwn(this.seals, path) ? this.seals[path] : undefined
  }

  // This device: "12:res/a.png,res/b.txt"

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
    // The copy of the last run says nothing new.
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

  /** Read whole before anything of it counts. */
  private updateFileList({ vs, seals = {} }: VersionConfig) {
    const news = vs.filter(({ v }) => v > this.currentVersion)
    const paths: string[] = []
    for (const { ps } of news) paths.push(...ps)
    for (const path of paths) this.fileList.add(path)
    this.currentVersion = news.at(-1)?.v ?? this.currentVersion
    this.seals = seals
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

  // Agreed on, not used yet

  getCurrentVersion() {
    return this.currentVersion
  }
  clearAllFile() {
    this.fileList.clear()
    this.writeFlag = true
  }
}

/** From a template file that holds this one table. */
function readFileList(data: Uint8Array) {
  const { fileTemplateList } = gameData.templates
  const buffer = new ByteArray().loadBytes(data)
  // The file's own number, how many tables it has, and the type and length of this one
  buffer.readInt()
  buffer.readUByte()
  buffer.readUByte()
  buffer.readUInt()
  fileTemplateList.init(buffer)
  fileTemplateList.parse()
}
