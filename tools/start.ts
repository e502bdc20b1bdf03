import { buildContent } from '../content/build'
import { serveGame } from './serveGame'

/** With `--hostile`, harm comes to some of what the game server sends. */
const isHostile = process.argv.includes('--hostile')

await buildContent()
const { port } = await serveGame({
  port: Number(process.env.PORT ?? 8080),
  ...(isHostile ? { hostileSeed: Date.now() } : {}),
})
console.log(`\n  The game runs at http://localhost:${port}/\n`)
