import { MS, SECONDS } from '../../src/core/utils/times'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'

/** Hours east. Those of this machine, so that whoever tries the game has his own evening in it. */
export const TIME_ZONE = Math.round(-new Date().getTimezoneOffset() / 60)

/** Counts the days of the server; each begins at midnight. */
export const dayAt = (seconds: number) => Math.floor((seconds + TIME_ZONE * SECONDS.hour) / SECONDS.day)
/** For some, a day begins at a later hour. */
export const dayOf = (realm: Realm, hour = 0) => dayAt(realm.seconds - hour * SECONDS.hour)
export const secondsOfDay = (realm: Realm) => (realm.seconds + TIME_ZONE * SECONDS.hour) % SECONDS.day
/** From 1 for Monday to 7. */
export const weekDayAt = (seconds: number) => ((dayAt(seconds) + 3) % 7) + 1
export const weekDayOf = (realm: Realm) => weekDayAt(realm.seconds)
/** Counts the weeks; each begins with Monday. */
const weekOf = (realm: Realm, hour = 0) => Math.floor((dayOf(realm, hour) + 3) / 7)

/** As `keepForRoles`, for what is made anew every day. */
export const keepForToday = <T extends object>(make: (role: Role) => T, hour?: number) =>
  keepWhile((realm) => dayOf(realm, hour), make)
export const keepForWeek = <T extends object>(make: (role: Role) => T, hour?: number) =>
  keepWhile((realm) => weekOf(realm, hour), make)

function keepWhile<T extends object>(periodOf: (realm: Realm) => number, make: (role: Role) => T) {
  const renew = (role: Role) => ({ period: periodOf(role.realm), value: make(role) })
  const keptOf = keepForRoles(renew)
  return (role: Role) => {
    const kept = keptOf(role)
    return (kept.period === periodOf(role.realm) ? kept : Object.assign(kept, renew(role))).value
  }
}

/** Tells whoever enters the game, and everybody again when a day begins. */
export function tellEveryDay(realm: Realm, tell: (player: Player) => void, hour?: number) {
  realm.onEnter(tell)
  const tellAll = () => {
    for (const player of realm.playersInGame) tell(player)
  }
  everyDay(realm, tellAll, hour)
}

/** For what ends by the clock: looks after whoever enters the game, and after everybody each second. */
export function watchClock(realm: Realm, look: (player: Player) => void) {
  realm.onEnter(look)
  realm.every(MS.second, () => {
    for (const player of realm.playersInGame) look(player)
  })
}

/** At midnight, or at another hour. */
export function everyDay(realm: Realm, run: () => void, hour?: number) {
  let today = dayOf(realm, hour)
  realm.every(MS.second, () => {
    if (today === dayOf(realm, hour)) return
    today = dayOf(realm, hour)
    run()
  })
}

/** Counts the days since the server's opening, of which the first is 1. To be called when it opens. */
export function countServerDays(realm: Realm) {
  const before = dayAt(realm.seconds - realm.past) - 1
  return (seconds = realm.seconds) => dayAt(seconds) - before
}
