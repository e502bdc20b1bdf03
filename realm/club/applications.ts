import { ClubInfo } from '../../src/data/club/ClubInfo'
import {
  ClubApplyAllRequest,
  ClubApplyListRequest,
  ClubApplyReplyAnswer,
  ClubApplyReplyRequest,
  ClubApplyRequest,
  ClubListAnswer,
  ClubListRequest,
  ClubMyAppliesRequest,
} from '../../src/net/club/clubMessages'
import { ClubResult, UNFIT_LEVEL } from '../../src/net/club/clubResults'
import { inform, refuse } from '../chat/notices'
import { everyDay } from '../daily/days'
import { forgetOldest } from '../forgetOldest'
import { isBlocked } from '../friend/friends'
import { TOO_SOON, tryToAsk } from '../friend/pestering'
import { NEIGHBOUR_ANSWER_DELAY, neighbourOf, neighboursOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { type Club, clubOf, clubsByPower, clubsOf, sendResult } from './Club'
import { addMember, hasJustLeft } from './members'
import { clubsOfToday, countApplications, sendApplications } from './openRequests'

const { maxApplyCount } = new ClubInfo()
// A message could not hold lists of thousands.
const MAX_CLUBS = 200
/** Applicants of a guild. Only the latest are kept, so that nobody can fill the list for good. */
const MAX_APPLICANTS = 100
/** Milliseconds after which neighbours without a guild apply to players' guilds. */
const NEIGHBOUR_APPLICATION_INTERVAL = 15_000
/** Guilds of players that a neighbour has already applied to. */
const triedClubsOf = keepForRoles(() => new WeakSet<Club>())

/** Lists all guilds and handles applications to them. */
export function applications(realm: Realm) {
  realm.on(ClubListRequest, sendClubs)
  realm.on(ClubMyAppliesRequest, ({ role }) => sendApplications(role))
  // The window counts the applications of today.
  everyDay(realm, () => {
    for (const { role } of realm.playersInGame) sendApplications(role)
  })
  realm.on(ClubApplyRequest, ({ role }, { clubId }) => apply(clubsOf(realm).get(clubId), role))
  realm.on(ClubApplyAllRequest, ({ role }) => applyToAll(role))
  realm.on(ClubApplyListRequest, ({ role }) => {
    const club = clubOf(role)
    if (club?.officers.includes(role)) club.sendApplicants([role])
  })
  realm.on(ClubApplyReplyRequest, ({ role }, { isAccepted, roleId }) => {
    const club = clubOf(role)
    if (!club?.officers.includes(role)) return
    const chosen = [...club.applicants].filter((applicant) => !roleId || applicant.roleId === roleId)
    const failures = chosen.map((applicant) => decide(club, applicant, isAccepted))
    const failure = chosen.length ? failures.find((failure) => failure) : ClubResult.applyGone
    if (failure) sendResult(role, failure)
  })
  realm.every(NEIGHBOUR_APPLICATION_INTERVAL, () => {
    for (const { role } of neighboursOf(realm)) applyToPlayers(role)
  })
}

/** Sends the strongest guilds. */
export function sendClubs(player: Player) {
  const clubs = clubsByPower(player.role.realm).slice(0, MAX_CLUBS)
  player.send(ClubListAnswer, { clubs: clubs.map((club, i) => club.listItem(i + 1)) })
}

/** Joins an open guild at once, and asks the officers of any other. */
export function apply(club: Club | undefined, role: Role) {
  if (role.club.clubId) return
  if (!club) return sendResult(role, ClubResult.applyGone)
  // Members are notified whenever somebody joins or leaves, so a role cannot return at once.
  if (hasJustLeft(role, club)) return explain(role, '刚刚离开该帮派，请稍后再来')
  if (club.isFull) return sendResult(role, ClubResult.full)
  if (!club.fits(role)) return sendResult(role, ClubResult.unfit, role.level < club.applyMinLevel ? UNFIT_LEVEL : '')
  if (club.autoInCondition) return addMember(club, role)
  if (countApplications(role) >= maxApplyCount) return sendResult(role, ClubResult.tooManyApplies)
  if (!club.officers.every((officer) => tryToAsk(role, officer, 'guild'))) return explain(role, TOO_SOON)
  const isUnwanted = club.leader && isBlocked(club.leader, role)
  if (!isUnwanted) {
    club.applicants.add(role)
    clubsOfToday(role).add(club)
    const forgotten = forgetOldest(club.applicants, MAX_APPLICANTS)
    club.sendApplicants()
    // Officers with a full list do not need a message about each further applicant.
    if (forgotten) sendApplications(forgotten)
    else for (const { player } of club.officers) if (player) inform(player, `${role.roleName}申请加入帮派`)
  }
  // Answer as usual, so that nobody learns of being blocked.
  sendResult(role, ClubResult.applied)
  sendApplications(role)
  if (club.leader && neighbourOf(club.leader)) role.realm.after(NEIGHBOUR_ANSWER_DELAY, () => decide(club, role, true))
}
function explain({ player }: Role, reason: string) {
  if (player) refuse(player, reason)
}

function applyToAll(role: Role) {
  const open = clubsByPower(role.realm).filter((club) => !club.isFull && club.fits(role) && !club.applicants.has(role))
  if (!open.length) sendResult(role, ClubResult.noClub)
  for (const club of open) apply(club, role)
}

/** Lets a neighbour without a guild apply to one whose leader is a player, once to each. */
function applyToPlayers(neighbour: Role) {
  if (neighbour.club.clubId) return
  const isWanted = (club: Club) =>
    club.leader?.player && !club.isFull && club.fits(neighbour) && !triedClubsOf(neighbour).has(club)
  const club = [...clubsOf(neighbour.realm).values()].find(isWanted)
  if (!club) return
  triedClubsOf(neighbour).add(club)
  apply(club, neighbour)
}

/** Returns an error, or `undefined` on success. */
function decide(club: Club, applicant: Role, isAccepted: boolean) {
  if (isAccepted && club.isFull) return ClubResult.full
  if (!club.applicants.delete(applicant)) return ClubResult.applyGone
  for (const officer of club.officers) officer.player?.send(ClubApplyReplyAnswer, { roleId: applicant.roleId })
  if (applicant.club.clubId) return ClubResult.inOtherClub
  if (isAccepted) addMember(club, applicant)
  else sendResult(applicant, ClubResult.refused, club.name)
  sendApplications(applicant)
  return undefined
}
