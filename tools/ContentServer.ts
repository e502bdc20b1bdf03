import { type ChildProcess, fork } from 'node:child_process'
import { readFileSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import type { IncomingMessage, RequestListener, ServerResponse } from 'node:http'
import { promisify } from 'node:util'
import { gzip } from 'node:zlib'
import { undrawnFiles } from '../content/Backlog'
import { SECONDS } from '../src/core/utils/times'

const LIST = 'files.json'
const YEAR = 365 * SECONDS.day
/** Tables, layouts and lists; pictures, sounds and fonts are packed already. */
const PACKABLE = /\.(json|data|plist|txt)$/
const packed = promisify(gzip)

/** The client's files as the content builder makes them. One that is only promised is drawn when somebody asks for it. */
export class ContentServer {
  private list = ''
  private files: ReadonlySet<string> = new Set()
  private undrawn = new Set<string>()
  private painter: ChildProcess | undefined

  constructor(
    private readonly folder = 'dist/content',
    private readonly painterScript = 'content/paint.ts',
  ) {
    this.readList()
  }

  /** Every page begins with the list, so that the content may be built anew meanwhile. */
  private readList() {
    const list = readFileSync(`${this.folder}/${LIST}`, 'utf8')
    if (list === this.list) return
    this.list = list
    this.files = new Set([LIST, ...Object.keys(JSON.parse(list))])
    this.undrawn = new Set(undrawnFiles(this.folder))
    // It knows only the sources with which it began.
    this.painter?.kill()
    this.painter = this.undrawn.size ? this.newPainter() : undefined
  }
  private newPainter() {
    const painter = fork(this.painterScript, { execArgv: ['--import', 'tsx'] })
    painter.setMaxListeners(0)
    return painter
  }

  /** What is no file of the content goes to the others. */
  before(others: RequestListener): RequestListener {
    return (request, response) => {
      const [path = ''] = (request.url ?? '').slice(1).split('?')
      if (path === LIST) this.readList()
      if (this.files.has(path)) void this.send(path, request, response)
      else others(request, response)
    }
  }
  private async send(path: string, { url = '', headers }: IncomingMessage, response: ServerResponse) {
    try {
      if (this.undrawn.has(path)) await this.draw(path)
      this.undrawn.delete(path)
      const content = await readFile(`${this.folder}/${path}`)
      // The client names the version that it wants.
      response.setHeader('cache-control', url.includes('?') ? `max-age=${YEAR}` : 'no-cache')
      const isPacked = PACKABLE.test(path) && /\bgzip\b/.test(String(headers['accept-encoding']))
      if (isPacked) response.setHeader('content-encoding', 'gzip')
      response.end(isPacked ? await packed(content) : content)
    } catch (error) {
      console.error(`${path}: ${error}`)
      response.writeHead(500).end()
    }
  }

  /** By the painter, unless that has drawn everything by now. */
  private draw(path: string) {
    const { painter } = this
    if (!painter?.connected) return undefined
    return new Promise<void>((done, fail) => {
      const hear = ([file, error]: [file: string, error: string]) => {
        if (file !== path) return
        stop()
        if (error) fail(error)
        else done()
      }
      const stop = () => {
        painter.off('message', hear).off('exit', end)
      }
      const end = () => {
        stop()
        done()
      }
      painter.on('message', hear).on('exit', end)
      painter.send(path)
    })
  }

  close() {
    this.painter?.kill()
  }
}
