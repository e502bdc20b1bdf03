import { MS, SECONDS } from '../../src/core/utils/times'
import { TIME_ZONE } from '../../src/core/utils/timeZone'
import { keepFor } from '../keepFor'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import type { Role } from '../Role'

/** Returns the number of the day, which begins at midnight. */
export const dayAt = (seconds: number) => Math.floor((seconds + TIME_ZONE * SECONDS.hour) / SECONDS.day)
/** Like `dayAt`, for now. Some features begin their day at a later hour. */
export const dayOf = (realm: Realm, hour = 0) => dayAt(realm.seconds - hour * SECONDS.hour)
export const secondsOfDay = (realm: Realm) => (realm.seconds + TIME_ZONE * SECONDS.hour) % SECONDS.day
/** Returns 1 for Monday up to 7 for Sunday. */
export const weekDayAt = (seconds: number) => ((dayAt(seconds) + 3) % 7) + 1
export const weekDayOf = (realm: Realm) => weekDayAt(realm.seconds)
/** Returns the number of the week, which begins on Monday. */
const weekOf = (realm: Realm, hour = 0) => Math.floor((dayOf(realm, hour) + 3) / 7)

interface Owner {
  readonly realm: Realm
}
/** Like `keepForRoles`, but the object is made again every day. Guilds can have one, too. */
export const keepForToday = <T extends object, O extends Owner = Role>(make: (owner: O) => T, hour?: number) =>
  keepWhile((realm) => dayOf(realm, hour), make)
export const keepForWeek = <T extends object>(make: (role: Role) => T, hour?: number) =>
  keepWhile((realm) => weekOf(realm, hour), make)

function keepWhile<T extends object, O extends Owner>(periodOf: (realm: Realm) => number, make: (owner: O) => T) {
  const renew = (owner: O) => ({ period: periodOf(owner.realm), value: make(owner) })
  const keptOf = keepFor(renew)
  return (owner: O) => {
    const kept = keptOf(owner)
    return (kept.period === periodOf(owner.realm) ? kept : Object.assign(kept, renew(owner))).value
  }
}

/** Calls `send` for each player who enters the game, and for all players when a new day begins. */
export function sendEveryDay(realm: Realm, send: (player: Player) => void, hour?: number) {
  realm.onEnter(send)
  const sendAll = () => {
    for (const player of realm.playersInGame) send(player)
  }
  everyDay(realm, sendAll, hour)
}

/**
 * Calls `look` for each player who enters the game, and for all players every second. For things that end at a certain
 * time.
 */
export function watchClock(realm: Realm, look: (player: Player) => void) {
  realm.onEnter(look)
  realm.everyPlayer(MS.second, look)
}

/** Runs a callback every day at midnight, or at `hour`. */
export function everyDay(realm: Realm, run: () => void, hour?: number) {
  let today = dayOf(realm, hour)
  realm.every(MS.second, () => {
    if (today === dayOf(realm, hour)) return
    today = dayOf(realm, hour)
    run()
  })
}

/** Returns the day of a role. The day on which it was created is 1. */
export const ageOf = ({ realm, createTime }: Role) => dayOf(realm) - dayAt(createTime) + 1
/** Returns the server's day at this time. The day of its opening is 1. */
export const serverDayOf = ({ openedAt, seconds }: Realm, time = seconds) => dayAt(time) - dayAt(openedAt) + 1
