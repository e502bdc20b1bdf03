import { MS } from '../../src/core/utils/times'
import { ContestSidesRequest } from '../../src/net/club/clubActivityMessages'
import {
  CopyAreaRequest,
  CopyColorsRequest,
  CopyEnterRequest,
  CopyExitRequest,
  CopyHorseRequest,
  CopyInspireRequest,
  CopyKillsRequest,
  CopySettleRequest,
  CopyTimeRequest,
  CopyWaveRequest,
} from '../../src/net/copy/copyMessages'
import { neighboursOf } from '../neighbours/neighbours'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { onArrive } from '../scene/onArrive'
import { countForTasks } from '../task/tasks'
import { teamOf } from '../team/Team'
import { ExpVisit } from './ExpVisit'
import { setOut } from './setOut'
import { sweeping } from './sweeping'
import { visitOf, visitsOf } from './Visit'

/** Milliseconds after which a neighbour who leads a team asks again whether everyone is ready. */
const READY_CHECK_INTERVAL = MS.minute
/** The answers to these questions come together. */
const questions = [CopyKillsRequest, CopyWaveRequest, CopyColorsRequest, CopyHorseRequest, ContestSidesRequest]

/** Handles how players enter, play and leave dungeons and battles. */
export function copies(realm: Realm) {
  realm.onEnter(({ role }) => visitOf(role)?.sendEntry(role, { isBack: true }))
  realm.on(CopyEnterRequest, ({ role }, request) => setOut(role, request))
  realm.every(READY_CHECK_INTERVAL, () => {
    for (const { role } of neighboursOf(realm)) leadPlayers(role)
  })

  realm.every(MS.second, () => {
    for (const visit of visitsOf(realm)) visit.live()
  })
  // The client asks for the time as soon as the player sees the map.
  realm.on(CopyTimeRequest, ({ role }) => {
    const visit = visitOf(role)
    visit?.onSight()
    visit?.sendTime()
  })
  for (const question of questions) realm.on(question, ({ role }) => visitOf(role)?.sendState())
  realm.on(CopyInspireRequest, (player, { payment }) => {
    const visit = visitOf(player.role)
    if (visit instanceof ExpVisit) visit.inspire(player, payment)
  })
  // The practice server does not need the role's position in the battle.
  realm.on(CopyAreaRequest, () => {})

  realm.on(CopySettleRequest, ({ role }) => visitOf(role)?.settle(role))
  realm.on(CopyExitRequest, ({ role }) => visitOf(role)?.leave(role))
  sweeping(realm)
}

/** A neighbour who leads a team with players starts the dungeon that the team has chosen. */
function leadPlayers(role: Role) {
  const team = teamOf(role)
  const copy = role.realm.templates.copyTemplateList.getItem(team?.aimCopyId ?? 0)
  if (!copy || team?.leader !== role || ![...team.members.keys()].some((member) => member.player && !visitOf(member)))
    return
  setOut(role, { copyId: copy.id, mission: copy.missions.findIndex(({ id }) => id === team.missionId) + 1 })
}

onArrive(({ role, player }) => {
  const visit = visitOf(role)
  if (!player || !visit) return
  visit.onArrival()
  // Count the task only now, because the client continues it when the role is on the map.
  countForTasks(player, visit.copy.id)
})
