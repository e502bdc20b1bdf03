import { COPYTYPE } from '../../src/data/types/CopyType'
import type { CopyEnterRequest } from '../../src/net/copy/copyMessages'
import { isOpenNow } from '../activity/hours'
import { bagOf } from '../bag/bagOf'
import { inform } from '../chat/notices'
import { countDungeonForToday } from '../daily/liveness'
import type { Role } from '../Role'
import { sceneRoleOf } from '../scene/SceneRole'
import { closeQuestion, gatherTeam } from '../team/gatherTeam'
import { type Team, teamOf } from '../team/Team'
import { type Destination, findObstacle, payTicket, selectGuests, stageFor } from './admission'
import { copyCountOf, entriesLeft, sendCopyCount } from './counts'
import { isIdle } from './isIdle'
import { type Visit, visitsOf } from './Visit'
import { visitKindOf } from './visitKinds'

/** These have requests of their own, with other rules. */
const challenges: readonly number[] = [COPYTYPE.MAN_ARENA, COPYTYPE.WAR2v2_ID]
const forGuilds: readonly number[] = [COPYTYPE.CLUB_ZHENGBA, COPYTYPE.WAR_CLUB_LEAGUR, COPYTYPE.COPY_CLUBQUESTION]

/** Takes the role to a dungeon or battle. A leader takes the team along. */
export function setOut(role: Role, { copyId, mission: number }: CopyEnterRequest) {
  const copy = role.realm.templates.copyTemplateList.getItem(copyId)
  const mission = copy && stageFor(role, copy, number)
  if (!copy || !mission || challenges.includes(copyId)) return
  const stop = (reason = '') => {
    if (role.player && reason) inform(role.player, reason)
  }
  if (forGuilds.includes(copyId) && !role.club.clubId) return stop('加入帮派才能参加')
  if (!isOpenNow(role.realm, copyId)) return stop('活动尚未开启')
  if (sceneRoleOf(role).isDead) return stop('复活之后才能前往')
  const destination = { copy, mission }
  const team = copy.isTeamCopy ? teamOf(role) : undefined
  const group = team ? [...team.members.keys()] : [role]
  if (!selectGuests(group, destination).includes(role)) {
    // A role that is already inside has only tapped twice, so it gets no message.
    if (isIdle(role)) stop(findObstacle(role, destination))
  } else if (!team || group.length < 2) startVisit(role, [role], destination)
  else if (team.leader === role) gather(team, destination)
  else stop('由队长带队进入')
}

/** Asks the team to come along. The leader learns who cannot, and does not go alone. */
function gather(team: Team, destination: Destination) {
  const { leader, members } = team
  const canGo = (role: Role) => selectGuests(members.keys(), destination).includes(role)
  const missing = [...members.keys()].filter((role) => !canGo(role))
  for (const role of missing) {
    if (leader.player) inform(leader.player, `${role.roleName}不能同行：${findObstacle(role, destination)}`)
  }
  if (missing.length < members.size - 1) gatherTeam(team, () => depart(team, destination), canGo)
}

function depart(team: Team, destination: Destination) {
  const { leader, members } = team
  const group = selectGuests(members.keys(), destination)
  // Something has happened to them while the others answered.
  const isOff = !group.includes(leader) || group.length < 2
  for (const role of members.keys()) {
    if (isOff) closeQuestion(role, '队伍没有出发')
    else if (!group.includes(role)) closeQuestion(role, '队伍已进入副本，你暂时不能同行')
  }
  if (!isOff) startVisit(leader, group, destination)
}

/** Begins a visit, or joins a running one that is open to the leader. */
function startVisit(leader: Role, group: readonly Role[], { copy, mission }: Destination) {
  const { realm } = leader
  const running = visitsOf(realm).find((visit) => visit.copy === copy && visit.isOpenTo(leader))
  const Kind = visitKindOf(copy.id)
  const visit = running ?? new Kind(realm, copy, mission)
  for (const role of group) enter(role, visit)
}

function enter(role: Role, visit: Visit) {
  const { copy } = visit
  const { player } = role
  const count = copyCountOf(role, copy.id)
  const isHelper = entriesLeft(role, copy) <= 0
  if (player && !isHelper && !payTicket(player, visit)) return
  if (!isHelper) count.enterCount++
  count.lastEnterTime = role.realm.seconds
  visit.enter(role, { isHelper, entries: Number(!isHelper) })
  if (!player) return
  bagOf(role).send(player)
  sendCopyCount(player, copy.id)
  if (!isHelper) countDungeonForToday(player, copy.id)
}
