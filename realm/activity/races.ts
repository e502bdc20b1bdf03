import { OpenActivityTemplateList } from '../../src/data/tables/OpenActivityTemplateList'
import {
  ActivityRankAnswer,
  ActivityRankRequest,
  RaceRankingAnswer,
  RaceRankingRequest,
  RaceStandingAnswer,
  RaceStandingRequest,
} from '../../src/net/activity/activityMessages'
import { countServerDays, everyDay, tellEveryDay } from '../daily/days'
import { gemLevelOf } from '../forge/gems'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { mountLevelOf } from '../upgrade/mount'
import { partnerLevelOf } from '../upgrade/partner'

/** Places that the list shows. */
const SHOWN = 50

const { openChongBangShowTypeList, openActivityLimitEndDay } = new OpenActivityTemplateList()
/** The value by which each race ranks its players. */
const measures: readonly ((role: Role) => number)[] = [
  ({ level }) => level,
  mountLevelOf,
  partnerLevelOf,
  ({ money }) => money.totalRecharge,
  gemLevelOf,
  ({ fightValue }) => fightValue,
]
/** The final values of a role, by race. They are fixed when the race ends. */
const resultsOf = keepForRoles(() => new Map<number, number>())
/** The current value of a role and when it was reached, by race. */
const progressOf = keepForRoles(() => new Map<number, { value: number; time: number }>())
/** Milliseconds between two updates of `progressOf`. */
const GLANCE = 10_000

/** The races of a new server, which rank players in the first days. */
export function races(realm: Realm) {
  const { openActivityTemplateList } = realm.templates
  const serverDay = countServerDays(realm)
  const isOver = (race: number, day = serverDay()) => day >= (openActivityLimitEndDay[race] ?? 0)
  const finished = () => [...measures.keys()].filter((race) => isOver(race))

  /** Returns 0 for roles that were created after the race had ended. Progress after the end does not count. */
  function resultOf(role: Role, race: number) {
    const measure = measures[race]
    if (!measure || isOver(race, serverDay(role.createTime))) return 0
    if (!isOver(race)) return measure(role)
    const results = resultsOf(role)
    const value = results.get(race) ?? measure(role)
    results.set(race, value)
    return value
  }
  const timeOf = (role: Role, race: number, value: number) => {
    const known = progressOf(role).get(race)
    if (known?.value === value) return known.time
    progressOf(role).set(race, { value, time: realm.now() })
    return realm.now()
  }
  /** Sorts by value, then by who reached it first. Roles with 0 are not ranked. */
  const rank = (race: number) =>
    [...realm.roles.values()]
      .map((role) => ({ role, value: resultOf(role, race) }))
      .filter(({ value }) => value > 0)
      .map((runner) => ({ ...runner, time: timeOf(runner.role, race, runner.value) }))
      .sort((a, b) => b.value - a.value || a.time - b.time)
      .map((runner, i) => ({ ...runner, rank: i + 1 }))
  const standingOf = (role: Role, race: number) =>
    rank(race).find((runner) => runner.role === role) ?? { rank: 0, value: 0 }

  const awardsOf = (race: number) =>
    openActivityTemplateList.recordsInOrder.filter(({ kind }) => kind === openChongBangShowTypeList[race])
  const typeOf = (race: number) => awardsOf(race)[0]?.type ?? 0
  const raceOf = (type: number) => openChongBangShowTypeList.indexOf(openActivityTemplateList.getType(type)?.kind ?? 0)
  const tell = (player: Player, types: readonly number[]) => {
    const { role } = player
    const standings = types.map((type) => ({ type, name: role.roleName, ...standingOf(role, raceOf(type)) }))
    player.send(RaceStandingAnswer, { standings })
  }
  realm.every(GLANCE, () => {
    for (const race of measures.keys()) if (!isOver(race)) rank(race)
  })
  // `rank` stores the final values, so call it before the new day changes them.
  everyDay(realm, () => finished().forEach(rank))
  // Players who were offline at the end of a race are told on their next login that a reward is waiting.
  tellEveryDay(realm, (player) => tell(player, finished().map(typeOf)))

  realm.on(RaceStandingRequest, (player, { type }) => tell(player, [type]))
  realm.on(RaceRankingRequest, (player, { type }) => {
    const standings = rank(raceOf(type)).map(({ role, value, rank }) => ({ name: role.roleName, rank, value }))
    player.send(RaceRankingAnswer, { standings: standings.slice(0, SHOWN) })
  })
  realm.on(ActivityRankRequest, (player, { type }) => {
    const players = rank(raceOf(type)).map(({ role, value }) => {
      const { roleId, fightValue, roleName: name } = role
      return { roleId, stage: value, fightValue, name }
    })
    player.send(ActivityRankAnswer, { type, players: players.slice(0, SHOWN) })
  })

  /** Returns the activity whose reward the role has won in this race, or `undefined`. */
  function wonBy(role: Role, kind: number) {
    const race = openChongBangShowTypeList.indexOf(kind)
    if (!isOver(race)) return undefined
    const { rank, value } = standingOf(role, race)
    return awardsOf(race).find(({ conditions: [[need = 0, best = 1, worst = Number.POSITIVE_INFINITY] = []] }) => {
      return value >= need && best <= rank && rank <= worst
    })
  }
  return { wonBy }
}
