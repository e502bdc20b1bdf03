import { startVitest } from 'vitest/node'
import { buildContent } from '../content/build'

await buildContent()
await startVitest('benchmark', process.argv.slice(2), { run: true, project: ['unit'] })
