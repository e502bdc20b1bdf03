import { afterAll, beforeAll, describe, expect, it, vi } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { ByteArray } from '../../src/core/ByteArray'
import type { MessageClass } from '../../src/core/message'
import { TestClient } from '../client'
import { stateOf } from './stateOf'

/** Every message that the client understands, short, damaged and out of time. */
describe('messages from a bad connection', () => {
  let client: TestClient
  // They are thousands.
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  beforeAll(async () => {
    client = await TestClient.start()
    client.connect()
  })
  afterAll(() => {
    warn.mockRestore()
    client.dispose()
  })

  const send = (code: number, payload: Uint8Array) => {
    const frame = new ByteArray()
    frame.writeShort(payload.length + 2)
    frame.writeShort(code)
    frame.writeBytes(payload)
    client.socket.receive(frame.toBytes())
    client.tick()
  }

  it('have one handler each', () => {
    const codes = app.messageManager.handledMessages.map(({ code }) => code)
    expect(codes.filter((code, i) => codes.indexOf(code) < i)).toEqual([])
  })

  it('change nothing when they are cut off', () => {
    const before = JSON.stringify(stateOf(gameData))
    for (const message of app.messageManager.handledMessages) {
      const whole = shortestPayload(message)
      for (let length = 0; length < whole; length++) send(message.code, new Uint8Array(length))
      if (JSON.stringify(stateOf(gameData)) === before) continue
      expect(stateOf(gameData), `after message ${message.code}`).toEqual(JSON.parse(before))
    }
  })

  it('never stop the client', () => {
    let ticks = 0
    const count = () => ticks++
    app.ticker.addFrameCallback(count, client)
    const random = () => client.platform.random() * 256
    const messages = app.messageManager.handledMessages
    for (const { code } of messages) {
      send(code, new Uint8Array(600))
      send(code, Uint8Array.from({ length: 600 }, random))
    }
    expect(ticks).toBe(messages.length * 2)
  })
})

/** Of zeros, which say "none" wherever a message counts. */
function shortestPayload(message: MessageClass) {
  for (let length = 0; ; length++) {
    try {
      message.read(new ByteArray().wrap(new Uint8Array(length)))
      return length
    } catch (error) {
      if (!(error instanceof RangeError)) throw error
    }
  }
}
