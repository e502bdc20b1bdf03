import { WARSTATETYPE } from '../../src/data/types/WarStateType'
import { PK_LEVEL } from '../../src/data/world/attackRules'
import type { Role } from '../Role'

export const MODE = { peace: 0, friendly: 1, all: 2 }
// Offsets that keep the ids of teams, guilds and single players apart from each other and from the sides in battles
const TEAM = 1e9
const CLUB = 2e9
const LONER = 3e9

/**
 * Returns the role's sides. The first one follows from its attack mode. In each mode, its team and guild are among them,
 * because players who attack others must be able to spare them. New roles are protected from all players.
 */
export function camps({ level, mode, teamId, club, roleId }: Role): readonly number[] {
  if (level < PK_LEVEL) return [WARSTATETYPE.PROTECT]
  const friends = [...(teamId > 0 ? [TEAM + teamId] : []), ...(club.clubId > 0 ? [CLUB + club.clubId] : [])]
  if (mode === MODE.all) return [WARSTATETYPE.ALL, ...friends]
  if (mode !== MODE.friendly) return [WARSTATETYPE.PEACE, ...friends]
  return friends.length ? friends : [LONER + roleId]
}
