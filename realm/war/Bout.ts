import { getPointDistance } from '../../src/core/utils/points'
import { MS } from '../../src/core/utils/times'
import { MAPTYPE } from '../../src/data/types/MapType'
import { LeagueBattleAnswer, LeagueMatchAnswer } from '../../src/net/war/warMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { arrivalOn, campsOn } from '../scene/arrivalOn'
import { sceneRoleOf } from '../scene/SceneRole'
import { travel } from '../scene/travel'
import { Battlefield } from './Battlefield'
import { leagueOf } from './leagueOf'

const MAP = MAPTYPE.WAR_CLUB_WARMAP
/** Seconds. */
const WHOLE_TIME = 90
/** Pixels around the middle of the field. The side with more fighters there scores each second. */
const PLACE_RADIUS = 250
const SCORE_PER_SECOND = 10
/** The holder of the middle in messages, if both sides are equal there. Otherwise it is the side: 1 = red, 2 = blue. */
const NOBODY = 0

interface LeagueFighter {
  role: Role
  killNum: number
  killedNum: number
}
export interface Side {
  readonly fighters: readonly LeagueFighter[]
  score: number
  /** Its fighters in the middle. */
  present: number
}
export const newSide = (roles: readonly Role[]): Side => {
  return { fighters: roles.map((role) => ({ role, killNum: 0, killedNum: 0 })), score: 0, present: 0 }
}
/** Describes the fighters of a side. The names of those who belong to no guild or to another one say that they help. */
export function describe({ fighters }: Side) {
  const guild = fighters[0]?.role.club.clubName
  return fighters.map(({ role, killNum, killedNum }) => {
    const { roleId: id, roleName, club, career, careerLevel, level: lv } = role
    const { clubName } = club
    const name = clubName === guild ? roleName : `${roleName}(助战)`
    return { id, name, clubName, career, careerLevel, lv, killNum, killedNum }
  })
}

/** A round of the guild league: three against three fight for the middle of the field. */
export class Bout {
  readonly middle: Readonly<Point> = arrivalOn(MAP)
  private readonly field: Battlefield
  private readonly stop: () => void
  /** Remaining seconds. */
  left = WHOLE_TIME

  constructor(
    realm: Realm,
    private readonly sides: readonly [Side, Side],
    private readonly onEnd: (own: Side, other: Side) => void,
  ) {
    const all = sides.flatMap(({ fighters }) => fighters)
    const onKill = (winner: Role, loser: Role) => {
      for (const fighter of all) {
        if (fighter.role === winner) fighter.killNum++
        if (fighter.role === loser) fighter.killedNum++
      }
    }
    this.field = new Battlefield(realm, MAP, { camps: campsOn(MAP), onKill })
    for (const [i, { fighters }] of sides.entries()) {
      for (const { role } of fighters) {
        sceneRoleOf(role).sides = [i + 1]
        travel(role, this.field)
      }
    }
    for (const { role } of all) this.introduce(role)
    this.stop = realm.every(MS.second, () => this.watch())
  }

  /** Sends the fighters of both sides. Call this again for players who have reconnected. */
  introduce(role: Role) {
    this.forBoth((own, other) => {
      if (!own.fighters.some((fighter) => fighter.role === role)) return
      const both = { own: describe(own), others: describe(other) }
      role.player?.send(LeagueMatchAnswer, { round: leagueOf(role).rounds + 1, ...both })
    })
  }

  private watch() {
    this.left--
    for (const side of this.sides) side.present = side.fighters.filter(({ role }) => this.isInPlace(role)).length
    this.forBoth((own, other) => {
      if (own.present > other.present) own.score += SCORE_PER_SECOND
    })
    this.forBoth((own, other) => this.send(own, other))
    const deserted = this.sides.filter(({ fighters }) => !fighters.some(({ role }) => this.isHere(role)))
    if (this.left > 0 && !deserted.length) return
    // A side that everybody has left loses, whatever the score is.
    for (const side of deserted) side.score = -1
    this.left = 0
    this.stop()
    this.forBoth(this.onEnd)
  }
  private forBoth(act: (own: Side, other: Side) => void) {
    const [first, second] = this.sides
    act(first, second)
    act(second, first)
  }
  /** Whether the role is still on the field, with or without a connection. */
  isHere(role: Role) {
    return sceneRoleOf(role).scene === this.field
  }
  /** A player who has lost the connection holds nothing, because nobody could attack the role. */
  private isInPlace(role: Role) {
    const sceneRole = sceneRoleOf(role)
    return (
      this.isHere(role) &&
      sceneRole.isThere &&
      !sceneRole.isDead &&
      getPointDistance(sceneRole, this.middle) <= PLACE_RADIUS
    )
  }
  /** Sends the state of the field. Each player's own side is on the left. */
  private send(own: Side, other: Side) {
    const numberOf = (side: Side) => this.sides.indexOf(side) + 1
    const answer = {
      ocuTime: this.left,
      ocuType: own.present === other.present ? NOBODY : numberOf(own.present > other.present ? own : other),
      ocuMyType: numberOf(own),
      ocuLeftNum: own.present,
      ocuRightNum: other.present,
      ocu0Score: own.score,
      ocu1Score: other.score,
    }
    for (const { role } of own.fighters) if (this.isHere(role)) role.player?.send(LeagueBattleAnswer, answer)
  }
}
