import { type AddressInfo, createServer, Server } from 'node:net'
import { expect, onTestFinished, test, vi } from 'vitest'
import { listen } from './listen'

const newServer = () => {
  const server = createServer()
  onTestFinished(() => void server.close())
  return server
}

test('uses the next port if another program uses the wanted one on all addresses', async () => {
  const other = newServer()
  await new Promise<void>((done) => other.listen(0, done))
  const { port } = other.address() as AddressInfo
  expect(await listen(newServer(), port)).toBeGreaterThan(port)
})

test('uses the next port if Windows has reserved the wanted one, but reports a low port on other systems', async () => {
  const denied = Object.assign(new Error('listen EACCES'), { code: 'EACCES' })
  const open = Server.prototype.listen
  const spy = vi.spyOn(Server.prototype, 'listen').mockImplementation(function (this: Server, ...options: unknown[]) {
    if (options[0] === 8080) queueMicrotask(() => this.emit('error', denied))
    else Reflect.apply(open, this, options)
    return this
  })
  onTestFinished(() => spy.mockRestore())
  onTestFinished(() => void vi.unstubAllGlobals())
  vi.stubGlobal('process', Object.create(process, { platform: { value: 'win32' } }))
  expect(await listen(newServer(), 8080)).toBeGreaterThan(8080)
  vi.stubGlobal('process', Object.create(process, { platform: { value: 'linux' } }))
  await expect(listen(newServer(), 8080)).rejects.toBe(denied)
})
