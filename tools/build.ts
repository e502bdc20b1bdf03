import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import { build } from 'vite'
import { buildContent } from '../content/build'

const SETTINGS = 'dist/client/config.json'

// A static client in dist/client, for any web server. Its config.json names the host; what was set there stays.
if (!(await buildContent())) process.exit(1)
const settings = existsSync(SETTINGS) ? readFileSync(SETTINGS) : undefined
await build({ logLevel: 'warn' })
if (settings) writeFileSync(SETTINGS, settings)
console.log('The client lies in dist/client')
