import { expect, it, vi } from 'vitest'
import type { AppContext } from '../src/app/AppContext'
import type { GameData } from '../src/app/GameData'
import { app, setApp, setGameData } from '../src/core/app'
import { FrameTicker } from '../src/core/FrameTicker'
import { MessageManager } from '../src/core/net/MessageManager'
import { ServerTimeInfo } from '../src/core/ServerTimeInfo'
import { ServerTimeAnswer } from '../src/net/common/commonMessages'
import { createHeadlessPlatform } from '../src/platform/headless/createHeadlessPlatform'
import { setPlatform } from '../src/platform/Platform'
import { HostileLink, seededChance } from './HostileLink'
import { openSocket } from './testing/openSocket'
import { TestRealm } from './testing/TestRealm'

it('causes every kind of damage, and the same damage for the same seed', () => {
  const run = () => {
    const link = new HostileLink(seededChance(3), 0.5)
    return Array.from({ length: 60 }, (_, i) => link.pass(new Uint8Array([i, 1, 2, 3])))
  }
  const packets = run()
  expect(run()).toEqual(packets)
  const numbers = packets.map((arrived) => arrived.map(([number]) => number))
  const harms = {
    cut: packets.flat().some(({ length }) => length > 0 && length < 4),
    damage: packets.flat().some((packet) => packet.length === 4 && packet.slice(1).join() !== '1,2,3'),
    repeat: numbers.some(([one, two], i) => one === i && two === i),
    delay: numbers.some(([one, two], i) => one === i && two === i - 1),
    drop: numbers.some((arrived, i) => !arrived.length && !numbers.flat().includes(i)),
  }
  expect(harms).toEqual({ cut: true, damage: true, repeat: true, delay: true, drop: true })
})

it('costs the client only the damaged messages', async () => {
  const silenced = [vi.spyOn(console, 'warn'), vi.spyOn(console, 'info')].map((spy) => spy.mockReturnValue())
  const host = await TestRealm.open({ hostileSeed: 5 })
  setPlatform({ ...createHeadlessPlatform(), openSocket })
  setGameData({ serverTime: new ServerTimeInfo() } as unknown as GameData)
  setApp({ ticker: new FrameTicker(), messageManager: new MessageManager() } as unknown as AppContext)
  app.messageManager.start()
  const received: number[] = []
  app.messageManager.handle(ServerTimeAnswer, ({ time }) => received.push(time))

  app.messageManager.connectServer('127.0.0.1', host.port)
  await expect.poll(() => host.realm.players.size).toBe(1)
  const last = 2000
  for (const player of host.realm.players) {
    for (let time = 1; time <= last; time++) player.send(ServerTimeAnswer, { time, timeZone: 8 })
  }
  const receive = () => {
    app.ticker.tick(1 / 60)
    return received
  }
  await expect.poll(receive).toContain(last)
  expect(received.length).toBeGreaterThan(last * 0.95)
  expect(new Set(received).size).toBeLessThan(last)

  for (const spy of silenced) spy.mockRestore()
})
