import { createServer } from 'vite'
import { buildContent } from '../../content/build'

/** Once before all browser tests, whose servers then find everything prepared. */
export async function setup() {
  await buildContent()
  const server = await createServer({ server: { middlewareMode: true, ws: false, watch: null }, logLevel: 'warn' })
  await server.close()
}
