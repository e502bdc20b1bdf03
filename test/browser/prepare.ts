import { createServer } from 'vite'
import { buildWholeContent } from '../../content/build'

/** Once before all browser tests, whose servers then find everything prepared. */
export async function setup() {
  // Drawing beside them would take the cores that the browsers need.
  await buildWholeContent()
  const server = await createServer({ server: { middlewareMode: true, ws: false, watch: null }, logLevel: 'warn' })
  await server.close()
}
