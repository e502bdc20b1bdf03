import { MS } from '../../src/core/utils/times'
import { ClubInfo } from '../../src/data/club/ClubInfo'
import { ClubInviteInfo } from '../../src/data/club/ClubInviteInfo'
import { ClubJob } from '../../src/data/club/ClubJob'
import {
  ClubApplyAllRequest,
  ClubApplyListAnswer,
  ClubApplyListRequest,
  ClubApplyReplyAnswer,
  ClubApplyReplyRequest,
  ClubApplyRequest,
  ClubExitRequest,
  ClubInvitationsAnswer,
  ClubInviteReplyRequest,
  ClubInviteRequest,
  ClubKickOutAnswer,
  ClubKickOutRequest,
  ClubListAnswer,
  ClubListRequest,
  ClubMemberAnswer,
  ClubMembersAnswer,
  ClubMembersRequest,
  ClubMyAppliesAnswer,
  ClubMyAppliesRequest,
  ClubPostAnswer,
  ClubPostRequest,
  RoleClubAnswer,
} from '../../src/net/club/clubMessages'
import { ClubResult, UNFIT_LEVEL } from '../../src/net/club/clubResults'
import { ClubRecord } from '../../src/net/wire/roleRecords'
import { NoticeKind, refuse } from '../chat/notices'
import { isBlocked } from '../friend/friends'
import { isPestering, TOO_SOON } from '../friend/pestering'
import { isPresent, neighbourOf, neighboursOf, THINKING } from '../neighbours/neighbours'
import type { Player } from '../Player'
import { tellBuffs } from '../player/buffs'
import { growAnew } from '../player/growth'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { goOnWithRings } from '../task/tasks'
import {
  type Club,
  clubOf,
  clubsByPower,
  clubsOf,
  describeMember,
  FOUNDING_LEVEL,
  standingOf,
  tellResult,
  tellStanding,
} from './Club'
import { returnHongbaos, tellHongbaos } from './hongbaos'

const { maxApplyCount } = new ClubInfo()
/** The number of places for each post. */
const places: Record<number, number> = { [ClubJob.deputy]: 2, [ClubJob.elder]: 4 }

/** Milliseconds between two updates of the members' data. */
const NEWS = 10_000
/** Milliseconds after which neighbours without a guild apply to players' guilds. */
const HEARSAY = 15_000
/** Milliseconds after a login until a neighbour's guild invites the player. */
const COURTSHIP = MS.minute
/** Guilds of players that a neighbour has already applied to. */
const hopesOf = keepForRoles(() => new WeakSet<Club>())
/** When a role left each guild, in milliseconds. */
const leftAt = keepForRoles(() => new WeakMap<Club, number>())

/** Sends all guilds, strongest first. */
export const tellClubs = (player: Player) =>
  player.send(ClubListAnswer, { clubs: clubsByPower(player.role.realm).map((club) => club.listItem) })

