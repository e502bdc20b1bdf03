import { expect, it, vi } from 'vitest'
import { ByteArray } from '../src/core/ByteArray'
import type { MessageClass } from '../src/core/message'
import { MS } from '../src/core/utils/times'
import { BAGTYPE } from '../src/data/bag/BagType'
import { bagOf } from './bag/bagOf'
import { clubsByPower } from './club/Club'
import { addMember } from './club/members'
import { sceneRoleOf } from './scene/SceneRole'
import { holdingsOf } from './testing/holdingsOf'
import { TestRealm } from './testing/TestRealm'

const messageFiles = import.meta.glob('../src/net/*/*Messages.ts', { eager: true })
/** These end the connection or have tests of their own. */
const left = ['LoginRequest', 'LogoutRequest', 'RoleCreateRequest', 'RoleSelectRequest', 'ClientErrorRequest']
const requests = Object.values(messageFiles)
  .flatMap((module) => Object.entries(module as object) as [string, MessageClass<object, object>][])
  .filter(([name, { code }]) => name.endsWith('Request') && code !== undefined && !left.includes(name))

/** A buffer that returns made-up values: each read returns one of `numbers`, chosen by the next digit of `digits`. */
class Fancy extends ByteArray {
  reads = 0
  constructor(
    private readonly numbers: readonly number[],
    private readonly digits: number,
  ) {
    super()
  }
  private invent() {
    return this.numbers[Math.floor(this.digits / this.numbers.length ** this.reads++) % this.numbers.length] ?? 0
  }
  /** Keeps lists short. */
  override get bytesAvailable() {
    return 24
  }
  override readByte = () => this.invent()
  override readUByte = () => this.invent()
  override readShort = () => this.invent()
  override readUShort = () => this.invent()
  override readInt = () => this.invent()
  override readUInt = () => this.invent()
  override readNumber = () => this.invent()
  override readDecimal = () => this.invent()
  override readString = () => ''
  override readIntString = () => ''
}
/** For one request. */
const MAX_TRIES = 2 * 3 ** 5
/** A request that pays this often for nothing would pay forever. */
const ENDLESS = 12

it('no request crashes the server or pays forever, whatever values it contains', async () => {
  const host = await TestRealm.open({ isGrown: true })
  const visitor = await host.enter()
  const role = host.newestRole
  const bag = bagOf(role)
  await visitor.arrive()
  const [club] = clubsByPower(host.realm)
  const faults: unknown[] = []
  const warn = vi.spyOn(console, 'warn').mockImplementation((...parts) => {
    if (parts.some((part) => part instanceof Error)) faults.push(parts)
  })
  /** Returns whether the role has gained something and lost nothing. */
  const ask = async (message: MessageClass<object, object>, values: object) => {
    const before = holdingsOf(role)
    visitor.send(message, values)
    await visitor.settled()
    host.pass(MS.second / 20)
    const now = holdingsOf(role)
    const kinds = new Set([...before.keys(), ...now.keys()])
    // Some values of the purse are not numbers.
    const changes = [...kinds].map((what) => (now.get(what) ?? 0) - (before.get(what) ?? 0)).filter(Number.isFinite)
    return Math.max(...changes) > 0 && Math.min(...changes) >= 0
  }

  const cheats: string[] = []
  for (const [name, message] of requests) {
    if (club && !role.club.clubId) addMember(club, role)
    sceneRoleOf(role).heal()
    // Requests refer to a stack by its own id or by its template.
    for (let digits = 0, tries = 2; digits < tries; digits++) {
      const stack = bag.in(BAGTYPE.main).find((item) => item.count > 1 && bag.templateOf(item)?.cansell)
      const fancy = new Fancy([1, (digits % 2 ? stack?.id : stack?.templateId) ?? 0, -5], Math.floor(digits / 2))
      let values: object | undefined
      try {
        values = message.read(fancy)
      } catch {
        // The made-up length of a list was invalid
      }
      tries = Math.max(tries, Math.min(MAX_TRIES, 2 * 3 ** fancy.reads))
      let times = 0
      while (values && times < ENDLESS && (await ask(message, values))) times++
      const isBroken = [...bag.items.values()].some(({ count }) => count < 1)
      if (isBroken || times === ENDLESS) cheats.push(`${name} ${JSON.stringify(values)}`)
    }
  }
  warn.mockRestore()
  expect(cheats.slice(0, 5)).toEqual([])
  expect(faults).toEqual([])
})
