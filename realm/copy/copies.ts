import type { CopyMissionTemplateInfo } from '../../src/data/tables/CopyMissionTemplateInfo'
import type { CopyTemplateInfo } from '../../src/data/tables/CopyTemplateInfo'
import { COPYTYPE } from '../../src/data/types/CopyType'
import {
  CopyAreaRequest,
  CopyColoursRequest,
  CopyEnterRequest,
  CopyExitAnswer,
  CopyExitRequest,
  CopyHorseRequest,
  CopyInspireRequest,
  CopyKillsRequest,
  CopySettleRequest,
  CopySweepAnswer,
  CopySweepRequest,
  CopyTimeRequest,
  CopyWaveRequest,
} from '../../src/net/copy/copyMessages'
import { bagOf } from '../bag/bagOf'
import { countDungeonForToday } from '../daily/liveness'
import type { Player } from '../Player'
import { reward } from '../player/rewards'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { countForTasks } from '../task/tasks'
import { gatherTeam } from '../team/gatherTeam'
import { placeOf } from '../team/placeOf'
import { teamOf } from '../team/teams'
import { LeagueVisit } from '../war/LeagueVisit'
import { PavilionVisit } from '../war/PavilionVisit'
import { BaptVisit } from './BaptVisit'
import { copyCountOf, entriesLeft, tellCopyCount } from './counts'
import { ExpVisit } from './ExpVisit'
import { FloorVisit } from './FloorVisit'
import { HorseVisit } from './HorseVisit'
import { QuizVisit } from './QuizVisit'
import { TowerVisit } from './TowerVisit'
import { TrialVisit } from './TrialVisit'
import { Visit } from './Visit'
import { VoidVisit } from './VoidVisit'
import { WarVisit } from './WarVisit'

const kinds: Record<number, typeof Visit> = {
  [COPYTYPE.COPY_LONG_WEN]: TowerVisit,
  [COPYTYPE.COPY_EXP]: ExpVisit,
  [COPYTYPE.COPY_BAPT]: BaptVisit,
  [COPYTYPE.COPY_HORSE]: HorseVisit,
  [COPYTYPE.COPY_XWJD]: VoidVisit,
  [COPYTYPE.COPY_WYMS]: FloorVisit,
  [COPYTYPE.COPY_CLUBQUESTION]: QuizVisit,
  [COPYTYPE.COPY_SHILIAN]: TrialVisit,
  [COPYTYPE.WARJIANGE_ID]: PavilionVisit,
  [COPYTYPE.WAR_CLUB_LEAGUR]: LeagueVisit,
}
/** Milliseconds between two kills, and until whoever stays after the last one is sent home. */
const BLOW = 2000
const LINGERING = 15_000
/** Milliseconds until a floor leads to the next one. */
const CLIMBING = 5000
/** The void realm takes more tickets with each entry of the day: the first of five rows in the cost table. */
const VOID_REALM_COSTS = 58
const VOID_REALM_STEPS = 5
/** Tickets for a sweep. */
const SWEEP_TICKET = 185007
const SWEEP_PRICE = 3

const staysOf = keepForRoles(() => ({ visit: undefined as Visit | undefined, home: { mapId: 0, x: 0, y: 0 } }))
export const visitOf = (role: Role) => staysOf(role).visit

/** Lets a role in. The caller has checked that it may enter. */
export function visit(next: Visit, entries = 0) {
  const { role, copy } = next
  const stay = staysOf(role)
  if (!stay.visit) stay.home = { ...placeOf(role) }
  stay.visit = next
  placeOf(role).mapId = copy.mapId
  next.tellEntry({ entries })
}
function leave(role: Role) {
  const stay = staysOf(role)
  if (!stay.visit) return
  stay.visit.settle()
  role.player?.send(CopyExitAnswer, { copyId: stay.visit.copy.id })
  stay.visit = undefined
  Object.assign(placeOf(role), stay.home)
}

