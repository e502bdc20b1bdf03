import type { IncomingMessage, Server, ServerResponse } from 'node:http'
import type { Socket } from 'node:net'
import type { Readable } from 'node:stream'
import { endSlowest } from './endSlowest'

/**
 * Returns a string for an HTML page, any other value for JSON, or `undefined` for 404. `origin` is the server's own
 * address, as the client knows it.
 */
type OperatorAnswer = (query: URLSearchParams, origin: URL) => unknown
/** Returns whether it has handled the request. */
type RequestHandler = (request: IncomingMessage, response: ServerResponse) => boolean

/** Returns `undefined` if the client has sent an invalid address. Proxies report their own protocol in a header. */
function originOf({ host = 'localhost', 'x-forwarded-proto': protocol }: IncomingMessage['headers']) {
  const origin = `${String(protocol).startsWith('https') ? 'https' : 'http'}://${host}`
  return URL.canParse(origin) ? new URL(origin) : undefined
}

/** Answers HTTP requests for the operator's addresses and for files, and passes on all others. */
export class WebRequests {
  private readonly addresses = new Map<string, OperatorAnswer>()
  private readonly handlers: RequestHandler[] = []
  /** Connections with a request that waits for the end of the last answer. */
  private readonly waiting = new WeakSet<Socket>()
  /** Answers that were not sent completely yet. */
  private readonly unsent = new Set<ServerResponse>()

  /** `guard` runs a function and reports its errors. */
  constructor(private readonly guard: (what: string, run: () => void) => void) {}

  /** Registers an address of the operator. A path that ends with "_" matches every path that begins with it. */
  serve(path: string, answer: OperatorAnswer) {
    this.addresses.set(path, answer)
  }
  /** Registers a handler for uploads and downloads of files. */
  handle(handler: RequestHandler) {
    this.handlers.push(handler)
  }

  /** Answers a request, or lets another web server answer it. */
  receive(request: IncomingMessage, response: ServerResponse, others: Server) {
    const { waiting, unsent } = this
    const { socket } = request
    const answer = () => {
      unsent.add(response)
      response.on('close', () => unsent.delete(response))
      if (!this.answer(request, response)) this.passOn(others, request, response)
    }
    if (response.socket) return answer()
    // Browsers and proxies wait for each answer. Thousands of answers at once would fill the memory. One request may be
    // early, because a client can have all bytes of an answer a moment before it ends here.
    if (waiting.has(socket)) return void request.destroy()
    waiting.add(socket)
    response.once('socket', () => {
      waiting.delete(socket)
      answer()
    })
  }
  /** Call this regularly, because thousands of clients that do not read their answers would fill the memory. */
  endSlowest() {
    endSlowest(
      this.unsent,
      ({ writableLength }) => writableLength,
      (response) => response.destroy(),
    )
  }

  /** Returns whether the realm itself answers the request. */
  private answer(request: IncomingMessage, response: ServerResponse) {
    let isHandled = false
    this.guard('Request', () => {
      isHandled = this.handlers.some((handle) => handle(request, response))
    })
    return isHandled || this.answerOperator(request, response)
  }
  private answerOperator({ url = '/', headers }: IncomingMessage, response: ServerResponse) {
    const [path = '', query] = url.split('?')
    const address = this.addresses.has(path) ? path : path.slice(0, path.lastIndexOf('_') + 1)
    const answer = this.addresses.get(address)
    if (!answer) return false
    const origin = originOf(headers)
    if (!origin) {
      response.writeHead(400).end()
      return true
    }
    let status = 500
    let body: unknown
    this.guard(address, () => {
      body = answer(new URLSearchParams(query), origin)
      status = body === undefined ? 404 : 200
    })
    const isPage = typeof body === 'string'
    response.writeHead(status, { 'content-type': isPage ? 'text/html; charset=utf-8' : 'application/json' })
    response.end(isPage ? body : JSON.stringify(body))
    return true
  }
  /** Lets another web server answer, and cleans up after it. */
  private passOn(others: Server, request: IncomingMessage, response: ServerResponse) {
    // It may leave the file of an aborted download open. Without a listener, a file that cannot be opened, for example
    // because too many are open, would end the process. Servers that compress their answers ignore later listeners.
    let file: Readable | undefined
    response.on('close', () => file?.destroy())
    response.on('pipe', (source) => {
      file = source.on('error', () => response.destroy())
    })
    let isHandled = false
    this.guard('Page', () => {
      // Throws if the address is invalid. The other server might throw only later, where nothing would catch the error.
      decodeURI(request.url?.split('?')[0] ?? '')
      isHandled = others.emit('request', request, response)
    })
    if (!isHandled) response.destroy()
  }
}
