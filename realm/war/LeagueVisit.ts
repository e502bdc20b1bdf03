import { MS } from '../../src/core/utils/times'
import { MAPTYPE } from '../../src/data/types/MapType'
import { LEAGUE_ROUNDS } from '../../src/data/war/WarClubLeagueInfo'
import { LeagueRoundAnswer } from '../../src/net/war/warMessages'
import { type Club, clubOf } from '../club/Club'
import { visitOf, visitsOf } from '../copy/Visit'
import { neighbourOf } from '../neighbours/neighbours'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { Bout, newSide } from './Bout'
import { CampVisit } from './CampVisit'
import { leagueOf } from './leagueOf'
import { payRound } from './payRound'
import { addNeighbour, recruit, rivalsOf, strongestOf } from './rivals'

const FIGHTERS_PER_SIDE = 3
/** Seconds between two rounds. */
const PAUSE = 30

/** The guild league, round after round. All players wait for the same round, so that friends fight together. */
export class LeagueVisit extends CampVisit {
  protected override readonly campId = MAPTYPE.WAR_CLUB_LEAGUE_MAPLST[0] ?? 0
  bout: Bout | undefined
  /** In milliseconds. */
  private nextRoundAt = 0

  /** Seconds until the next round. */
  get pause() {
    return Math.max(0, Math.ceil((this.nextRoundAt - this.realm.now()) / MS.second))
  }
  /** Joins the countdown of the players who are already waiting. Otherwise the next round follows the running one. */
  private waitForRound() {
    const visits = leagueVisitsOf(this.realm)
    const waiting = visits.find(({ pause }) => pause)
    const secondsOfRound = Math.max(0, ...visits.map(({ bout }) => bout?.left ?? 0))
    this.nextRoundAt = waiting?.nextRoundAt ?? this.realm.now() + (secondsOfRound + PAUSE) * MS.second
  }
  override sendState() {
    for (const role of this.players) {
      const club = clubOf(role)
      // Neighbours are always ready to fight for their guild.
      const fighters = club?.members.filter((member) => neighbourOf(member) || leagueVisitOf(member)) ?? []
      role.player?.send(LeagueRoundAnswer, {
        totalScore: club?.leagueScore ?? 0,
        joinNum: fighters.length,
        index: leagueOf(role).rounds + 1,
        restTime: this.pause,
      })
    }
  }
  protected override idlePlaceOf() {
    return this.bout?.middle
  }
  protected override tick() {
    const leader = this.players.find(isReady)
    if (leader) this.begin(leader)
  }

  /** Starts a round for the members of a guild who are ready, against another guild. Neighbours fill both sides. */
  private begin(leader: Role) {
    const { realm } = this
    const ready = [...realm.roles.values()].filter(isReady)
    const rival = ready.find((role) => !areMates(role, leader))
    const club = clubOf(leader)
    const free = [...rivalsOf(leader)]
    const opposing = rival ? clubOf(rival) : strongestOf(free, club)
    const gather = (first: Role | undefined, ...clubs: [Club | undefined, Club | undefined]) => {
      const players = ready.filter((role) => first && areMates(role, first)).slice(0, FIGHTERS_PER_SIDE)
      return [...players, ...recruit(free, FIGHTERS_PER_SIDE - players.length, ...clubs)]
    }
    const own = gather(leader, club, opposing)
    const others = gather(rival, opposing, club)
    for (const role of [...own, ...others]) if (neighbourOf(role)) addNeighbour(this, role, leader, 1)
    const bout = new Bout(realm, [newSide(own), newSide(others)], (side, other) => {
      payRound(side, other, bout)
      for (const { role } of side.fighters) if (bout.isHere(role)) leagueVisitOf(role)?.comeBack(role)
      // Players who have waited in the camp see the new points, too.
      sendStates(realm)
    })
    for (const role of [...own, ...others]) {
      const visit = leagueVisitOf(role)
      if (visit) visit.bout = bout
    }
  }
  override sendEntry(role: Role, options?: Parameters<CampVisit['sendEntry']>[1]) {
    // Players who return from a lost connection may have missed a round.
    if (role.player && !this.bout && !this.pause) this.waitForRound()
    super.sendEntry(role, options)
    // Friends see one more fighter. Neighbours are counted already.
    if (role.player) sendStates(this.realm)
    this.bout?.introduce(role)
  }
  /** Neighbours stay for friends of the player in the same round. Otherwise the friends would win at once. */
  override leave(role: Role) {
    if (neighbourOf(role)) return super.leave(role)
    const isFriend = (other: Role) => other !== role && areMates(other, role)
    const isInRound = ({ bout, players }: LeagueVisit) => bout === this.bout && players.some(isFriend)
    const visit = this.bout && leagueVisitsOf(this.realm).find(isInRound)
    if (visit) this.passNeighboursTo(visit)
    super.leave(role)
    sendStates(this.realm)
  }
  override comeBack(role: Role) {
    this.bout = undefined
    this.waitForRound()
    super.comeBack(role)
  }
}

const leagueVisitsOf = (realm: Realm) => visitsOf(realm).filter((visit) => visit instanceof LeagueVisit)
function sendStates(realm: Realm) {
  for (const visit of leagueVisitsOf(realm)) visit.sendState()
}
function leagueVisitOf(role: Role) {
  const visit = visitOf(role)
  return visit instanceof LeagueVisit ? visit : undefined
}
/** Whether the role waits for a round that begins now. */
function isReady(role: Role) {
  const visit = leagueVisitOf(role)
  return !!role.player && !!visit && !visit.bout && !visit.pause && leagueOf(role).rounds < LEAGUE_ROUNDS
}
const areMates = (a: Role, b: Role) => a === b || (clubOf(a) !== undefined && clubOf(a) === clubOf(b))
