import { MS } from '../../src/core/utils/times'
import { voidRealmCost } from '../../src/data/boss/bossRules'
import { MOST_STARS, SWEEP_PRICE, SWEEP_TICKET, UNLIMITED } from '../../src/data/copy/copyRules'
import type { CopyMissionTemplateInfo } from '../../src/data/tables/CopyMissionTemplateInfo'
import type { CopyTemplateInfo } from '../../src/data/tables/CopyTemplateInfo'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { ContestSidesRequest } from '../../src/net/club/clubActivityMessages'
import {
  CopyAreaRequest,
  CopyColoursRequest,
  CopyEnterRequest,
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
import { isOpenNow } from '../activity/hours'
import { bagOf } from '../bag/bagOf'
import { takeOrBuy } from '../bag/takeOrBuy'
import { refuse } from '../chat/notices'
import { countDungeonForToday } from '../daily/liveness'
import { neighbourOf, neighboursOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import { reward } from '../player/rewards'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { onArrive } from '../scene/onArrive'
import { sceneRoleOf } from '../scene/SceneRole'
import { countForTasks } from '../task/tasks'
import { gatherTeam, stayBehind } from '../team/gatherTeam'
import { teamOf } from '../team/Team'
import { ContestVisit } from '../war/ContestVisit'
import { LeagueVisit } from '../war/LeagueVisit'
import { PavilionVisit } from '../war/PavilionVisit'
import { SportsVisit } from '../war/SportsVisit'
import { BaptVisit } from './BaptVisit'
import { copyCountOf, entriesLeft, tellCopyCount } from './counts'
import { DungeonVisit } from './DungeonVisit'
import { ExpVisit } from './ExpVisit'
import { FloorVisit } from './FloorVisit'
import { HorseVisit } from './HorseVisit'
import { isIdle } from './isIdle'
import { QuizVisit } from './QuizVisit'
import { TowerVisit } from './TowerVisit'
import { TrialVisit } from './TrialVisit'
import { type Visit, visitOf } from './Visit'
import { VoidVisit } from './VoidVisit'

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
  [COPYTYPE.CLUB_ZHENGBA]: ContestVisit,
  [COPYTYPE.WARSPORTS_ID]: SportsVisit,
  [COPYTYPE.WAR_CLUB_LEAGUR]: LeagueVisit,
}
onArrive(({ role, player }) => {
  const visit = visitOf(role)
  if (!player || !visit) return
  visit.onArrival()
  // Count the task only now, because the client continues it when the role is on the map.
  countForTasks(player, visit.copy.id)
})

/** These have requests of their own, with other rules. */
const challenges: readonly number[] = [COPYTYPE.MAN_ARENA, COPYTYPE.WAR2v2_ID]
const forGuilds: readonly number[] = [COPYTYPE.CLUB_ZHENGBA, COPYTYPE.WAR_CLUB_LEAGUR, COPYTYPE.COPY_CLUBQUESTION]
/** Milliseconds after which a neighbour who leads a team asks again whether everyone is ready. */
const EAGERNESS = MS.minute

/** Handles how players enter, play and leave dungeons and battles. */
export function copies(realm: Realm) {
  const { copyTemplateList, costTemplateList, shopTemplateList } = realm.templates
  const visits = () => [...new Set([...realm.roles.values()].flatMap((role) => visitOf(role) ?? []))]

  realm.onEnter(({ role }) => visitOf(role)?.tellEntry(role, { isBack: true }))

  // Entering

  realm.on(CopyEnterRequest, ({ role }, request) => setOut(role, request))
  function setOut(role: Role, { copyId, mission }: CopyEnterRequest) {
    const copy = copyTemplateList.getItem(copyId)
    const stage = copy && stageFor(role, copy, mission)
    if (!copy || !stage || challenges.includes(copyId)) return
    const stop = (reason: string) => role.player && refuse(role.player, reason)
    if (forGuilds.includes(copyId) && !role.club.clubId) return stop('加入帮派才能参加')
    if (!isOpenNow(realm, copyId)) return stop('活动尚未开启')
    if (sceneRoleOf(role).isDead) return stop('复活之后才能前往')
    const team = copy.isTeamCopy ? teamOf(role) : undefined
    const group = () => choose(team ? [...team.members.keys()] : [role], copy, stage)
    const start = () => {
      const members = group()
      for (const role of team?.members.keys() ?? [])
        if (!members.includes(role)) stayBehind(role, '队伍已进入副本，你暂时不能同行')
      if (!members.length) return
      const Kind = kinds[copyId] ?? DungeonVisit
      const running = visits().find((visit) => visit.copy === copy && visit.isOpenTo(role))
      const visit = running ?? new Kind(realm, copy, stage)
      for (const member of members) enter(member, visit)
    }
    // A role that is already inside has only tapped twice, so it gets no message.
    if (!group().includes(role)) return isIdle(role) && stop(findObstacle(role, copy, stage))
    if (!team || team.members.size < 2) start()
    else if (team.leader === role) gatherTeam(team, start, (one) => group().includes(one))
    else stop('由队长带队进入')
  }
  function findObstacle(role: Role, copy: CopyTemplateInfo, stage: CopyMissionTemplateInfo) {
    const level = stage.getNeedLevel() ?? 0
    if (role.level < level) return `${level}级才能进入`
    if (entriesLeft(role, copy) <= 0) return '副本次数不足'
    return hasWaited(role, copy) ? '门票不足' : '刚出来，歇口气再进去'
  }
  // Neighbours who lead a team with players start the dungeon that the team has chosen.
  realm.every(EAGERNESS, () => {
    for (const { role } of neighboursOf(realm)) {
      const team = teamOf(role)
      const copy = copyTemplateList.getItem(team?.aimCopyId ?? 0)
      if (!copy || team?.leader !== role || ![...team.members.keys()].some((one) => one.player && !visitOf(one)))
        continue
      setOut(role, { copyId: copy.id, mission: copy.missions.findIndex(({ id }) => id === team.missionId) + 1 })
    }
  })
  /**
   * Returns the stage that the role may enter. Towers begin with the first or the next open stage, whatever the client
   * requests.
   */
  function stageFor(role: Role, { id, missions }: CopyTemplateInfo, mission: number) {
    if (id === COPYTYPE.COPY_WYMS) return missions[0]
    if (id !== COPYTYPE.COPY_LONG_WEN) return missions[mission - 1]
    return missions[missions.findIndex((one) => one.id === copyCountOf(role, id).maxMissionId) + 1]
  }
  /** Returns who may enter. Roles without entries come along as helpers if somebody else has one. */
  function choose(group: readonly Role[], copy: CopyTemplateInfo, stage: CopyMissionTemplateInfo) {
    const fit = group.filter((role) => isIdle(role) && role.level >= (stage.getNeedLevel() ?? 0))
    const guests = fit.filter((role) => entriesLeft(role, copy) > 0 && hasWaited(role, copy) && hasTicket(role, stage))
    return guests.length ? [...guests, ...fit.filter((role) => entriesLeft(role, copy) <= 0)] : []
  }
  function enter(role: Role, visit: Visit) {
    const { copy } = visit
    const { player } = role
    const count = copyCountOf(role, copy.id)
    const isHelper = entriesLeft(role, copy) <= 0
    if (player && !isHelper && !payTickets(player, visit)) return
    if (!isHelper) count.enterCount++
    count.lastEnterTime = realm.seconds
    visit.enter(role, { isHelper, entries: Number(!isHelper) })
    if (!player) return
    bagOf(role).tell(player)
    tellCopyCount(player, copy.id)
    if (!isHelper) countDungeonForToday(player, copy.id)
  }
  function hasWaited(role: Role, { id, cdTotalTime }: CopyTemplateInfo) {
    return realm.seconds - copyCountOf(role, id).lastEnterTime >= cdTotalTime
  }
  function hasTicket(role: Role, stage: CopyMissionTemplateInfo) {
    const ticket = stage.getTicket()
    return !ticket || neighbourOf(role) !== undefined || bagOf(role).count(ticket) > 0
  }
  /** Takes the tickets. Only tickets for the void realm can be bought on entry. */
  function payTickets(player: Player, { copy: { id }, mission }: Visit) {
    const { role } = player
    const ticket = mission.getTicket()
    if (id !== COPYTYPE.COPY_XWJD) return !ticket || bagOf(role).take(ticket, 1)
    const price = costTemplateList.getCostInfo(voidRealmCost(copyCountOf(role, id).enterCount + 1))
    return !!price && takeOrBuy(player, shopTemplateList.shopType_4, price.value2, price.value)
  }

  // Playing

  realm.every(MS.second, () => {
    for (const visit of visits()) visit.live()
  })
  realm.on(CopyTimeRequest, ({ role }) => visitOf(role)?.tellTime())
  for (const question of [
    CopyKillsRequest,
    CopyWaveRequest,
    CopyColoursRequest,
    CopyHorseRequest,
    ContestSidesRequest,
  ]) {
    realm.on(question, ({ role }) => visitOf(role)?.tellMore())
  }
  realm.on(CopyInspireRequest, (player, { payment }) => {
    const current = visitOf(player.role)
    if (current instanceof ExpVisit) current.inspire(player, payment)
  })
  // The practice server does not need the role's position in the battle.
  realm.on(CopyAreaRequest, () => {})

  // Leaving and sweeping

  realm.on(CopySettleRequest, ({ role }) => visitOf(role)?.settle(role))
  realm.on(CopyExitRequest, ({ role }) => visitOf(role)?.leave(role))

  realm.on(CopySweepRequest, (player, { copyId }) => {
    const { role } = player
    const copy = copyTemplateList.getItem(copyId)
    // Dungeons with unlimited entries cannot be swept, because every tap would pay.
    if (!copy || copy.freeCount >= UNLIMITED) return
    const count = copyCountOf(role, copyId)
    const best = copy.missions.findIndex(({ id }) => id === count.maxMissionId)
    if (best < 0 || count.maxMissionStar < MOST_STARS) return refuse(player, '三星通关之后才能扫荡')
    if (entriesLeft(role, copy) <= 0) return refuse(player, '今日扫荡次数已用完')
    const ticket = copy.missions[best]?.getTicket()
    const price = [[SWEEP_TICKET, SWEEP_PRICE], ...(ticket ? [[ticket, 1]] : [])]
    if (!bagOf(role).takeAll(price)) return refuse(player, `扫荡需要${SWEEP_PRICE}张扫荡符${ticket ? '和门票' : ''}`)
    count.enterCount++
    countDungeonForToday(player, copyId)
    // In the tower of manuals, players who climb by hand are paid for every floor.
    const swept = copy.missions.slice(copyId === COPYTYPE.COPY_WYMS ? 0 : best, best + 1)
    const sums = new Map<number, number>()
    for (const { templateId, count } of swept.flatMap((stage) => stage.rewardItems)) {
      sums.set(templateId, (sums.get(templateId) ?? 0) + count)
    }
    const items = [...sums].map(([templateId, count]) => ({ templateId, count }))
    reward(player, items)
    player.send(CopySweepAnswer, { copyId, items: items.map((item) => ({ ...item, unused: undefined })) })
  })
}
