import { expect, onTestFinished, test } from 'vitest'
import { WebSocket } from 'ws'
import { serveGame } from './serveGame'

test('a message from a page does not end the server', async () => {
  const { port, close } = await serveGame({ port: 0 }, false)
  onTestFinished(close)
  const page = new WebSocket(`ws://localhost:${port}`, 'vite-hmr')
  await new Promise((done) => page.on('open', done))
  page.send('{"type":"custom","event":"vite:invalidate"}')
  page.ping()
  await expect(new Promise((done) => page.on('pong', done))).resolves.toBeDefined()
})
