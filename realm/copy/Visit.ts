import type { MessageClass } from '../../src/core/message'
import { MS } from '../../src/core/utils/times'
import type { CopyMissionTemplateInfo } from '../../src/data/tables/CopyMissionTemplateInfo'
import type { CopyTemplateInfo } from '../../src/data/tables/CopyTemplateInfo'
import { CopyEnterAnswer, CopyExitAnswer, CopyTimeAnswer } from '../../src/net/copy/copyMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import { isPresent, neighbourOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import { payWhenBack } from '../player/payWhenBack'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { Champion } from '../scene/Champion'
import { openScene } from '../scene/openScene'
import { placeOf } from '../scene/placeOf'
import { Scene } from '../scene/Scene'
import { sceneRoleOf } from '../scene/SceneRole'
import { travel } from '../scene/travel'

const staysOf = keepForRoles((role) => ({ visit: undefined as Visit | undefined, home: { ...placeOf(role) } }))
/** Returns the dungeon or battle that the role is in. */
export const visitOf = (role: Role) => staysOf(role).visit
export const visitsOf = ({ roles }: Realm) => [...new Set([...roles.values()].flatMap((role) => visitOf(role) ?? []))]

/** Seconds for which a visit waits for players who have lost their connection. */
const RECONNECT_TIME = 300
/** Pixels between a player and a neighbour who waits. */
const NEIGHBOUR_DISTANCE = 100

export interface Guest {
  /** Entered without an entry of its own, to help the others. */
  isHelper: boolean
  /** Whether the rewards were already given. */
  isSettled: boolean
  /** Roles on the same side do not attack each other. */
  side: number
}

/**
 * A group of roles in a dungeon or battle, usually on their own map. Each subclass adds what happens there and the
 * rewards.
 */
export class Visit {
  // In seconds, like all times here except `finishedAt`
  /** The countdown before the start. */
  readonly delay: number = 3
  protected readonly wholeTime: number = 600
  /** The wait after the end until players are sent home. */
  protected readonly secondsAfterEnd: number = 15

  readonly guests = new Map<Role, Guest>()
  /** In milliseconds. */
  finishedAt: number | undefined
  protected startedAt: number
  private ownScene: Scene | undefined
  /** Seconds since the last player was online. */
  private secondsDeserted = 0

  constructor(
    readonly realm: Realm,
    readonly copy: CopyTemplateInfo,
    readonly mission: CopyMissionTemplateInfo,
  ) {
    this.startedAt = realm.now()
  }

  get scene(): Scene {
    this.ownScene ??= new Scene(this.realm, this.copy.mapId)
    return this.ownScene
  }
  get age() {
    return Math.floor((this.realm.now() - this.startedAt) / MS.second)
  }
  /** Seconds since the end of the countdown, until the visit has ended. */
  get duration() {
    const end = this.finishedAt ?? Math.min(this.realm.now(), this.startedAt + this.wholeTime * MS.second)
    return Math.max(0, Math.floor((end - this.startedAt) / MS.second) - this.delay)
  }
  /** All guests except neighbours, who only keep players company. */
  get players() {
    return [...this.guests.keys()].filter((role) => !neighbourOf(role))
  }

  // Entering and leaving

