import { createServer as createHttpServer, type RequestListener } from 'node:http'
import { type BuildOptions, createLogger, createServer, type Plugin, preview } from 'vite'
import { writeWhole } from '../content/IncrementalBuild'
import type { RealmOptions } from '../realm/Realm'
import { startRealm } from '../realm/startRealm'
import { bundleClient } from './bundleClient'
import { ContentServer } from './ContentServer'
import { listen } from './listen'

interface GameServerOptions extends RealmOptions {
  /** If the port is taken, the next free one is used. 0 = any free port. */
  port: number
}

/** Lets only the game's own pages open files in the developer's editor. Otherwise every page of the web could do so. */
const ownEditor: Plugin = {
  name: 'own-editor',
  configureServer({ middlewares }) {
    middlewares.use('/__open-in-editor', ({ headers }, response, next) => {
      if (headers['sec-fetch-site'] === 'same-origin') next()
      else response.writeHead(403).end()
    })
  },
}

/**
 * Serves the page, the operator and the game server on one port. The client is loaded from its sources; with `watch`,
 * pages reload when a source changes.
 */
export async function serveGame({ port: wanted, ...options }: GameServerOptions, watch = true) {
  const server = createHttpServer()
  // Receives all other requests, and the connections that tell pages about changed sources.
  const pages = createHttpServer()
  const realm = startRealm(server, pages, options)
  // Vite prints each request for a file that it refuses or cannot read.
  const warn = (text: string) => realm.warnAboutClient(text)
  const vite = await createServer({
    appType: 'mpa',
    server: { middlewareMode: true, ws: { server: pages }, ...(watch ? {} : { watch: null }) },
    customLogger: createLogger('warn', { console: { ...console, warn, error: warn } }),
    plugins: [ownEditor],
  })
  // Vite throws if it cannot read a message from a page, which would end the process. It needs no messages to reload pages.
  vite.ws.on('connection', (page) => page.removeAllListeners('message'))
  const content = new ContentServer()
  pages.on('request', content.before(vite.middlewares))
  const port = await listen(server, wanted)
  const close = async () => {
    realm.close()
    server.closeAllConnections()
    server.close()
    content.close()
    await vite.close()
  }
  return { port, realm, close }
}

/**
 * Builds the client as players get it: a few small files that load fast. Keeps other files in the folder. Another server
 * may be using the last client, so it still works if a file cannot be written.
 */
export async function buildClient(outDir: string, options: BuildOptions = {}) {
  for (const [name, bytes] of await bundleClient({ build: options })) writeWhole(`${outDir}/${name}`, bytes)
}

/** Like `serveGame`, with a built client from a folder. */
export async function serveBuiltGame({ port: wanted, ...options }: GameServerOptions, outDir: string) {
  const content = new ContentServer()
  // If Vite checked the host, it would remember each name that it has allowed, and millions of them would fill the memory.
  // The built client contains nothing secret.
  const settings = { port: 0, allowedHosts: true } as const
  const page = await preview({ appType: 'mpa', preview: settings, build: { outDir }, logLevel: 'warn' })
  // Only its middlewares are needed. Vite's own server would print each invalid request, and stop at a reserved port.
  await page.close()
  const pages: RequestListener = (request, response) => page.middlewares(request, response, () => response.destroy())
  const server = createHttpServer()
  const realm = startRealm(server, createHttpServer(content.before(pages)), options)
  const port = await listen(server, wanted)
  const close = async () => {
    realm.close()
    server.closeAllConnections()
    server.close()
    content.close()
  }
  return { port, realm, close }
}
