import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, test, vi } from 'vitest'
import { ContentServer } from './ContentServer'

/** Draws every requested file once, except "broken.png". The first request for "fatal.png" ends the process. */
const painter = `
  import { existsSync, writeFileSync } from 'node:fs'
  const folder = process.argv[1].replace('painter.mjs', '')
  process.on('message', (file) => {
    if (file === 'broken.png') return process.send([file, 'No paint'])
    if (file === 'fatal.png' && !existsSync(folder + file)) {
      writeFileSync(folder + file, '')
      process.exit()
    }
    writeFileSync(folder + 'content/' + file, 'drawn', { flag: 'wx' })
    process.send([file, ''])
  })`

test('draws a missing file on the first request, and passes on requests for other files', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'server-'))
  mkdirSync(`${folder}/content`)
  writeFileSync(`${folder}/painter.mjs`, painter)
  writeFileSync(`${folder}/content/there.txt`, 'there')
  const list = { 'there.txt': [5, 'a'], 'late.png': [0, 'b'], 'broken.png': [0, 'c'], 'never.png': [0, 'd'] }
  writeFileSync(`${folder}/content/files.json`, JSON.stringify({ ...list, 'fatal.png': [0, 'e'] }))

  const content = new ContentServer(`${folder}/content`, `${folder}/painter.mjs`)
  const server = createServer(content.before((_request, response) => response.end('others')))
  await new Promise<void>((done) => server.listen(0, done))
  const ask = async (path: string) => {
    const answer = await fetch(`http://localhost:${(server.address() as AddressInfo).port}/${path}`)
    return answer.ok ? answer.text() : answer.status
  }
  expect(await Promise.all(['there.a.txt', 'late.b.png', 'late.png', 'index.html', '../painter.mjs'].map(ask))).toEqual(
    ['there', 'drawn', 'drawn', 'others', 'others'],
  )
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  expect([await ask('broken.png'), await ask('broken.png')]).toEqual([500, 500])
  expect(warn.mock.calls).toEqual([['broken.png: No paint']])
  // Another painter takes over if one ends too early.
  expect([await ask('fatal.png'), await ask('fatal.png')]).toEqual([500, 'drawn'])

  server.prependOnceListener('request', () => {
    content.close()
    // Blocks this process, so that it does not notice before the request that the painter has ended.
    Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 500)
  })
  expect(await ask('never.png')).toBe(500)
  expect(warn).toHaveBeenCalledTimes(3)
  warn.mockRestore()
  server.close()
  rmSync(folder, { recursive: true })
})
