import { MAPTYPE } from '../../src/data/types/MapType'
import { LEAGUE_ROUNDS } from '../../src/data/war/WarClubLeagueInfo'
import { type Club, clubOf, clubsByPower } from '../club/Club'
import { visitOf } from '../copy/Visit'
import { neighbourOf } from '../neighbours/neighbours'
import type { Role } from '../Role'
import { Bout, newSide } from './Bout'
import { CampVisit } from './CampVisit'
import { leagueOf } from './leagueOf'
import { payRound } from './payRound'
import { addNeighbour, recruit, rivalsOf } from './rivals'

const FIGHTERS_PER_SIDE = 3
/** Seconds between two rounds. */
const PAUSE = 30

/** The guild league, round after round. */
export class LeagueVisit extends CampVisit {
  protected override readonly campId = MAPTYPE.WAR_CLUB_LEAGUE_MAPLST[0] ?? 0
  bout: Bout | undefined
  /** In seconds of this visit. */
  private nextRoundAt = PAUSE

  get pause() {
    return Math.max(0, this.nextRoundAt - this.age)
  }
  protected override idlePlaceOf() {
    return this.bout?.middle
  }
  protected override tick() {
    const leader = this.players.find(isWaiting)
    if (leader && !this.pause) this.begin(leader)
  }

  /** Starts a round for all waiting members of a guild, against another guild. Neighbours fill both sides. */
  private begin(leader: Role) {
    const { realm } = this
    const waiting = [...realm.roles.values()].filter(isWaiting)
    const rival = waiting.find((role) => !areMates(role, leader))
    const club = clubOf(leader)
    const opposing = rival ? clubOf(rival) : clubsByPower(realm).find((other) => other !== club)
    const free = [...rivalsOf(leader)]
    const gather = (first: Role | undefined, ...clubs: [Club | undefined, Club | undefined]) => {
      const players = waiting.filter((role) => first && areMates(role, first)).slice(0, FIGHTERS_PER_SIDE)
      return [...players, ...recruit(free, FIGHTERS_PER_SIDE - players.length, ...clubs)]
    }
    const own = gather(leader, club, opposing)
    const others = gather(rival, opposing, club)
    for (const role of [...own, ...others]) if (neighbourOf(role)) addNeighbour(this, role, leader, 1)
    const bout = new Bout(realm, [newSide(own), newSide(others)], (side, other) => {
      payRound(side, other, bout)
      for (const { role } of side.fighters) if (bout.isHere(role)) leagueVisitOf(role)?.comeBack(role)
    })
    for (const role of [...own, ...others]) {
      const visit = leagueVisitOf(role)
      if (visit) visit.bout = bout
    }
  }
  override sendEntry(role: Role, options?: Parameters<CampVisit['sendEntry']>[1]) {
    super.sendEntry(role, options)
    this.bout?.introduce(role)
  }
  override comeBack(role: Role) {
    this.bout = undefined
    this.nextRoundAt = this.age + PAUSE
    super.comeBack(role)
  }
}

function leagueVisitOf(role: Role) {
  const visit = visitOf(role)
  return visit instanceof LeagueVisit ? visit : undefined
}
function isWaiting(role: Role) {
  const visit = leagueVisitOf(role)
  return !!role.player && !!visit && !visit.bout && leagueOf(role).rounds < LEAGUE_ROUNDS
}
const areMates = (a: Role, b: Role) => a === b || (clubOf(a) !== undefined && clubOf(a) === clubOf(b))
