import { type ChildProcess, fork } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import type { IncomingMessage, RequestListener, ServerResponse } from 'node:http'
import { promisify } from 'node:util'
import { gzip } from 'node:zlib'
import { undrawnFiles } from '../content/Backlog'
import { reportOnce } from '../src/core/log'
import { SECONDS } from '../src/core/utils/times'
import { withoutVersion } from '../src/platform/browser/versionedName'

const LIST = 'files.json'
const YEAR = 365 * SECONDS.day
/** Text files, which are sent compressed. Images, sounds and fonts are compressed already. */
const PACKABLE = /\.(json|data|plist|txt)$/
const packed = promisify(gzip)

/** Serves the files of the built content. Files that are not drawn yet are drawn on the first request. */
export class ContentServer {
  private list = ''
  private files: ReadonlySet<string> = new Set()
  private undrawn = new Set<string>()
  private painter: ChildProcess | undefined
  /**
   * Files that are being loaded, and whether they are compressed. Clients that want the same one share it, because
   * thousands of copies would fill the memory.
   */
  private readonly loading = new Map<string, Promise<Buffer>>()

  constructor(
    private readonly folder = 'dist/content',
    private readonly painterScript = 'content/paint.ts',
  ) {
    this.readList()
  }

  /** Reads the list again for every new page, so that the content can be rebuilt while the server runs. */
  private readList() {
    const list = readFileSync(`${this.folder}/${LIST}`, 'utf8')
    if (list === this.list) return
    this.list = list
    this.files = new Set([LIST, ...Object.keys(JSON.parse(list))])
    this.undrawn = new Set(undrawnFiles(this.folder))
    // Restart the painter, because it still has the old sources.
    this.painter?.kill()
    this.painter = this.undrawn.size ? this.newPainter() : undefined
  }
  private newPainter() {
    const painter = fork(this.painterScript, { execArgv: ['--import', 'tsx'] })
    painter.setMaxListeners(0)
    // Requests that are sent while it ends fail with this event. The disconnect event follows.
    painter.on('error', () => {})
    return painter
  }

  /** Handles requests for content files and passes all others on. */
  before(others: RequestListener): RequestListener {
    return (request, response) => {
      const [name = ''] = (request.url ?? '').slice(1).split('?')
      if (name === LIST) this.readList()
      const path = [name, withoutVersion(name)].find((path) => this.files.has(path))
      if (path) void this.send(path, name !== path, request, response)
      else others(request, response)
    }
  }
  private async send(path: string, hasVersion: boolean, { headers }: IncomingMessage, response: ServerResponse) {
    try {
      const isPacked = PACKABLE.test(path) && /\bgzip\b/.test(String(headers['accept-encoding']))
      const key = `${path} ${isPacked}`
      const loading = this.loading.get(key) ?? this.load(path, isPacked).finally(() => this.loading.delete(key))
      this.loading.set(key, loading)
      const content = await loading
      response.setHeader('cache-control', hasVersion ? `max-age=${YEAR}` : 'no-cache')
      if (isPacked) response.setHeader('content-encoding', 'gzip')
      response.end(content)
    } catch (error) {
      reportOnce(path, error)
      response.writeHead(500).end()
    }
  }
  private async load(path: string, isPacked: boolean) {
    if (this.undrawn.has(path)) await this.draw(path)
    const content = await readFile(`${this.folder}/${path}`)
    this.undrawn.delete(path)
    return isPacked ? packed(content) : content
  }

  /** Lets the painter draw the file, unless it has finished all files and exited. */
  private async draw(path: string) {
    if (!this.painter?.connected) {
      if (existsSync(`${this.folder}/${path}`)) return
      // It has ended too early.
      this.painter = this.newPainter()
    }
    const { painter } = this
    await new Promise<void>((done, fail) => {
      const receive = ([file, error]: [file: string, error: string]) => {
        if (file !== path) return
        stop()
        if (error) fail(error)
        else done()
      }
      const stop = () => {
        painter.off('message', receive).off('disconnect', end)
      }
      const end = () => {
        stop()
        done()
      }
      painter.on('message', receive).on('disconnect', end)
      painter.send(path)
    })
  }

  close() {
    this.painter?.kill()
  }
}
