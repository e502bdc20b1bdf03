import { MS } from '../../src/core/utils/times'
import { ClubJob } from '../../src/data/club/ClubJob'
import {
  ClubExitRequest,
  ClubInfoRequest,
  ClubMemberAnswer,
  ClubMembersAnswer,
  ClubMembersRequest,
  RoleClubAnswer,
} from '../../src/net/club/clubMessages'
import { ClubResult } from '../../src/net/club/clubResults'
import { ClubRecord } from '../../src/net/wire/roleRecords'
import { NoticeKind } from '../chat/notices'
import type { Player } from '../Player'
import { sendBuffs } from '../player/buffs'
import { updateAttributes } from '../player/growth'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { sendCamps } from '../scene/pkModes'
import { sceneRoleOf } from '../scene/SceneRole'
import { continueRings, dropGuildTasks } from '../task/tasks'
import { type Club, clubOf, clubsOf, describeMember, sendResult, sendStanding, standingOf } from './Club'
import { sendContest } from './contest'
import { returnHongbaos, sendHongbaos } from './hongbaos'
import { sendApplicationsAndInvitations } from './openRequests'

/** Milliseconds between two updates of the members' data. */
const UPDATE_INTERVAL = 10_000
/** When a role left each guild, in milliseconds. */
const leftAt = keepForRoles(() => new WeakMap<Club, number>())

/** Tells members about their guild and about each other, and lets them leave it. */
export function members(realm: Realm) {
  realm.onEnter(onEnter)
  realm.every(UPDATE_INTERVAL, () => {
    for (const club of new Set(realm.playersInGame.map(({ role }) => clubOf(role)))) club?.sendNews()
  })
  realm.on(ClubInfoRequest, ({ role }) => {
    clubOf(role)?.sendInfo([role])
    sendStanding(role)
  })
  realm.on(ClubMembersRequest, ({ role }) => sendMembers(role))
  realm.on(ClubExitRequest, ({ role }) => {
    const isNeeded = role.club.clubJob === ClubJob.leader && (clubOf(role)?.members.length ?? 0) > 1
    // A leader has to hand over the guild first, unless there are no other members.
    if (!isNeeded) leave(role)
  })
}

function onEnter(player: Player) {
  const { role } = player
  sendMembership(role)
  player.onLeave(() => {
    standingOf(role).offlineTime = role.realm.seconds
    clubOf(role)?.sendMember(role)
  })
}

/** Adds a new member or the founder. */
export function addMember(club: Club, role: Role, job: number = ClubJob.member) {
  for (const other of clubsOf(role.realm).values()) {
    other.invited.delete(role)
    if (other.applicants.delete(role)) other.sendApplicants()
  }
  role.club = new ClubRecord({ clubId: club.clubId, clubName: club.name, clubJob: job, clubLevel: club.level })
  club.members = [...club.members, role]
  sendChange(role)
  sendMembership(role)
  sendApplicationsAndInvitations(role)
  if (role.player) continueRings(role.player)
  if (job === ClubJob.leader) return
  club.announce(NoticeKind.joined, role)
  sendResult(role, ClubResult.joined, club.name)
}

/** Takes the role out of its guild. A guild without members is disbanded. */
export function leave(role: Role) {
  const club = clubOf(role)
  if (!club) return
  role.club = new ClubRecord({ clubId: 0, clubName: '', clubJob: ClubJob.none, clubLevel: 0 })
  club.members = club.members.filter((member) => member !== role)
  if (!club.members.length) disband(club)
  standingOf(role).wareHouseScore = 0
  leftAt(role).set(club, role.realm.now())
  dropGuildTasks(role)
  club.send(ClubMemberAnswer, { change: { operation: -1, removed: role.roleId } })
  club.announce(NoticeKind.left, role)
  club.sendInfo()
  sendChange(role)
  sendStanding(role)
}
/** Whether the role has left this guild in the last minute. */
export const hasJustLeft = (role: Role, club: Club) =>
  role.realm.now() - (leftAt(role).get(club) ?? Number.NEGATIVE_INFINITY) < MS.minute

function disband(club: Club) {
  clubsOf(club.realm).delete(club.clubId)
  returnHongbaos(club)
  const candidates = [...club.applicants, ...club.invited.keys()]
  club.applicants.clear()
  club.invited.clear()
  for (const role of candidates) sendApplicationsAndInvitations(role)
}

// Messages

/** Sends everything that depends on the role's guild, after it has joined or left one. */
function sendChange(role: Role) {
  sendClubOf(role)
  updateAttributes(role)
  sendBuffs(role)
  if (role.player) sendContest(role.player)
}
/** Sends the role's guild to all players, and its new sides to those who can see it. */
export function sendClubOf(role: Role) {
  const { realm, roleId, club } = role
  for (const player of realm.playersInGame) player.send(RoleClubAnswer, { roleId, ...club })
  sendCamps(sceneRoleOf(role))
}
function sendMembership(role: Role) {
  const club = clubOf(role)
  if (!club) return
  club.sendMember(role)
  club.sendInfo()
  sendStanding(role)
  sendMembers(role)
  club.sendApplicants()
  sendHongbaos(role, club)
}
function sendMembers(role: Role) {
  role.player?.send(ClubMembersAnswer, { members: clubOf(role)?.members.map(describeMember) ?? [] })
}
