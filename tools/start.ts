import { buildContent } from '../content/build'
import { serveBuiltGame, serveGame } from './serveGame'

/** `--watch` serves the sources themselves, and pages follow them; `--hostile` lets harm come to what the server sends. */
const has = (option: string) => process.argv.includes(option)

await buildContent()
const serve = has('--watch') ? serveGame : serveBuiltGame
const { port } = await serve({
  port: Number(process.env.PORT ?? 8080),
  ...(has('--hostile') ? { hostileSeed: Date.now() } : {}),
})
console.log(`\n  The game runs at http://localhost:${port}/\n`)
