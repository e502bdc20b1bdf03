import type { MessageClass } from '../../src/core/message'
import { MS } from '../../src/core/utils/times'
import type { CopyMissionTemplateInfo } from '../../src/data/tables/CopyMissionTemplateInfo'
import type { CopyTemplateInfo } from '../../src/data/tables/CopyTemplateInfo'
import { CopyEnterAnswer, CopyExitAnswer, CopyTimeAnswer } from '../../src/net/copy/copyMessages'
import type { Point } from '../../src/platform/engine/EngineNode'
import { isPresent, neighbourOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { Champion } from '../scene/Champion'
import { openScene } from '../scene/openScene'
import { placeOf } from '../scene/placeOf'
import { Scene } from '../scene/Scene'
import { sceneRoleOf } from '../scene/SceneRole'
import { travel } from '../scene/travel'

const staysOf = keepForRoles((role) => ({ visit: undefined as Visit | undefined, home: { ...placeOf(role) } }))
/** The dungeon or the battle in which a role is. */
export const visitOf = (role: Role) => staysOf(role).visit

/** Seconds for which it goes on without any player. */
const PATIENCE = 300

export interface Guest {
  /** Came along without an entry, to help the others. */
  isHelper: boolean
  /** Has what it has earned. */
  isSettled: boolean
  /** Those of one side spare each other. */
  side: number
}

/** Some roles in a dungeon or a battle, on a map of their own. Each kind adds what happens there and what it brings. */
export class Visit {
  // Seconds, as all times but `finishedAt`
  /** Counted down before it begins. */
  readonly delay: number = 3
  protected readonly wholeTime: number = 600
  /** Until those who stay after the end are sent home. */
  protected readonly lingering: number = 15

  readonly guests = new Map<Role, Guest>()
  /** Milliseconds. */
  finishedAt: number | undefined
  protected startedAt: number
  private ownScene: Scene | undefined
  /** Seconds since the last player was there. */
  private deserted = 0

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
  /** How long it has taken. */
  get duration() {
    const end = this.finishedAt ?? this.realm.now()
    return Math.max(0, Math.floor((end - this.startedAt) / MS.second) - this.delay)
  }
  /** Neighbours only keep them company. */
  get players() {
    return [...this.guests.keys()].filter((role) => !neighbourOf(role))
  }

  // In and out

  /** Whoever calls it has seen to it that the role may enter. */
  enter(role: Role, { isHelper = false, side = 1, entries = 0 } = {}) {
    const one = sceneRoleOf(role)
    const stay = staysOf(role)
    if (stay.visit) stay.visit.guests.delete(role)
    else stay.home = { ...placeOf(role) }
    stay.visit = this
    this.guests.set(role, { isHelper, isSettled: false, side })
    one.sides = [side]
    if (neighbourOf(role)) one.pilot = new Champion(one, () => this.postOf(role))
    this.tellEntry(role, { entries })
    travel(role, this.scene)
  }
  /** Whether the role may join it, instead of one of its own. */
  isOpenTo(_role: Role) {
    return false
  }
  /** A player's client shows the map. */
  onArrival() {}
  /** Where a neighbour goes when there is nobody to fight. */
  protected postOf(_role: Role): Readonly<Point> | undefined {
    const [leader] = this.players
    return leader && placeOf(leader)
  }
  leave(role: Role) {
    this.settle(role)
    const stay = staysOf(role)
    const one = sceneRoleOf(role)
    stay.visit = undefined
    this.guests.delete(role)
    Object.assign(one, { sides: undefined, pilot: undefined, effort: 1, zeal: 1 })
    if (one.isDead) one.heal()
    role.player?.send(CopyExitAnswer, { copyId: this.copy.id })
    travel(role, openScene(this.realm, stay.home.mapId), stay.home)
    if (!this.players.length) for (const neighbour of this.guests.keys()) this.leave(neighbour)
  }

  /** Every second. */
  live() {
    this.deserted = this.players.some(({ player }) => player) ? 0 : this.deserted + 1
    if (this.finishedAt !== undefined) this.linger(Math.floor((this.realm.now() - this.finishedAt) / MS.second))
    else if (this.age >= this.wholeTime || this.deserted >= PATIENCE) this.runOut()
    else if (this.age >= this.delay) this.proceed()
  }
  protected proceed() {}
  /** Its time is over. Whoever is away for a moment still gets what it brings. */
  protected runOut() {
    const isGivenUp = this.deserted >= PATIENCE
    for (const role of this.guests.keys()) if (isGivenUp || isPresent(role)) this.leave(role)
  }
  /** What was won waits for those whose connection was lost. */
  protected linger(seconds: number) {
    if (seconds < this.lingering) return
    for (const role of this.guests.keys()) if (isPresent(role)) this.leave(role)
  }

  // What players see of it

  protected send<W>(message: MessageClass<unknown, W>, values: NoInfer<W>) {
    for (const role of this.guests.keys()) role.player?.send(message, values)
  }
  /** `isBack` after a lost connection: it has gone on meanwhile. */
  tellEntry({ player }: Role, { entries = 0, isBack = false } = {}) {
    const { copy, mission } = this
    player?.send(CopyEnterAnswer, { copyId: copy.id, entries, missionId: mission.id, needCountDown: !isBack })
    this.tellTime()
    this.tellMore()
  }
  tellTime() {
    this.send(CopyTimeAnswer, { left: Math.max(0, this.wholeTime - this.age), total: this.wholeTime })
  }
  /** How it goes. */
  tellMore() {}

  // The end

  /** The player gets what it has earned, once. */
  settle(role: Role) {
    const guest = this.guests.get(role)
    if (!role.player || !guest || guest.isSettled) return
    guest.isSettled = true
    this.conclude(role.player, guest)
  }
  protected conclude(_player: Player, _guest: Guest) {}
}
