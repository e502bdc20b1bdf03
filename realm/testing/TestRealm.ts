import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { onTestFinished } from 'vitest'
import { WebSocket } from 'ws'
import { MS, SECONDS } from '../../src/core/utils/times'
import { TIME_ZONE } from '../../src/core/utils/timeZone'
import { isOn } from '../activity/schedule'
import { secondsOfDay } from '../daily/days'
import { seededChance } from '../HostileLink'
import type { RealmOptions } from '../Realm'
import type { Role } from '../Role'
import { startRealm } from '../startRealm'
import { practiceTables } from './practiceTables'
import { Visitor } from './Visitor'

/**
 * A practice server on a free port that runs until the test ends. Its clock stands still until the test moves it, and
 * its random numbers are the same in each run.
 */
export class TestRealm {
  private time = Date.UTC(2026, 2, 7, 4 - TIME_ZONE)
  private readonly server = createServer()
  readonly realm

  private constructor({ templates = practiceTables(), ...options }: RealmOptions) {
    // Tests may bring their own tables, but roles need maps.
    Object.assign(templates, { mapTemplateList: practiceTables().mapTemplateList })
    const defaults = { now: () => this.time, random: seededChance(1) }
    this.realm = startRealm(this.server, undefined, { ...defaults, templates, ...options })
  }
  static async open(options: RealmOptions = {}) {
    const opened = new TestRealm(options)
    // Otherwise clients that are idle for a few real seconds lose their connection.
    opened.server.keepAliveTimeout = 0
    await new Promise<void>((done) => opened.server.listen(0, '127.0.0.1', done))
    onTestFinished(() => {
      opened.realm.close()
      opened.server.close()
    })
    return opened
  }

  get port() {
    return (this.server.address() as AddressInfo).port
  }
  pass(milliseconds: number) {
    this.time += milliseconds
    this.realm.tick()
  }
  /** Moves the clock second by second, so that everything happens at its time. */
  passSeconds(seconds: number) {
    for (let left = seconds; left > 0; left--) this.pass(MS.second)
  }
  /** Moves the clock to this second of the day. */
  passTo(secondOfDay: number) {
    this.pass(((secondOfDay - secondsOfDay(this.realm) + SECONDS.day) % SECONDS.day) * MS.second)
  }
  /** Moves the clock to the start of an activity. */
  begin(activityType: number) {
    const { startTime = 0 } = this.realm.templates.activityTimeTemplateList.getInfo(activityType) ?? {}
    this.passTo(startTime)
    while (!isOn(this.realm, activityType)) this.pass(MS.day)
  }

  /** Returns the operator's answer at an address, or the HTTP status if there is none. */
  async ask(path: string) {
    const answer = await fetch(`http://127.0.0.1:${this.port}${path}`)
    return answer.ok ? answer.json() : answer.status
  }
  async connect() {
    const socket = new WebSocket(`ws://127.0.0.1:${this.port}`)
    const visitor = new Visitor(socket)
    await new Promise((done, fail) => socket.on('open', done).on('error', fail))
    return visitor
  }
  /** Connects a player and enters the game with a new role. */
  async enter(account = 'one', roleName = '云中鹤') {
    const visitor = await this.connect()
    await visitor.enter(account, roleName)
    return visitor
  }
  /** Enters the game with the same role over a new connection. */
  async enterAgain({ account, roleId }: Pick<Role, 'account' | 'roleId'>) {
    const visitor = await this.connect()
    await visitor.login(account)
    await visitor.selectRole(roleId)
    return visitor
  }
  get newestRole() {
    const role = [...this.realm.roles.values()].at(-1)
    if (!role) throw new Error('No role was created')
    return role
  }
}
