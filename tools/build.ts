import { buildWholeContent } from '../content/build'
import { buildStaticClient } from './staticClient'

const CLIENT = 'dist/client'

if (!(await buildWholeContent())) process.exit(1)
await buildStaticClient(CLIENT)
console.log(`The client is in ${CLIENT}`)
