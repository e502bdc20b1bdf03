import { build } from 'vite'
import { buildContent } from '../content/build'

// A static client in dist/client, for any web server. Its config.json names the host.
if (!(await buildContent())) process.exit(1)
await build({ logLevel: 'warn' })
console.log('Client built in dist/client')
