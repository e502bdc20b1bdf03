import { TeamStatusAnswer, TeamStatusRequest } from '../../src/net/team/teamMessages'
import { visitOf } from '../copy/Visit'
import { neighbourOf, neighboursOf } from '../neighbours/neighbours'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { lead } from './leading'
import { createTeam, isFree, join, leave, searchOf } from './members'
import { type Aim, type Team, teamOf, teamsOf } from './Team'

/** Milliseconds between two steps of matching. */
const STEP = 4000
/** Steps for which neighbours leave places free for players. */
const STEPS_FOR_PLAYERS = 8

/** Brings together players who want to enter the same dungeon. Neighbours fill the remaining places. */
export function matching(realm: Realm) {
  realm.on(TeamStatusRequest, (player, { isMating, ...aim }) => {
    const { role } = player
    if (teamOf(role)) return lead(role, (team) => matchFor(team, isMating, aim))
    searchOf(role).aim = isMating ? aim : undefined
    player.send(TeamStatusAnswer, { isMating, ...aim })
  })
  realm.every(STEP, () => {
    for (const { role } of realm.playersInGame) seekTeam(role)
    for (const team of teamsOf(realm).values()) seekMember(team)
  })
}

function matchFor(team: Team, isMating: boolean, aim: Aim) {
  team.aimAt(aim)
  team.isMating = isMating && !team.isFull
  team.isMatched = false
}

/** Finds a team for a player who is looking for one, or founds it. */
function seekTeam(role: Role) {
  const { aim } = searchOf(role)
  if (!aim) return
  const isWanted = (team: Team) =>
    team.aimCopyId === aim.aimCopyId && team.missionId === aim.missionId && team.fits(role)
  const hasPlace = (team: Team) => (team.isFull ? team.isMatched && spareIn(team) : team.isMating)
  const team = [...teamsOf(role.realm).values()].find((team) => isWanted(team) && hasPlace(team))
  const spare = team?.isFull && spareIn(team)
  if (spare) leave(spare)
  if (team) return join(team, role)
  const own = createTeam(role, aim)
  own.isMating = true
  own.send()
}
/** Returns a neighbour who has filled a place and can make room for a player. */
const spareIn = ({ members, leader }: Team) =>
  [...members.keys()].find((member) => member !== leader && neighbourOf(member) && !visitOf(member))

/** Lets a neighbour join if no player can. */
function seekMember(team: Team) {
  const { realm } = team.leader
  team.failedSteps = team.isMating ? team.failedSteps + 1 : 0
  if (!team.isMating) return
  const mayPlayerCome = realm.playersInGame.some(({ role }) => !teamOf(role) && team.fits(role))
  if (mayPlayerCome && team.failedSteps <= STEPS_FOR_PLAYERS) return
  const fit = neighboursOf(realm).filter(({ role }) => teamOf(role) !== team && isFree(role) && team.fits(role))
  const neighbour = realm.pick(fit)
  if (neighbour) join(team, neighbour.role)
}
