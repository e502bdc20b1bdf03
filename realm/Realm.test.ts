import { createReadStream } from 'node:fs'
import { createServer, type RequestListener } from 'node:http'
import { type AddressInfo, connect } from 'node:net'
import { Readable } from 'node:stream'
import { text } from 'node:stream/consumers'
import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest'
import { WebSocket } from 'ws'
import { int } from '../src/core/kinds'
import { message } from '../src/core/message'
import { writeFrame } from '../src/core/net/frames'
import { MS } from '../src/core/utils/times'
import { MESSAGETYPE } from '../src/data/types/MessageType'
import { HeartbeatAnswer, HeartbeatRequest } from '../src/net/common/commonMessages'
import type { Player } from './Player'
import { keepForRoles } from './Role'
import { TestRealm } from './testing/TestRealm'
import type { Visitor } from './testing/Visitor'

const STRANGE_PROTOCOL = `GET / HTTP/1.1
Host: realm
Connection: Upgrade
Upgrade: websocket
Sec-WebSocket-Version: 13
Sec-WebSocket-Key: dGhlIHNhbXBsZSBub25jZQ==
Sec-WebSocket-Protocol: vite-x

`.replaceAll('\n', '\r\n')

class CountRequest extends message(MESSAGETYPE.CLUB_11066, { step: int }) {}
class CountAnswer extends message(MESSAGETYPE.CLUB_11066, { count: int }) {}

let host: TestRealm
beforeEach(async () => {
  host = await TestRealm.open()
  host.realm.answerEarly(CountRequest)
  vi.spyOn(console, 'warn').mockImplementation(() => {})
})
afterEach(() => void vi.restoreAllMocks())

/** Starts a web server with the realm and these pages. Resolves to its port. */
async function attachTo(pages: RequestListener) {
  const server = createServer()
  // Like Vite, it ignores connections that are not its own.
  const others = createServer(pages).on('upgrade', () => {})
  host.realm.attach(server, others)
  await new Promise<void>((done) => server.listen(0, '127.0.0.1', done))
  onTestFinished(() => void server.close())
  return (server.address() as AddressInfo).port
}

