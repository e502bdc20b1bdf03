import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { build } from 'vite'
import { completeList } from '../content/Backlog'
import { buildWholeContent } from '../content/build'

const CLIENT = 'dist/client'
const SETTINGS = `${CLIENT}/config.json`
/**
 * Source maps, for error reports from players' clients. Those of earlier builds stay, because old clients report errors
 * too.
 */
const MAPS = 'dist/maps'

// Builds a static client into dist/client, for any web server. Its config.json names the host; changes to that file are
// kept.
if (!(await buildWholeContent())) process.exit(1)
const settings = existsSync(SETTINGS) ? readFileSync(SETTINGS) : undefined
await build({ logLevel: 'warn', build: { sourcemap: 'hidden' } })
mkdirSync(MAPS, { recursive: true })
for (const name of readdirSync(`${CLIENT}/assets`)) {
  if (name.endsWith('.map')) renameSync(`${CLIENT}/assets/${name}`, `${MAPS}/${name}`)
}
completeList(CLIENT)
if (settings) writeFileSync(SETTINGS, settings)
console.log('The client lies in dist/client')
