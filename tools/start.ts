import { createServer as createHttpServer, type Server } from 'node:http'
import { createServer } from 'vite'
import { buildContent } from '../content/build'

const USUAL_PORT = 8080

await buildContent()
const server = createHttpServer()
const vite = await createServer({ appType: 'mpa', server: { middlewareMode: { server } }, logLevel: 'warn' })
server.on('request', vite.middlewares)
const port = await listen(server, Number(process.env.PORT ?? USUAL_PORT))
console.log(`\n  The game runs at http://localhost:${port}/\n`)

/** On the wanted port, or on the next free one. */
function listen(server: Server, port: number) {
  return new Promise<number>((done, fail) => {
    server.once('error', (error: NodeJS.ErrnoException) => {
      if (error.code === 'EADDRINUSE' && port < USUAL_PORT + 1000) done(listen(server, port + 1))
      else fail(error)
    })
    server.listen(port, () => done(port))
  })
}
