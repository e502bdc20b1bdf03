import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import { build } from 'vite'
import { completeList } from '../content/Backlog'
import { buildWholeContent } from '../content/build'

const CLIENT = 'dist/client'
const SETTINGS = `${CLIENT}/config.json`

// A static client in dist/client, for any web server. Its config.json names the host; what was set there stays.
if (!(await buildWholeContent())) process.exit(1)
const settings = existsSync(SETTINGS) ? readFileSync(SETTINGS) : undefined
await build({ logLevel: 'warn' })
completeList(CLIENT)
if (settings) writeFileSync(SETTINGS, settings)
console.log('The client lies in dist/client')