/** Dungeons and battles: in, through and out of them. */
export function copies(realm: Realm) {
  const { copyTemplateList } = realm.templates

  realm.onEnter(({ role }) => visitOf(role)?.tellEntry({ isBack: true }))

  // In

  realm.on(CopyEnterRequest, (player, { copyId, mission }) => {
    const { role } = player
    const copy = copyTemplateList.getItem(copyId)
    const stage = copy?.missions[mission - 1]
    const team = teamOf(role)
    if (!copy || !stage || !mayEnter(role, copy, stage)) return
    if (!copy.isTeamCopy || !team || team.members.size < 2) return enter(player, copy, stage)
    if (team.leader !== role) return
    gatherTeam(team, () => {
      for (const member of [...team.members.keys()].flatMap((one) => one.player ?? [])) {
        if (mayEnter(member.role, copy, stage)) enter(member, copy, stage)
      }
    })
  })
  /** Helpers of a team need no entry, but a level they do. */
  function mayEnter(role: Role, copy: CopyTemplateInfo, stage: CopyMissionTemplateInfo) {
    const isHelper = copy.isTeamCopy && teamOf(role) !== undefined
    if (visitOf(role) || role.level < (stage.getNeedLevel() ?? 0) || !isReached(role, copy, stage)) return false
    return isHelper || entriesLeft(role, copy) > 0
  }
  /** The tower is climbed storey by storey. */
  function isReached(role: Role, { id, missions }: CopyTemplateInfo, stage: CopyMissionTemplateInfo) {
    const highest = missions.findIndex((mission) => mission.id === copyCountOf(role, id).maxMissionId)
    return id !== COPYTYPE.COPY_LONG_WEN || missions.indexOf(stage) <= highest + 1
  }
  function enter(player: Player, copy: CopyTemplateInfo, stage: CopyMissionTemplateInfo) {
    const { role } = player
    const isHelper = entriesLeft(role, copy) <= 0
    const count = copyCountOf(role, copy.id)
    const [ticket, tickets] = priceOf(copy, stage, count.enterCount)
    const bag = bagOf(role)
    if (ticket > 0 && !isHelper && !bag.take(ticket, tickets)) return
    bag.tell(player)
    const Kind = kinds[copy.id] ?? (COPYTYPE.isWar(copy.id) ? WarVisit : Visit)
    visit(new Kind(role, copy, stage, isHelper), isHelper ? 0 : 1)
    if (!isHelper) count.enterCount++
    count.lastEnterTime = realm.seconds
    tellCopyCount(player, copy.id)
    countForTasks(player, copy.id)
    if (!isHelper) countDungeonForToday(player, copy.id)
  }
  function priceOf({ id }: CopyTemplateInfo, stage: CopyMissionTemplateInfo, entered: number) {
    if (id !== COPYTYPE.COPY_XWJD) return [stage.getTicket() ?? 0, 1] as const
    const price = realm.templates.costTemplateList.getCostInfo(
      VOID_REALM_COSTS + Math.min(entered, VOID_REALM_STEPS - 1),
    )
    return [price?.value2 ?? 0, price?.value ?? 0] as const
  }

  // Through

  realm.every(BLOW, () => {
    for (const role of realm.roles.values()) {
      const current = visitOf(role)
      if (current?.finishedAt) goOn(current, current.finishedAt)
      else if (current?.isOver) leave(role)
      else if (current && current.age >= current.delay) current.kill()
    }
  })
  /** What was won waits for those whose connection was lost. */
  function goOn(current: Visit, finishedAt: number) {
    const { role, copy } = current
    const floor = current instanceof FloorVisit ? current.nextFloor : undefined
    const player = role.player
    const waited = realm.now() - finishedAt
    if (!player) return
    if (waited >= LINGERING) leave(role)
    else if (floor && waited >= CLIMBING) {
      current.collect(player)
      visit(new FloorVisit(role, copy, floor, current.isHelper))
    }
  }

  realm.on(CopyTimeRequest, ({ role }) => visitOf(role)?.tellTime())
  realm.on(CopyKillsRequest, ({ role }) => visitOf(role)?.tellKills())
  realm.on(CopyWaveRequest, ({ role }) => visitOf(role)?.tellWave())
  realm.on(CopyColoursRequest, ({ role }) => visitOf(role)?.tellMore())
  realm.on(CopyHorseRequest, ({ role }) => visitOf(role)?.tellMore())
  realm.on(CopyInspireRequest, (player, { payment }) => {
    const current = visitOf(player.role)
    if (current instanceof ExpVisit) current.inspire(player, payment)
  })
  // Only a real fight depends on where somebody stands.
  realm.on(CopyAreaRequest, () => {})

  // Out

  realm.on(CopySettleRequest, ({ role }) => visitOf(role)?.settle())
  realm.on(CopyExitRequest, ({ role }) => leave(role))

  realm.on(CopySweepRequest, (player, { copyId }) => {
    const { role } = player
    const copy = copyTemplateList.getItem(copyId)
    const count = copyCountOf(role, copyId)
    const stage = copy?.missions.find(({ id }) => id === count.maxMissionId)
    const bag = bagOf(role)
    if (!copy || !stage || entriesLeft(role, copy) <= 0 || !bag.take(SWEEP_TICKET, SWEEP_PRICE)) return
    count.enterCount++
    countDungeonForToday(player, copyId)
    const items = stage.rewardItems.map(({ templateId, count: amount }) => ({ templateId, count: amount }))
    reward(player, items)
    player.send(CopySweepAnswer, { copyId, items: items.map((item) => ({ ...item, unused: undefined })) })
  })
}
