import { WARSTATETYPE } from '../../src/data/types/WarStateType'
import { PK_LEVEL } from '../../src/data/world/attackRules'
import type { Role } from '../Role'

export const MODE = { peace: 0, friendly: 1, all: 2 }
// Offsets that keep the ids of teams, guilds and single players apart from each other and from the sides in battles
const TEAM = 1e9
const CLUB = 2e9
const LONER = 3e9

/**
 * Returns the role's sides, which follow from its attack mode: it spares nobody, its team and guild, or everybody. New
 * roles are protected from all players.
 */
export function camps({ level, mode, teamId, club, roleId }: Role): readonly number[] {
  if (level < PK_LEVEL) return [WARSTATETYPE.PROTECT]
  if (mode === MODE.all) return [WARSTATETYPE.ALL]
  if (mode !== MODE.friendly) return [WARSTATETYPE.PEACE]
  const friends = [...(teamId > 0 ? [TEAM + teamId] : []), ...(club.clubId > 0 ? [CLUB + club.clubId] : [])]
  return friends.length ? friends : [LONER + roleId]
}