  /** The caller has to check that the role may enter. */
  enter(role: Role, { isHelper = false, side = 1, entries = 0 } = {}) {
    const sceneRole = sceneRoleOf(role)
    const stay = staysOf(role)
    if (stay.visit) stay.visit.guests.delete(role)
    else stay.home = { ...placeOf(role) }
    stay.visit = this
    this.guests.set(role, { isHelper, isSettled: false, side })
    sceneRole.sides = [side]
    if (neighbourOf(role)) sceneRole.pilot = new Champion(sceneRole, () => this.idlePlaceOf(role))
    this.sendEntry(role, { entries })
    travel(role, this.scene)
  }
  /** Whether the role may join this visit instead of starting a new one. */
  isOpenTo(_role: Role) {
    return false
  }
  /** Called when a player's role appears on the map. The player may still wait for its pictures. */
  onArrival() {}
  /** Called when a player sees the map. */
  onSight() {}
  /**
   * Where a neighbour goes when there is nobody to fight. By default, to one side of the first player, because one would
   * hide the other.
   */
  protected idlePlaceOf(role: Role): Readonly<Point> | undefined {
    const [leader] = this.players
    if (!leader) return undefined
    const place = placeOf(leader)
    const side = [...this.guests.keys()].indexOf(role) % 2 ? 1 : -1
    const beside = { x: place.x + side * NEIGHBOUR_DISTANCE, y: place.y }
    return this.scene.ground.isWalkable(place, beside) ? beside : place
  }
  leave(role: Role) {
    this.settle(role)
    const stay = staysOf(role)
    const sceneRole = sceneRoleOf(role)
    stay.visit = undefined
    this.guests.delete(role)
    Object.assign(sceneRole, { sides: undefined, pilot: undefined, attributeShare: 1, damageFactor: 1 })
    if (sceneRole.isDead) sceneRole.heal()
    role.player?.send(CopyExitAnswer, { copyId: this.copy.id })
    travel(role, openScene(this.realm, stay.home.mapId), stay.home)
    if (!this.players.length) for (const neighbour of this.guests.keys()) this.leave(neighbour)
  }
  /** Moves the neighbours to another visit. They stay where they are and continue to fight. */
  protected passNeighboursTo(visit: Visit) {
    for (const [role, guest] of this.guests) {
      if (!neighbourOf(role)) continue
      this.guests.delete(role)
      visit.guests.set(role, guest)
      staysOf(role).visit = visit
    }
  }

  /** Called every second. */
  live() {
    this.secondsDeserted = this.players.some(({ player }) => player) ? 0 : this.secondsDeserted + 1
    if (this.secondsDeserted >= RECONNECT_TIME) this.sendHome([...this.guests.keys()])
    else if (this.finishedAt !== undefined)
      this.tickAfterEnd(Math.floor((this.realm.now() - this.finishedAt) / MS.second))
    else if (this.age >= this.wholeTime) this.end()
    else if (this.age >= this.delay) this.tick()
  }
  protected tick() {}
  /** Called when time is over. Battles also call this when a side has enough points. */
  protected end() {
    this.sendHome()
  }
  /** Called every second after the end. */
  protected tickAfterEnd(seconds: number) {
    if (seconds >= this.secondsAfterEnd) this.sendHome()
  }
  /** By default, players who are briefly offline keep their place, so that they see the result there. */
  private sendHome(roles = [...this.guests.keys()].filter(isPresent)) {
    for (const role of roles) this.leave(role)
  }

  // Messages to players

  protected send<W>(message: MessageClass<unknown, W>, values: NoInfer<W>) {
    for (const role of this.guests.keys()) role.player?.send(message, values)
  }
  /** `isBack` is true after a lost connection: there is no countdown then. */
  sendEntry({ player }: Role, { entries = 0, isBack = false } = {}) {
    const { copy, mission } = this
    player?.send(CopyEnterAnswer, { copyId: copy.id, entries, missionId: mission.id, needCountDown: !isBack })
    this.sendTime()
    this.sendState()
  }
  sendTime() {
    this.send(CopyTimeAnswer, { left: Math.max(0, this.wholeTime - this.age), total: this.wholeTime })
  }
  /** Sends the current progress. */
  sendState() {}

  // The end

  /** Gives the player the rewards, once. Players who are offline get them when they are back. */
  settle(role: Role) {
    const guest = this.guests.get(role)
    if (neighbourOf(role) || !guest || guest.isSettled) return
    guest.isSettled = true
    payWhenBack(role, (player) => this.sendResult(player, guest))
  }
  /** The player may have left the map already. */
  protected sendResult(_player: Player, _guest: Guest) {}
}