/** Applications, invitations, posts, and how members leave. */
export function membership(realm: Realm) {
  realm.onEnter((player) => {
    const { role } = player
    tellMembership(role)
    tellInvitations(role)
    player.onLeave(realm.after(COURTSHIP, () => beInvited(role)))
    player.onLeave(() => {
      standingOf(role).offlineTime = realm.seconds
      clubOf(role)?.tellMember(role)
    })
  })
  realm.every(NEWS, () => {
    for (const club of new Set(realm.playersInGame.map(({ role }) => clubOf(role)))) club?.tellNews()
  })
  realm.on(ClubMembersRequest, ({ role }) => tellMembers(role))
  realm.on(ClubListRequest, tellClubs)

  // Applying

  realm.on(ClubMyAppliesRequest, ({ role }) => tellApplies(role))
  realm.on(ClubApplyRequest, ({ role }, { clubId }) => apply(role, clubsOf(realm).get(clubId)))
  realm.on(ClubApplyAllRequest, ({ role }) => {
    const open = clubsByPower(realm).filter((club) => !club.isFull && fits(role, club) && !club.applicants.has(role))
    if (!open.length) tellResult(role, ClubResult.noClub)
    for (const club of open) if (!role.club.clubId) apply(role, club)
  })

  function apply(role: Role, club: Club | undefined) {
    if (role.club.clubId) return
    if (!club) return tellResult(role, ClubResult.applyGone)
    // Members are notified whenever somebody joins or leaves, so a role cannot return at once.
    if (realm.now() - (leftAt(role).get(club) ?? Number.NEGATIVE_INFINITY) < MS.minute) {
      return void (role.player && refuse(role.player, '刚刚离开该帮派，请稍候再来'))
    }
    if (club.isFull) return tellResult(role, ClubResult.full)
    if (!fits(role, club)) return tellResult(role, ClubResult.unfit, role.level < club.applyMinLevel ? UNFIT_LEVEL : '')
    if (club.autoInCondition) return enrol(club, role)
    if (appliesOf(role).length >= maxApplyCount) return tellResult(role, ClubResult.tooManyApplies)
    club.applicants.add(role)
    club.tellApplicants()
    tellResult(role, ClubResult.applied)
    tellApplies(role)
    if (club.leader && neighbourOf(club.leader)) realm.after(THINKING, () => decide(club, role, true))
  }

  realm.every(HEARSAY, () => {
    const open = [...clubsOf(realm).values()].filter((club) => club.leader?.player && !club.isFull)
    for (const { role } of neighboursOf(realm)) {
      const club = role.club.clubId ? undefined : open.find((one) => !hopesOf(role).has(one) && fits(role, one))
      if (!club) continue
      hopesOf(role).add(club)
      apply(role, club)
    }
  })

  realm.on(ClubApplyListRequest, ({ role }) => {
    const club = clubOf(role)
    if (club?.officers.includes(role)) club.tellApplicants([role])
  })
  realm.on(ClubApplyReplyRequest, ({ role }, { isAccepted, roleId }) => {
    const club = clubOf(role)
    if (!club?.officers.includes(role)) return
    const meant = [...club.applicants].filter((applicant) => !roleId || applicant.roleId === roleId)
    const troubles = meant.map((applicant) => decide(club, applicant, isAccepted))
    const trouble = meant.length ? troubles.find((one) => one) : ClubResult.applyGone
    if (trouble) tellResult(role, trouble)
  })
  /** Returns an error, or `undefined` on success. */
  function decide(club: Club, applicant: Role, isAccepted: boolean) {
    if (isAccepted && club.isFull) return ClubResult.full
    if (!club.applicants.delete(applicant)) return ClubResult.applyGone
    for (const officer of club.officers) officer.player?.send(ClubApplyReplyAnswer, { roleId: applicant.roleId })
    if (applicant.club.clubId) return ClubResult.inOtherClub
    if (isAccepted) enrol(club, applicant)
    else tellResult(applicant, ClubResult.refused, club.name)
    tellApplies(applicant)
    return undefined
  }

  // Inviting

  realm.on(ClubInviteRequest, (player, { roleId }) => {
    const { role } = player
    const club = clubOf(role)
    const guest = realm.roles.get(roleId)
    if (!club?.officers.includes(role) || !guest || !isPresent(guest)) return
    if (guest.club.clubId) return tellResult(role, ClubResult.inOtherClub)
    if (club.isFull) return tellResult(role, ClubResult.full)
    if (isPestering(role, guest, 'club')) return refuse(player, TOO_SOON)
    if (isBlocked(guest, role)) return
    invite(guest, club, role)
    if (neighbourOf(guest)) realm.after(THINKING, () => answer(guest, club, true))
  })
  function invite(guest: Role, club: Club, host: Role) {
    club.invited.set(guest, host)
    tellInvitations(guest)
  }
  function beInvited(role: Role) {
    if (role.club.clubId || role.level < realm.templates.costTemplateList.getValue(FOUNDING_LEVEL)) return
    const club = clubsByPower(realm).find((one) => one.leader && neighbourOf(one.leader) && !one.isFull)
    if (club?.leader) invite(role, club, club.leader)
  }
  realm.on(ClubInviteReplyRequest, ({ role }, { isAccepted, clubId }) => {
    const club = clubsOf(realm).get(clubId)
    if (club) answer(role, club, isAccepted)
    tellInvitations(role)
  })
  function answer(guest: Role, club: Club, isAccepted: boolean) {
    const host = club.invited.get(guest)
    if (!club.invited.delete(guest)) return tellResult(guest, ClubResult.applyGone)
    if (!isAccepted) return tellResult(host, ClubResult.inviteRefused)
    if (club.isFull) return tellResult(guest, ClubResult.full)
    if (!guest.club.clubId) enrol(club, guest)
  }

  // Leaving, and posts

  realm.on(ClubExitRequest, ({ role }) => {
    const club = clubOf(role)
    // A leader has to hand over the guild before leaving, unless there are no other members.
    if (!club || (club.leader === role && club.members.length > 1)) return
    leave(role, club)
    if (club.members.length) return
    clubsOf(realm).delete(club.clubId)
    returnHongbaos(realm, club)
    const hopeful = [...club.applicants, ...club.invited.keys()]
    club.applicants.clear()
    club.invited.clear()
    for (const one of hopeful) tellHopes(one)
  })
  realm.on(ClubKickOutRequest, ({ role }, { roleId }) => {
    const club = clubOf(role)
    const member = findBelow(role, roleId)
    if (!club || !member) return
    club.send(ClubKickOutAnswer, { roleId })
    leave(member, club)
    tellResult(member, ClubResult.kickedOut)
  })
  realm.on(ClubPostRequest, ({ role }, { roleId, job }) => {
    const club = clubOf(role)
    const member = findBelow(role, roleId)
    const own = role.club.clubJob
    const isHandedOver = own === ClubJob.leader && job === ClubJob.leader
    if (!club || !member || job < ClubJob.member || (job >= own && !isHandedOver)) return
    const holders = club.members.filter((one) => one.club.clubJob === job)
    if (holders.length >= (places[job] ?? Number.POSITIVE_INFINITY)) return tellResult(role, ClubResult.postFull)
    appoint(club, member, job)
    if (!isHandedOver) return
    appoint(club, role, ClubJob.member)
    club.tell()
  })
  /** Returns the member if the role may decide about it: deputies and leaders decide about lower posts. */
  function findBelow({ club }: Role, roleId: number) {
    const member = realm.roles.get(roleId)
    const isBelow = member?.club.clubId === club.clubId && member.club.clubJob < club.clubJob
    return club.clubJob >= ClubJob.deputy && isBelow ? member : undefined
  }
  function appoint(club: Club, role: Role, job: number) {
    role.club.clubJob = job
    club.send(ClubPostAnswer, { roleId: role.roleId, job })
    tellRole(role)
    tellStanding(role)
    club.tellApplicants()
    if (job < ClubJob.deputy) role.player?.send(ClubApplyListAnswer, { applications: [] })
  }

  function leave(role: Role, club: Club) {
    role.club = new ClubRecord({ clubId: 0, clubName: '', clubJob: ClubJob.none, clubLevel: 0 })
    standingOf(role).wareHouseScore = 0
    leftAt(role).set(club, realm.now())
    club.send(ClubMemberAnswer, { change: { operation: -1, removed: role.roleId } })
    club.announce(NoticeKind.left, role)
    club.tell()
    tellRole(role)
    tellStanding(role)
    growAnew(role)
    tellBuffs(role)
  }
}

