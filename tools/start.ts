import { buildContent } from '../content/build'
import { errorText } from '../src/core/log'
import { buildClient, serveBuiltGame, serveGame } from './serveGame'
import { readPort, readStartOptions } from './startOptions'

const PRACTICE_CLIENT = 'dist/practice'

const { isWatched, ...options } = readOptions()
// The build has already said what is wrong.
if (!(await buildContent())) process.exit(1)
if (!isWatched) {
  console.log('Building the client …')
  await buildClient(PRACTICE_CLIENT)
}
const { port } = await (isWatched ? serveGame(options) : serveBuiltGame(options, PRACTICE_CLIENT))
console.log(`\n  The game runs at http://localhost:${port}/\n`)

function readOptions() {
  try {
    const { isWatched, realm } = readStartOptions(process.argv.slice(2))
    return { isWatched, port: readPort(process.env.PORT), ...realm }
  } catch (error) {
    console.error(errorText(error))
    process.exit(1)
  }
}
