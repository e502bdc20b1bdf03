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
/** By what the players of each race are ranked. */
const measures: readonly ((role: Role) => number)[] = [
  ({ level }) => level,
  mountLevelOf,
  partnerLevelOf,
  ({ money }) => money.totalRecharge,
  gemLevelOf,
  ({ fightValue }) => fightValue,
]
/** What counted for a role when a race was over, by race. */
const resultsOf = keepForRoles(() => new Map<number, number>())
/** How far a role has come, and when, by race. */
const progressOf = keepForRoles(() => new Map<number, { value: number; time: number }>())
/** Milliseconds between two looks at that. */
const GLANCE = 10_000

/** Rankings that begin with the server. */
export function races(realm: Realm) {
  const { openActivityTemplateList } = realm.templates
  const serverDay = countServerDays(realm)
  const isOver = (race: number, day = serverDay()) => day >= (openActivityLimitEndDay[race] ?? 0)
  const finished = () => [...measures.keys()].filter((race) => isOver(race))

  /** What happens after a race does not count, and who comes after it has no place. */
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
  /** The best come first, and of equals who has come there first; who has not begun has no place. */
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
  // Ranking notes what counts for each role, before the new day changes it.
  everyDay(realm, () => finished().forEach(rank))
  // Also whoever was away at the end of a race learns that an award waits.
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

  /** The activity whose award the role has won in a race; each race brings one. */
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
