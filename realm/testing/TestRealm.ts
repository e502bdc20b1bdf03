import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { onTestFinished } from 'vitest'
import { WebSocket } from 'ws'
import { MS, SECONDS } from '../../src/core/utils/times'
import { isOn } from '../activity/schedule'
import { secondsOfDay } from '../daily/days'
import type { RealmOptions } from '../Realm'
import type { Role } from '../Role'
import { startRealm } from '../startRealm'
import { practiceTables } from './practiceTables'
import { Visitor } from './Visitor'

/**
 * The practice server on a free port of this machine, until the test ends. Its clock stands still until the test moves
 * it.
 */
export class TestRealm {
  private time = Date.UTC(2026, 2, 7, 4)
  private readonly server = createServer()
  readonly realm

  private constructor({ templates = practiceTables(), ...options }: RealmOptions) {
    // Whatever else is in a test's own tables, roles have to stand somewhere.
    Object.assign(templates, { mapTemplateList: practiceTables().mapTemplateList })
    this.realm = startRealm(this.server, undefined, { now: () => this.time, templates, ...options })
  }
  static async open(options: RealmOptions = {}) {
    const opened = new TestRealm(options)
    // A client that stands still for some real seconds keeps its connection.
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
  /** Second by second, so that everything happens in its time. */
  passSeconds(seconds: number) {
    for (let left = seconds; left > 0; left--) this.pass(MS.second)
  }
  /** Until the clock of the server shows this second of a day. */
  passTo(secondOfDay: number) {
    this.pass(((secondOfDay - secondsOfDay(this.realm) + SECONDS.day) % SECONDS.day) * MS.second)
  }
  /** Until an activity of the schedule begins. */
  begin(activityType: number) {
    const { startTime = 0 } = this.realm.templates.activityTimeTemplateList.getInfo(activityType) ?? {}
    this.passTo(startTime)
    while (!isOn(this.realm, activityType)) this.pass(MS.day)
  }

  /** What the operator says at an address; the status when that is nothing. */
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
  /** Somebody who has come into the game with a new role. */
  async enter(account = 'one', roleName = '云中鹤') {
    const visitor = await this.connect()
    await visitor.enter(account, roleName)
    return visitor
  }
  /** The same role over a new connection. */
  async enterAgain({ account, roleId }: Pick<Role, 'account' | 'roleId'>) {
    const visitor = await this.connect()
    await visitor.login(account)
    await visitor.selectRole(roleId)
    return visitor
  }
  get newestRole() {
    const role = [...this.realm.roles.values()].at(-1)
    if (!role) throw new Error('Nobody has a role')
    return role
  }
}
