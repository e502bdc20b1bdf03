import { rmSync, statSync } from 'node:fs'
import { buildContent } from '../content/build'
import { filesIn } from '../content/IncrementalBuild'
import { errorText } from '../src/core/log'
import { MS } from '../src/core/utils/times'
import { LogoutReason } from '../src/net/common/commonMessages'
import { buildClient, serveBuiltGame, serveGame } from './serveGame'
import { readPort, readStartOptions } from './startOptions'

const PRACTICE_CLIENT = 'dist/practice'

const { isWatched, ...options } = readOptions()
// The build has already said what is wrong.
if (!(await buildContent())) process.exit(1)
if (!isWatched) {
  console.log('Building the client …')
  await buildClient(PRACTICE_CLIENT)
  // Another server may still need the files of the last build. The drive may have another clock than this process.
  const dates = new Map(filesIn(PRACTICE_CLIENT).map((file) => [file, statSync(file).mtimeMs]))
  const newest = Math.max(...dates.values())
  for (const [file, date] of dates) if (date < newest - MS.day) rmSync(file)
}
const serve = isWatched ? serveGame(options) : serveBuiltGame(options, PRACTICE_CLIENT)
const { port, realm } = await serve.catch((error: NodeJS.ErrnoException) => {
  if (error.syscall !== 'listen') throw error
  console.error(`${error.message}\nThe environment variable PORT sets another port.`)
  process.exit(1)
})
console.log(`\n  The game runs at http://localhost:${port}/\n`)
// Roles exist only in memory. An error that nothing has caught, for example in the web server, must not delete them.
process.on('uncaughtException', (error) => realm.report('Unexpected error', error))
// Vite also listens for SIGTERM. Its listener would close the connections first.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const)
  process.prependListener(signal, () => {
    for (const player of realm.players) player.logOut(LogoutReason.maintenance)
    process.exit()
  })

function readOptions() {
  try {
    const { isWatched, realm } = readStartOptions(process.argv.slice(2))
    return { isWatched, port: readPort(process.env.PORT), ...realm }
  } catch (error) {
    console.error(`${errorText(error)}\nREADME.md lists the options. The environment variable PORT sets the port.`)
    process.exit(1)
  }
}
