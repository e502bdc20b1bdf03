import { DAY, HOUR, SECOND } from '../../src/core/utils/times'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'

/** Hours east. Those of this machine, since some windows go by the calendar of the player's device. */
export const TIME_ZONE = Math.round(-new Date().getTimezoneOffset() / 60)

/** Counts the days of the server; each begins at midnight. */
export const dayAt = (seconds: number) => Math.floor((seconds + TIME_ZONE * HOUR) / DAY)
export const dayOf = (realm: Realm) => dayAt(realm.seconds)
export const secondsOfDay = (realm: Realm) => (realm.seconds + TIME_ZONE * HOUR) % DAY
/** From 1 for Monday to 7. */
export const weekDayAt = (seconds: number) => ((dayAt(seconds) + 3) % 7) + 1
export const weekDayOf = (realm: Realm) => weekDayAt(realm.seconds)
/** Counts the weeks; each begins with Monday. */
export const weekOf = (realm: Realm) => Math.floor((dayOf(realm) + 3) / 7)

/** As `keepForRoles`, for what is made anew every day. */
export const keepForToday = <T extends object>(make: (role: Role) => T) => keepWhile(dayOf, make)
export const keepForWeek = <T extends object>(make: (role: Role) => T) => keepWhile(weekOf, make)

function keepWhile<T extends object>(periodOf: (realm: Realm) => number, make: (role: Role) => T) {
  const renew = (role: Role) => ({ period: periodOf(role.realm), value: make(role) })
  const keptOf = keepForRoles(renew)
  return (role: Role) => {
    const kept = keptOf(role)
    return (kept.period === periodOf(role.realm) ? kept : Object.assign(kept, renew(role))).value
  }
}

/** Tells whoever enters the game, and everybody again when a day begins. */
export function tellEveryDay(realm: Realm, tell: (player: Player) => void) {
  realm.onEnter(tell)
  everyMidnight(realm, () => {
    for (const player of realm.playersInGame) tell(player)
  })
}

export function everyMidnight(realm: Realm, run: () => void) {
  let today = dayOf(realm)
  realm.every(SECOND, () => {
    if (today === dayOf(realm)) return
    today = dayOf(realm)
    run()
  })
}

/** Counts the days since the server's opening, of which the first is 1. To be called when it opens. */
export function countServerDays(realm: Realm) {
  const before = dayAt(realm.seconds - realm.past) - 1
  return () => dayOf(realm) - before
}
