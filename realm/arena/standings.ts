import { FREE_CHALLENGES, TOP_DIVISION } from '../../src/data/arena/ManArenaInfo'
import { ArenaAnswer } from '../../src/net/arena/arenaMessages'
import { keepForToday } from '../daily/days'
import { keepFor } from '../keepFor'
import { neighboursOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'

const MAX_LISTED = 100

export interface Challenge {
  opponent: Role
  /** Whether the fight is for the next division. */
  isPromotion: boolean
}

export const standingOf = keepForRoles(() => ({
  division: 1,
  /** The best place so far in this division. 0 = none yet. */
  best: 0,
  /** In seconds: when the next challenge is allowed. */
  ready: 0,
  challenge: undefined as Challenge | undefined,
  /** The opponent who has to be beaten to reach the next division. */
  rival: undefined as Role | undefined,
}))

/** Challenges of a role: left, bought today, and bought earlier. */
const challengesOf = keepForRoles(() => ({ left: 0, bought: 0, kept: 0 }))
/** Unused bought challenges are kept for the next day. */
export const todayOf = keepForToday((role) => {
  const before = challengesOf(role)
  const kept = Math.min(before.left, before.bought + before.kept)
  return Object.assign(before, { left: FREE_CHALLENGES + kept, bought: 0, kept })
})

/** The roles of each division, best first. */
const laddersOf = keepFor((realm: Realm) =>
  Array.from({ length: TOP_DIVISION }, () => neighboursOf(realm).map(({ role }) => role)),
)
export const ladderOf = (role: Role) => laddersOf(role.realm)[standingOf(role).division - 1] ?? []
/** Returns the role's place in its division, counted from 1. */
export const rankOf = (role: Role) => ladderOf(role).indexOf(role) + 1

/** Sends the player's division. A role that is new there begins at its end. */
export function sendArena(player: Player) {
  const { role } = player
  const { left, bought } = todayOf(role)
  const { division, ready } = standingOf(role)
  const ladder = ladderOf(role)
  if (!ladder.includes(role)) ladder.push(role)
  const players = ladder.slice(0, MAX_LISTED).map((player, i) => ({
    id: player.roleId,
    index: i + 1,
    lv: player.level,
    touxianLv: player.touXian,
    power: player.fightValue,
    name: player.roleName,
  }))
  player.send(ArenaAnswer, {
    restJoinNum: left,
    addYBNum: bought,
    players: players.reverse(),
    myDuanWei: division,
    myRank: rankOf(role),
    coolTime: Math.max(0, ready - role.realm.seconds),
  })
}
