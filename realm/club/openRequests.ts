import { ClubInviteInfo } from '../../src/data/club/ClubInviteInfo'
import { ClubInvitationsAnswer, ClubMyAppliesAnswer } from '../../src/net/club/clubMessages'
import { keepForToday } from '../daily/days'
import type { Role } from '../Role'
import { type Club, clubsOf } from './Club'

/** Returns the guilds to which the role has applied. */
const applicationsOf = (role: Role) => [...clubsOf(role.realm).values()].filter((club) => club.applicants.has(role))

/** Guilds to which the role has applied today. */
export const clubsOfToday = keepForToday(() => new Set<Club>())
/** Returns the number of applications that count for today's limit. Refused ones do not. */
export const countApplications = (role: Role) =>
  applicationsOf(role).filter((club) => clubsOfToday(role).has(club)).length

export function sendApplications(role: Role) {
  const appliedClubIds = applicationsOf(role).map(({ clubId }) => clubId)
  role.player?.send(ClubMyAppliesAnswer, { appliedClubIds, applyCount: countApplications(role) })
}
export function sendInvitations(role: Role) {
  const invitations = [...clubsOf(role.realm).values()].flatMap((club) => {
    const by = club.invited.get(role)
    if (!by) return []
    return [new ClubInviteInfo({ roleId: by.roleId, clubId: club.clubId, roleName: by.roleName, clubName: club.name })]
  })
  role.player?.send(ClubInvitationsAnswer, { invitations })
}
export function sendApplicationsAndInvitations(role: Role) {
  sendApplications(role)
  sendInvitations(role)
}
