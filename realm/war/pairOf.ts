import { PAIR_BATTLES_A_DAY } from '../../src/data/war/warRules'
import { PairAnswer } from '../../src/net/war/warMessages'
import { isIdle } from '../copy/isIdle'
import { keepForToday } from '../daily/days'
import { keepForRoles, type Role } from '../Role'

/** What a role has agreed on with its partner. */
export const pairOf = keepForRoles(() => ({
  mate: undefined as Role | undefined,
  isLeader: false,
  invitedBy: new Set<Role>(),
  /** The player who has last invited this one, and when, in milliseconds. */
  askedBy: undefined as Role | undefined,
  askedAt: Number.NEGATIVE_INFINITY,
  /** Whether others have tried to invite this one since then. */
  isWanted: false,
  /** Ends the search for opponents. `undefined` if there is none. */
  stopSearch: undefined as (() => void) | undefined,
}))
export const pairsTodayOf = keepForToday(() => ({ battles: 0, claimed: [] as number[] }))

export const hasBattleLeft = (role: Role) => pairsTodayOf(role).battles < PAIR_BATTLES_A_DAY
export const mayFight = (role: Role) => isIdle(role) && hasBattleLeft(role)

export function sendPair(role: Role) {
  const { mate, isLeader } = pairOf(role)
  if (!mate) return role.player?.send(PairAnswer, { mate })
  const { roleId, serverId, roleName: name, career } = mate
  role.player?.send(PairAnswer, { mate: { isLeader: !isLeader, roleId, serverId, name, career } })
}
