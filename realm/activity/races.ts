import { OpenActivityTemplateList } from '../../src/data/tables/OpenActivityTemplateList'
import {
  ActivityRankAnswer,
  ActivityRankRequest,
  RaceRankingAnswer,
  RaceRankingRequest,
  RaceStandingAnswer,
  RaceStandingRequest,
} from '../../src/net/activity/activityMessages'
import { gemsOf } from '../forge/gems'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { mountOf } from '../upgrade/mount'
import { partnerOf } from '../upgrade/partner'

/** Places that the list shows. */
const SHOWN = 50

const { openChongBangShowTypeList } = new OpenActivityTemplateList()
/** By what the players of each race are ranked. */
const measures: readonly ((role: Role) => number)[] = [
  ({ level }) => level,
  (role) => mountOf(role).stage * 10 + mountOf(role).level,
  (role) => partnerOf(role).level,
  ({ money }) => money.totalRecharge,
  (role) => [...gemsOf(role).values()].flatMap((gems) => [...gems.values()]).reduce((sum, level) => sum + level, 0),
  ({ fightValue }) => fightValue,
]

/** The race that an activity of the kind belongs to; −1 for none. */
export const raceOf = (kind: number) => openChongBangShowTypeList.indexOf(kind)

/** The best come first; who has not begun has no place. */
export function rankRace({ roles }: Realm, race: number) {
  const measure = measures[race] ?? (() => 0)
  return [...roles.values()]
    .map((role) => ({ role, value: measure(role) }))
    .filter(({ value }) => value > 0)
    .sort((a, b) => b.value - a.value)
    .map((runner, i) => ({ ...runner, rank: i + 1 }))
}

/** Rankings that begin with the server. */
export function races(realm: Realm) {
  const { openActivityTemplateList } = realm.templates
  const runnersOf = (type: number) => {
    const kind = openActivityTemplateList.getType(type)?.kind ?? 0
    return rankRace(realm, raceOf(kind))
  }

  realm.on(RaceStandingRequest, (player, { type }) => {
    const { roleName: name } = player.role
    const { rank = 0, value = 0 } = runnersOf(type).find(({ role }) => role === player.role) ?? {}
    player.send(RaceStandingAnswer, { standings: [{ type, value, rank, name }] })
  })
  realm.on(RaceRankingRequest, (player, { type }) => {
    const standings = runnersOf(type).map(({ role, value, rank }) => ({ name: role.roleName, rank, value }))
    player.send(RaceRankingAnswer, { standings: standings.slice(0, SHOWN) })
  })
  realm.on(ActivityRankRequest, (player, { type }) => {
    const players = runnersOf(type).map(({ role, value }) => {
      const { roleId, fightValue, roleName: name } = role
      return { roleId, stage: value, fightValue, name }
    })
    player.send(ActivityRankAnswer, { type, players: players.slice(0, SHOWN) })
  })
}
