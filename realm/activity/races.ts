import { OpenActivityTemplateList } from '../../src/data/tables/OpenActivityTemplateList'
import {
  ActivityRankAnswer,
  ActivityRankRequest,
  RaceRankingAnswer,
  RaceRankingRequest,
  RaceStandingAnswer,
  RaceStandingRequest,
} from '../../src/net/activity/activityMessages'
import { everyDay, sendEveryDay, serverDayOf } from '../daily/days'
import { gemLevelOf } from '../forge/gems'
import { keepFor } from '../keepFor'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { mountLevelOf } from '../upgrade/mount'
import { partnerLevelOf } from '../upgrade/partner'

/** Places that the list shows. */
const LIST_LENGTH = 50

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
const UPDATE_INTERVAL = 10_000

/** The races of a new server, which rank players in the first days. */
export function races(realm: Realm) {
  const typesOfFinished = () => finishedRaces(realm).map((race) => awardsOf(realm, race)[0]?.type ?? 0)
  realm.every(UPDATE_INTERVAL, () => {
    for (const race of measures.keys()) if (!isOver(realm, race)) rank(realm, race)
  })
  // `rank` stores the final values, so call it before the new day changes them.
  everyDay(realm, () => {
    for (const race of finishedRaces(realm)) rank(realm, race)
  })
  // Players who were offline at the end of a race are told on their next login that a reward is waiting.
  sendEveryDay(realm, (player) => sendStandings(player, typesOfFinished()))
  realm.on(RaceStandingRequest, (player, { type }) => sendStandings(player, [type]))
  realm.on(RaceRankingRequest, (player, { type }) => {
    const standings = rank(realm, raceOf(realm, type)).slice(0, LIST_LENGTH)
    player.send(RaceRankingAnswer, {
      standings: standings.map(({ role, value, rank }) => ({ name: role.roleName, rank, value })),
    })
  })
  realm.on(ActivityRankRequest, (player, { type }) => {
    const standings = rank(realm, raceOf(realm, type)).slice(0, LIST_LENGTH)
    const players = standings.map(({ role, value }) => {
      const { roleId, fightValue, roleName: name } = role
      return { roleId, stage: value, fightValue, name }
    })
    player.send(ActivityRankAnswer, { type, players })
  })
}

/** Returns the activity whose reward the role has won in a race, or `undefined`. */
export function wonBy(role: Role, kind: number) {
  const { realm } = role
  const race = openChongBangShowTypeList.indexOf(kind)
  if (!isOver(realm, race)) return undefined
  const { rank, value } = standingOf(role, race)
  return awardsOf(realm, race).find(({ conditions: [[need = 0, best = 1, worst = Number.POSITIVE_INFINITY] = []] }) => {
    return value >= need && best <= rank && rank <= worst
  })
}

// The races and their activities. Clients name a race by the type of its activities

const isOver = (realm: Realm, race: number, time?: number) =>
  serverDayOf(realm, time) >= (openActivityLimitEndDay[race] ?? 0)
const finishedRaces = (realm: Realm) => [...measures.keys()].filter((race) => isOver(realm, race))
const awardsOf = ({ templates }: Realm, race: number) =>
  templates.openActivityTemplateList.recordsInOrder.filter(({ kind }) => kind === openChongBangShowTypeList[race])
const raceOf = ({ templates }: Realm, type: number) =>
  openChongBangShowTypeList.indexOf(templates.openActivityTemplateList.getType(type)?.kind ?? 0)

// Standings

type Ranking = ReturnType<typeof sortRunners>
/** By race. A finished race is ranked again only for new roles, because at midnight every player needs the ranking. */
const finalRankingsOf = keepFor((_: Realm) => new Map<number, { roleCount: number; ranking: Ranking }>())

function rank(realm: Realm, race: number) {
  const rankings = finalRankingsOf(realm)
  const known = rankings.get(race)
  if (known?.roleCount === realm.roles.size) return known.ranking
  const ranking = sortRunners(realm, race)
  if (isOver(realm, race)) rankings.set(race, { roleCount: realm.roles.size, ranking })
  return ranking
}
/** Sorts by value, then by who reached it first. Roles with 0 are not ranked. */
function sortRunners(realm: Realm, race: number) {
  return [...realm.roles.values()]
    .map((role) => ({ role, value: resultOf(role, race) }))
    .filter(({ value }) => value > 0)
    .map((runner) => ({ ...runner, time: timeOf(runner.role, race, runner.value) }))
    .sort((a, b) => b.value - a.value || a.time - b.time)
    .map((runner, i) => ({ ...runner, rank: i + 1 }))
}
const standingOf = (role: Role, race: number) =>
  rank(role.realm, race).find((runner) => runner.role === role) ?? { rank: 0, value: 0 }

/** Returns 0 for roles that were created after the race had ended. Progress after the end does not count. */
function resultOf(role: Role, race: number) {
  const measure = measures[race]
  if (!measure || isOver(role.realm, race, role.createTime)) return 0
  if (!isOver(role.realm, race)) return measure(role)
  const results = resultsOf(role)
  const value = results.get(race) ?? measure(role)
  results.set(race, value)
  return value
}
/** Returns when the role has reached this value. */
function timeOf(role: Role, race: number, value: number) {
  const progress = progressOf(role)
  const known = progress.get(race)
  if (known?.value === value) return known.time
  const time = role.realm.now()
  progress.set(race, { value, time })
  return time
}

function sendStandings(player: Player, types: readonly number[]) {
  const { role } = player
  const standings = types.map((type) => {
    return { type, name: role.roleName, ...standingOf(role, raceOf(role.realm, type)) }
  })
  player.send(RaceStandingAnswer, { standings })
}
