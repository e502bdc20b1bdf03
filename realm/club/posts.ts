import { ClubJob } from '../../src/data/club/ClubJob'
import { NAMETYPE } from '../../src/data/types/NameType'
import {
  ClubApplyListAnswer,
  ClubKickOutAnswer,
  ClubKickOutRequest,
  ClubPostAnswer,
  ClubPostRequest,
} from '../../src/net/club/clubMessages'
import { ClubResult } from '../../src/net/club/clubResults'
import { inform } from '../chat/notices'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { type Club, clubOf, sendResult, sendStanding } from './Club'
import { leave, sendClubOf } from './members'

/** The number of places for each post. */
const places: Record<number, number> = { [ClubJob.deputy]: 2, [ClubJob.elder]: 4 }

/** Deputies and leaders decide about members with lower posts. */
export function posts(realm: Realm) {
  realm.on(ClubKickOutRequest, ({ role }, { roleId }) => {
    const member = findSubordinate(role, roleId)
    if (member) kickOut(member)
  })
  realm.on(ClubPostRequest, ({ role }, { roleId, job }) => {
    const member = findSubordinate(role, roleId)
    if (member) promote(role, member, job)
  })
}

/** Returns the member if the role may decide about it. */
function findSubordinate({ realm, club }: Role, roleId: number) {
  const member = realm.roles.get(roleId)
  const isBelow = member?.club.clubId === club.clubId && member.club.clubJob < club.clubJob
  return club.clubJob >= ClubJob.deputy && isBelow ? member : undefined
}

function kickOut(member: Role) {
  clubOf(member)?.send(ClubKickOutAnswer, { roleId: member.roleId })
  leave(member)
  sendResult(member, ClubResult.kickedOut)
}

/** Gives the member a post below that of the role, or hands over the guild. */
function promote(role: Role, member: Role, job: number) {
  const club = clubOf(role)
  const own = role.club.clubJob
  const isHandedOver = own === ClubJob.leader && job === ClubJob.leader
  if (!club || job < ClubJob.member || (job >= own && !isHandedOver)) return
  const holders = club.members.filter((member) => member.club.clubJob === job)
  if (holders.length >= (places[job] ?? Number.POSITIVE_INFINITY)) return sendResult(role, ClubResult.postFull)
  appoint(club, member, job)
  if (member.player) inform(member.player, `你现在是本帮${NAMETYPE.clubJobName[job]}`)
  if (!isHandedOver) return
  appoint(club, role, ClubJob.member)
  club.sendInfo()
}
function appoint(club: Club, role: Role, job: number) {
  role.club.clubJob = job
  club.send(ClubPostAnswer, { roleId: role.roleId, job })
  sendClubOf(role)
  sendStanding(role)
  club.sendApplicants()
  if (job < ClubJob.deputy) role.player?.send(ClubApplyListAnswer, { applications: [] })
}