const fits = ({ level, fightValue }: Role, { applyMinLevel, minFight }: Club) =>
  level >= applyMinLevel && fightValue >= minFight

/** Adds a new member or the founder. */
export function enrol(club: Club, role: Role, job: number = ClubJob.member) {
  for (const other of clubsOf(role.realm).values()) {
    other.invited.delete(role)
    if (other.applicants.delete(role)) other.tellApplicants()
  }
  role.club = new ClubRecord({ clubId: club.clubId, clubName: club.name, clubJob: job, clubLevel: club.level })
  tellRole(role)
  tellMembership(role)
  tellHopes(role)
  growAnew(role)
  tellBuffs(role)
  if (role.player) goOnWithRings(role.player)
  if (job === ClubJob.leader) return
  club.announce(NoticeKind.joined, role)
  tellResult(role, ClubResult.joined, club.name)
}

/** Guilds to which the role has applied. */
const appliesOf = (role: Role) => [...clubsOf(role.realm).values()].filter((club) => club.applicants.has(role))
function tellApplies(role: Role) {
  const appliedClubIds = appliesOf(role).map(({ clubId }) => clubId)
  role.player?.send(ClubMyAppliesAnswer, { appliedClubIds, applyCount: appliedClubIds.length })
}
function tellInvitations(role: Role) {
  const invitations = [...clubsOf(role.realm).values()].flatMap((club) => {
    const by = club.invited.get(role)
    if (!by) return []
    return [new ClubInviteInfo({ roleId: by.roleId, clubId: club.clubId, roleName: by.roleName, clubName: club.name })]
  })
  role.player?.send(ClubInvitationsAnswer, { invitations })
}
function tellHopes(role: Role) {
  tellApplies(role)
  tellInvitations(role)
}

/** Sends the role's guild to all players. */
export function tellRole({ realm, roleId, club }: Role) {
  for (const player of realm.playersInGame) player.send(RoleClubAnswer, { roleId, ...club })
}
function tellMembership(role: Role) {
  const club = clubOf(role)
  if (!club) return
  club.tellMember(role)
  club.tell()
  tellStanding(role)
  tellMembers(role)
  club.tellApplicants()
  tellHongbaos(role, club)
}
function tellMembers(role: Role) {
  role.player?.send(ClubMembersAnswer, { members: clubOf(role)?.members.map(describeMember) ?? [] })
}
