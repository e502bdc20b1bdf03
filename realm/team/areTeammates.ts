import type { Role } from '../Role'

export const areTeammates = (one: Role, other: Role) => one.teamId > 0 && one.teamId === other.teamId
