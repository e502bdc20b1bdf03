import { buildContent } from '../content/build'
import { errorText } from '../src/core/log'
import { serveBuiltGame, serveGame } from './serveGame'
import { readStartOptions } from './startOptions'

const { isWatched, realm } = readOptions()
await buildContent()
const serve = isWatched ? serveGame : serveBuiltGame
const { port } = await serve({ port: Number(process.env.PORT ?? 8080), ...realm })
console.log(`\n  The game runs at http://localhost:${port}/\n`)

function readOptions() {
  try {
    return readStartOptions(process.argv.slice(2))
  } catch (error) {
    console.error(errorText(error))
    process.exit(1)
  }
}
