import { createServer as createHttpServer, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { createServer } from 'vite'
import type { RealmOptions } from '../realm/Realm'
import { startRealm } from '../realm/startRealm'

const LAST_PORT = 9080

export interface GameServerOptions extends RealmOptions {
  /** The next free one if it is taken; 0 for any. */
  port: number
  /** Pages load anew whenever a source file changes; true by default. */
  watch?: boolean
}

/** The page with the client, the operator and the game server, all on one port. */
export async function serveGame({ port: wanted, watch = true, ...options }: GameServerOptions) {
  const server = createHttpServer()
  const vite = await createServer({
    appType: 'mpa',
    server: { middlewareMode: true, hmr: { server }, ...(watch ? {} : { watch: null }) },
    logLevel: 'warn',
  })
  const realm = startRealm(server, vite.middlewares, options)
  const port = await listen(server, wanted)
  const close = async () => {
    realm.close()
    server.closeAllConnections()
    server.close()
    await vite.close()
  }
  return { port, realm, close }
}

function listen(server: Server, port: number) {
  return new Promise<number>((done, fail) => {
    server.once('error', (error: NodeJS.ErrnoException) => {
      if (error.code === 'EADDRINUSE' && port < LAST_PORT) done(listen(server, port + 1))
      else fail(error)
    })
    server.listen(port, () => done((server.address() as AddressInfo).port))
  })
}
