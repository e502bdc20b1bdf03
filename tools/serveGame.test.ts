import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { get, type IncomingMessage, type RequestOptions } from 'node:http'
import { tmpdir } from 'node:os'
import { text } from 'node:stream/consumers'
import { expect, onTestFinished, test, vi } from 'vitest'
import { WebSocket } from 'ws'
import { buildClient, serveBuiltGame, serveGame } from './serveGame'

/** Unlike `fetch`, this can send every header. */
const ask = (options: RequestOptions) => new Promise<IncomingMessage>((done) => get(options, done))

test('a message from a page does not end the server', async () => {
  const { port, close } = await serveGame({ port: 0 }, false)
  onTestFinished(close)
  const page = new WebSocket(`ws://localhost:${port}`, 'vite-hmr')
  await new Promise((done) => page.on('open', done))
  page.send('{"type":"custom","event":"vite:invalidate"}')
  page.ping()
  await expect(new Promise((done) => page.on('pong', done))).resolves.toBeDefined()
})

test.each([
  ['cross-site', 403],
  // Reaches the editor, which misses the name of the file.
  ['same-origin', 500],
])('only pages of the game can open the editor: %s', async (site, status) => {
  const { port, close } = await serveGame({ port: 0 }, false)
  onTestFinished(close)
  const answer = await ask({ port, path: '/__Open-in-editor', headers: { 'sec-fetch-site': site } })
  expect(answer.statusCode).toBe(status)
})

test('a flood of requests for files outside the project prints only some warnings', async () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  onTestFinished(() => warn.mockRestore())
  const { port, close } = await serveGame({ port: 0 }, false)
  onTestFinished(close)
  const path = `/@fs/${process.execPath.replaceAll('\\', '/')}`
  const answers = await Promise.all(Array.from({ length: 50 }, () => ask({ port, path })))
  expect(new Set(answers.map(({ statusCode }) => statusCode))).toEqual(new Set([403]))
  expect(warn.mock.calls.length).toBeGreaterThan(0)
  expect(warn.mock.calls.length).toBeLessThan(50)
})

test('serves the built client under any host name, because a check would remember all names', async () => {
  const folder = mkdtempSync(`${tmpdir()}/client-`)
  onTestFinished(() => rmSync(folder, { recursive: true }))
  writeFileSync(`${folder}/index.html`, 'the page')
  const { port, close } = await serveBuiltGame({ port: 0 }, folder)
  onTestFinished(close)
  expect(await text(await ask({ port, headers: { host: 'game.example' } }))).toBe('the page')
})

test('a build that cannot write all scripts leaves the last page in place', async () => {
  const folder = mkdtempSync(`${tmpdir()}/client-`)
  onTestFinished(() => rmSync(folder, { recursive: true }))
  writeFileSync(`${folder}/index.html`, 'the last page')
  // A folder in the place of a script
  mkdirSync(`${folder}/assets/registerGame.js`, { recursive: true })
  const output = { chunkFileNames: 'assets/[name].js' }
  await expect(buildClient(folder, { rolldownOptions: { output } })).rejects.toThrow()
  expect(readFileSync(`${folder}/index.html`, 'utf8')).toBe('the last page')
})