describe('Realm', () => {
  it('keeps the data of each role across connections', async () => {
    const counterOf = keepForRoles(() => ({ count: 0 }))
    host.realm.on(CountRequest, (player, { step }) => {
      const counter = counterOf(player.role)
      counter.count += step
      player.send(CountAnswer, counter)
    })
    const count = async (visitor: Visitor, step: number) => {
      visitor.send(CountRequest, { step })
      return (await visitor.next(CountAnswer)).count
    }
    const socket = await host.connect()
    const other = await host.connect()
    const { roleId } = await socket.enter('one', '云中鹤')
    await other.enter('other', '雪里红')
    expect([await count(socket, 2), await count(other, 5), await count(socket, 2)]).toEqual([2, 5, 4])

    socket.close()
    await socket.closed()
    const again = await host.enterAgain({ account: 'one', roleId })
    expect(await count(again, 1)).toBe(5)
  })

  it('continues when a feature throws in an answer or a timer', async () => {
    const ticks: number[] = []
    host.realm.on(CountRequest, () => {
      throw new Error('A fault of the feature')
    })
    host.realm.every(1000, () => {
      throw new Error('Another one')
    })
    const stop = host.realm.every(1000, () => ticks.push(1))
    host.realm.after(1500, () => ticks.push(2))
    const visitor = await host.connect()
    visitor.send(CountRequest, { step: 1 })
    visitor.send(HeartbeatRequest, {})
    await expect(visitor.next(HeartbeatAnswer)).resolves.toBeDefined()

    for (let i = 0; i < 3; i++) host.pass(1000)
    stop()
    host.pass(1000)
    expect(ticks).toEqual([1, 1, 2, 1])
  })

  it('a timer runs every second, even if the ticks do not divide a second', () => {
    const beats: number[] = []
    host.realm.every(MS.second, () => beats.push(1))
    for (let time = 0; time <= 2 * MS.minute; time += 51) host.pass(51)
    expect(beats).toHaveLength(120)
  })

  it('runs on with all its players if the clock of the computer is set back', async () => {
    const visitor = await host.enter()
    const run = vi.fn()
    host.realm.every(MS.second, run)
    host.pass(-MS.hour)
    host.pass(MS.second)
    expect(run).toHaveBeenCalledOnce()
    visitor.send(HeartbeatRequest, {})
    await expect(visitor.next(HeartbeatAnswer)).resolves.toBeDefined()
  })

  it.each([
    ['an empty packet', []],
    ['no frame', [1]],
    ['a frame without a code', [0, 0]],
    ['a frame that is cut off', [0, 50, 0x27, 0x11]],
    ['a message that does not exist', [0, 2, 0x7f, 0xff]],
    ['a message with missing fields', [0, 3, 0x27, 0x11, 1]],
    ['a text longer than the message', [0, 8, 0x75, 0x81, 0x7f, 0xff, 1, 2, 3, 4]],
  ])('ignores %s with a warning in one line, but disconnects after too many', async (_, bytes) => {
    const rude = await host.connect()
    const polite = await host.connect()
    rude.sendBytes(new Uint8Array(bytes))
    rude.send(HeartbeatRequest, {})
    await expect(rude.next(HeartbeatAnswer)).resolves.toBeDefined()
    expect(vi.mocked(console.warn).mock.calls).toEqual([[expect.any(String), expect.any(String)]])
    for (let i = 0; i < 30; i++) rude.sendBytes(new Uint8Array(bytes))
    await rude.closed()
    polite.send(HeartbeatRequest, {})
    await expect(polite.next(HeartbeatAnswer)).resolves.toBeDefined()
  })

  it('closes connections with an unknown protocol and survives a reset', async () => {
    const ask = (port = host.port) => connect(port, '127.0.0.1').end(STRANGE_PROTOCOL)
    for (const port of [host.port, await attachTo(() => {})])
      await new Promise((done) => ask(port).on('close', done).resume())
    const rude = ask()
    await new Promise((done) => rude.on('finish', done))
    rude.resetAndDestroy()
    expect(await host.ask('/elsewhere')).toBe(404)
  })

  it.each<[string, string, RequestListener]>([
    [
      'throws',
      '',
      () => {
        throw new TypeError('Invalid URL')
      },
    ],
    ['throws later because the address is invalid', '%zz', async ({ url = '' }) => void decodeURI(url)],
    ['cannot open a file', '', (_, response) => createReadStream('missing').pipe(response)],
  ])('survives a web server that %s', async (_, path, answer) => {
    await expect(fetch(`http://127.0.0.1:${await attachTo(answer)}/${path}`)).rejects.toThrow()
  })

  it('closes the file of an aborted download', async () => {
    const file = new Readable({ read: () => file.push('endless') })
    const port = await attachTo((_, response) => {
      // Web servers that compress their answers also replace this.
      response.on = () => response
      file.pipe(response)
    })
    const { body } = await fetch(`http://127.0.0.1:${port}/`)
    await body?.cancel()
    await new Promise((done) => file.on('close', done))
  })

  it.each([
    ['answers a request that comes before the last answer has ended', 2, 2],
    ['disconnects a client that does not wait for answers', 100, 0],
  ])('%s', async (_, requests, answers) => {
    const socket = connect(await attachTo((_, response) => void setImmediate(() => response.end())), '127.0.0.1')
    const get = (connection: string) => `GET / HTTP/1.1\r\nHost: realm\r\nConnection: ${connection}\r\n\r\n`
    socket.write([...Array(requests - 1).fill(get('keep-alive')), get('close')].join(''))
    const received = await text(socket).catch(() => '')
    expect(received.match(/200 OK/g) ?? []).toHaveLength(answers)
  })

  it.each([
    ['short', 4, 1000],
    ['long', 60_000, 3],
  ])('disconnects a client that floods it with %s requests, and ignores the rest', async (_, bytes, most) => {
    const counts: number[] = []
    host.realm.on(CountRequest, (_, { step }) => counts.push(step))
    const rude = await host.connect()
    const frame = new Uint8Array(4 + bytes)
    const head = new DataView(frame.buffer)
    head.setUint16(0, 2 + bytes)
    head.setUint16(2, CountRequest.code)
    const packet = new Uint8Array(Math.floor(64_000 / frame.length) * frame.length)
    for (let at = 0; at < packet.length; at += frame.length) packet.set(frame, at)
    for (let i = 0; i < 10; i++) rude.sendBytes(packet)
    await rude.closed()
    expect(counts.length).toBeLessThan(most)
  })

  it.each<[string, (socket: WebSocket) => void]>([
    ['pings', (socket) => socket.ping()],
    ['empty packets', (socket) => socket.send('')],
    ['packets that never end', (socket) => socket.send('', { fin: false })],
  ])('disconnects a client that floods it with %s', async (_, send) => {
    const socket = new WebSocket(`ws://127.0.0.1:${host.port}`)
    await new Promise((done) => socket.on('open', done))
    const isClosed = new Promise((done) => socket.on('close', done).on('error', () => {}))
    for (let i = 0; i < 20_000; i++) send(socket)
    await isClosed
  })

  it('serves other players while it answers a client with many slow requests', async () => {
    let count = 0
    host.realm.on(CountRequest, (player) => {
      const end = performance.now() + 3
      while (performance.now() < end);
      player.send(CountAnswer, { count: ++count })
    })
    const rude = await host.connect()
    const polite = await host.connect()
    const request = writeFrame(CountRequest, { step: 1 })
    rude.sendBytes(Buffer.concat(Array(100).fill(request)))
    await rude.next(CountAnswer)
    await polite.settled()
    expect(count).toBeLessThan(50)
    await rude.settled()
    expect(count).toBe(100)
  })

  it('idle connections keep nobody out, because the oldest make room for new ones', async () => {
    const player = await host.enter()
    const newcomer = await host.connect()
    await newcomer.login('two')
    const idle = await host.connect()
    for (let i = 0; i < 500; i++) await host.connect()
    await idle.closed()
    await player.settled()
    // Players may take their time to create a role.
    await newcomer.settled()
  })

  it('disconnects a client that never pauses', async () => {
    const rude = await host.connect()
    const ask = async () => {
      for (let second = 0; second < 20; second++) {
        for (let i = 0; i < 100; i++) await rude.settled()
        host.pass(MS.second)
      }
    }
    await expect(ask()).rejects.toThrow('The connection ended')
  })

  it.each([
    ['its own page', (port: number) => `http://127.0.0.1:${port}`, true],
    ['a page of another site', () => 'https://elsewhere.example', false],
    ['a page without an origin', () => 'null', false],
  ])('checks the origin of a connection: %s', async (_, origin, isWelcome) => {
    const socket = new WebSocket(`ws://127.0.0.1:${host.port}`, { headers: { origin: origin(host.port) } })
    const isIn = await new Promise((send) => socket.on('open', () => send(true)).on('error', () => send(false)))
    expect(isIn).toBe(isWelcome)
  })

  it('disconnects only the slowest reader if too much is waiting to be sent', async () => {
    const slow = await host.enter()
    const unread = vi.spyOn(host.newestRole.player as Player, 'unreadBytes', 'get')
    const quick = await host.enter('two', '雪里红')
    unread.mockReturnValue(2 ** 29)
    host.pass(50)
    await slow.closed()
    await quick.settled()
  })

  it('ends a download that is too large for the memory if its client does not read it', async () => {
    const port = await attachTo((_, response) => response.end(Buffer.alloc(2 ** 29)))
    const answer = await fetch(`http://127.0.0.1:${port}/`)
    host.pass(50)
    await expect(answer.blob()).rejects.toThrow()
  })

  it('disconnects a client whose packet is too large', async () => {
    const rude = await host.connect()
    rude.sendBytes(new Uint8Array(70_000))
    await rude.closed()
  })
})
