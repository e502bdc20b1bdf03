import { setFlagsFromString } from 'node:v8'
import { runInNewContext } from 'node:vm'
import { secondsOfDay } from '../../realm/daily/days'
import { seededChance } from '../../realm/HostileLink'
import { TestRealm } from '../../realm/testing/TestRealm'
import { loaded, WholeClient } from '../../realm/testing/WholeClient'
import { app, gameData } from '../../src/core/app'
import { MS, SECONDS } from '../../src/core/utils/times'
import { takeFaults, takeLeftovers } from '../tripwires'
import { fieldsOf, outlasting } from '../unit/stateOf'
import { BlankScreen } from './BlankScreen'
import { census } from './census'
import { RandomPlayer } from './RandomPlayer'

setFlagsFromString('--expose-gc')
const collectGarbage: () => void = runInNewContext('gc')

const PLAYERS = 2
/** A role without stored data. A real role would find its old chats. */
const NOBODY = 0
/** Steps of the server's clock per second. */
const STEPS = 20
/** Seconds until a player is back at the login and everything that was running has ended. */
const FAREWELL = 30

/**
 * Data whose names start like this may outlast a role: it belongs to the device, the login or the running client, or is
 * counted without a role.
 */
const sharedByRoles = [
  'activityIconInfo.hasClickDic',
  'answerInfo.randomArr',
  'chatInfo.recordStartTime',
  'currentMap',
  'loggingOut',
  'loginInfo',
  'openActivityInfo.openActivityAward',
  'previousMap',
  'queue',
  'settingInfo.values',
  'timeStamp',
]

/**
 * Lets some random players play together, and collects everything that goes wrong. The same seed repeats the same
 * evenings.
 */
export class Evenings {
  readonly troubles: string[] = []
  private readonly screens
  /** The state of a client that no role has entered. */
  private blank: ReadonlyMap<string, string> | undefined

  private constructor(
    private readonly host: TestRealm,
    private readonly players: readonly RandomPlayer[],
    private readonly chance: () => number,
  ) {
    this.screens = players.map(({ client }) => client.act(({ scene }) => new BlankScreen(scene)))
  }

  /** Each evening starts at the time at which the one before ended, and the last one passes midnight. */
  static async begin(seed: number, count: number, seconds: number) {
    const chance = seededChance(seed)
    const host = await TestRealm.open({ random: chance, isGrown: seed % 2 === 1 })
    const players: RandomPlayer[] = []
    while (players.length < PLAYERS) players.push(await RandomPlayer.begin(host, chance))
    const evenings = new Evenings(host, players, chance)
    // The tables load during this time.
    await evenings.pass(FAREWELL)
    for (const { client } of players) {
      client.act(() => {
        app.resetGameState()
        gameData.welcomeRole(NOBODY)
        evenings.blank = fieldsOf(gameData)
        app.sdk.logout()
      })
    }
    const first = SECONDS.day - (count - 0.5) * (seconds + FAREWELL)
    evenings.skip((first - secondsOfDay(host.realm) + SECONDS.day) % SECONDS.day)
    return evenings
  }

  async play(seconds: number) {
    for (let passed = 0; passed < seconds; ) {
      for (const player of this.players) {
        player.act()
        await loaded()
      }
      const pause = this.chance() * 2
      await this.pass(pause)
      passed += pause
    }
  }

  private async pass(seconds: number) {
    const clients = this.players.map(({ client }) => client)
    for (let steps = Math.ceil(seconds * STEPS); steps > 0; steps--) {
      await WholeClient.pass(clients)
      if (clients.some(({ connections }) => connections > 1)) this.note('two connections at once')
      for (const fault of takeFaults()) this.note(fault)
    }
    for (const screen of this.screens) screen.draw()
  }

  private skip(seconds: number) {
    this.host.pass(seconds * MS.second)
    for (const { client } of this.players) client.act(({ platform }) => platform.clock.advance(seconds * MS.second))
  }

  /**
   * Logs everybody out until the same time of the next day. Resolves to what the clients need then, which must not grow
   * from day to day.
   */
  async sleep() {
    for (const { client } of this.players) {
      client.act(() => app.sdk.logout())
      await loaded()
    }
    await this.pass(FAREWELL)
    for (const { client } of this.players) {
      client.act(({ platform }) => {
        this.lookForTraces()
        // The cache keeps the figures of each skill, and a skill may be seen for the first time on any day.
        gameData.sceneEffectCache.clearAll()
        // These records are only for tests, and would look like a leak.
        platform.files.reads.length = 0
        platform.audio.played.length = 0
      })
    }
    // The renderer forgets old pictures when it draws the next one.
    for (const screen of this.screens) screen.draw()
    collectGarbage()
    const megabytes = process.memoryUsage().heapUsed / 2 ** 20
    const counts = this.players.map(({ client }) => client.act(({ scene }) => census(app, gameData, scene)))
    this.skip(SECONDS.day)
    const sum = (kind: keyof (typeof counts)[number]) => counts.reduce((total, count) => total + count[kind], 0)
    return { megabytes, objects: sum('objects'), nodes: sum('nodes'), listeners: sum('listeners') }
  }

  /** Reports what is left of the role that has logged out. */
  private lookForTraces() {
    for (const listener of takeLeftovers()) this.note(`${listener} still listens`)
    gameData.welcomeRole(NOBODY)
    for (const [name, value] of fieldsOf(gameData)) {
      const [part = '', field = ''] = name.split('.')
      const mayStay =
        sharedByRoles.some((start) => name.startsWith(start)) || outlasting[part]?.split(' ').includes(field)
      if (value !== this.blank?.get(name) && !mayStay) this.note(`${name} is still ${value.slice(0, 200)}`)
    }
  }

  private note(trouble: string) {
    this.troubles.push(`${trouble}\nafter: ${this.players.map(({ latest }) => latest).join(', ')}`)
  }
}
