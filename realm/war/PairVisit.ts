import { getPointDistance } from '../../src/core/utils/points'
import type { CopyMissionTemplateInfo } from '../../src/data/tables/CopyMissionTemplateInfo'
import type { CopyTemplateInfo } from '../../src/data/tables/CopyTemplateInfo'
import { ALTAR, WINNING_SCORE } from '../../src/data/war/warRules'
import { PairFightingMateAnswer, PairHoldingAnswer, PairTimeAnswer } from '../../src/net/war/warMessages'
import { inform } from '../chat/notices'
import { type Guest, Visit } from '../copy/Visit'
import { neighbourOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { arrivalOn } from '../scene/arrivalOn'
import { placeOf } from '../scene/placeOf'
import { SceneCollect } from '../scene/SceneCollect'
import { sceneRoleOf } from '../scene/SceneRole'
import { Battlefield } from './Battlefield'
import { makePeace } from './makePeace'
import { payVictory, sendResult } from './results'

/** Where the pairs start, relative to the arrival point of the map. */
const CAMPS = [
  { x: -600, y: -300 },
  { x: 0, y: 0 },
  { x: 600, y: -300 },
]
export const PAIRS = CAMPS.length
export type Pair = readonly [Role, Role]
/** Seconds between two updates of the holder's position. */
const UPDATE_INTERVAL = 3
/** Pixels. Neighbours this close take the altar. */
const REACH = 80

/** Three pairs on one field. The player who holds the altar scores for the pair until somebody kills them. */
export class PairVisit extends Visit {
  protected override readonly wholeTime = 180
  private readonly field: Battlefield
  private holder: Role | undefined
  private readonly scores = CAMPS.map(() => 0)
  private readonly altar = this.realm.templates.collectTemplateList.records.get(ALTAR)

  constructor(
    realm: Realm,
    copy: CopyTemplateInfo,
    mission: CopyMissionTemplateInfo,
    private readonly pairs: readonly Pair[],
  ) {
    super(realm, copy, mission)
    const { x, y } = arrivalOn(copy.mapId)
    this.field = new Battlefield(realm, copy.mapId, {
      camps: CAMPS.map((aside) => ({ x: x + aside.x, y: y + aside.y })),
      onKill: (_, loser) => {
        if (loser === this.holder) this.release()
      },
      onGather: (role) => this.hold(role),
    })
  }
  override get scene() {
    return this.field
  }
  private sideOf(role: Role) {
    return this.pairs.findIndex((pair) => pair.includes(role)) + 1
  }

  protected override tick() {
    const { holder, scores } = this
    if (!holder) return this.showAltar()
    // A holder who has left cannot be killed, so release the altar.
    if (!this.guests.has(holder) || !sceneRoleOf(holder).isThere) return this.release()
    const side = this.sideOf(holder)
    scores[side - 1] = (scores[side - 1] ?? 0) + 1
    if (scores[side - 1] === WINNING_SCORE) this.end()
    else if (this.age % UPDATE_INTERVAL === 0) this.sendHolder()
  }
  /** Shows the altar. Neighbours take it when they reach it; players have to gather it. */
  private showAltar() {
    const { altar, scene } = this
    if (altar && ![...scene.collects].length) scene.collects.add(new SceneCollect(altar, altar.pos.x, altar.pos.y))
    const isThere = (role: Role) => altar && getPointDistance(placeOf(role), altar.pos) <= REACH
    const taker = [...this.guests.keys()].find(
      (role) => neighbourOf(role) && isThere(role) && !sceneRoleOf(role).isDead,
    )
    if (taker) this.hold(taker)
  }
  protected override idlePlaceOf(role: Role) {
    return this.holder === role ? undefined : this.holder ? placeOf(this.holder) : this.altar?.pos
  }
  private hold(role: Role) {
    for (const collect of this.scene.collects) this.scene.collects.remove(collect)
    this.holder = role
    this.sendHolder()
  }
  private release() {
    this.holder = undefined
    this.sendHolder()
  }

  override sendEntry(role: Role, options?: { entries?: number; isBack?: boolean }) {
    super.sendEntry(role, options)
    const mate = this.mateOf(role)
    const isGone = options?.isBack && mate && !this.guests.has(mate)
    if (mate && !isGone) role.player?.send(PairFightingMateAnswer, { roleId: mate.roleId, name: mate.roleName })
  }
  private mateOf(role: Role) {
    return this.pairs[this.sideOf(role) - 1]?.find((member) => member !== role)
  }
  override leave(role: Role) {
    super.leave(role)
    const { player } = this.mateOf(role) ?? {}
    if (!player || !this.guests.has(player.role) || this.finishedAt !== undefined) return
    inform(player, `${role.roleName}离开了战场`)
    player.send(PairFightingMateAnswer, { roleId: 0, name: '' })
  }
  override sendState() {
    this.send(PairTimeAnswer, { left: Math.max(0, this.wholeTime - this.age) })
    this.sendHolder()
  }
  private sendHolder() {
    const { holder } = this
    const { roleId = 0, roleName: name = '' } = holder ?? {}
    const holding = holder ? { side: this.sideOf(holder), holder: { roleId, name, ...placeOf(holder) } } : { side: 0 }
    this.send(PairHoldingAnswer, { holding, scores: new Map(this.scores.map((score, i) => [i + 1, score])) })
  }

  /** Ends the battle. The pair with the most points wins. */
  protected override end() {
    this.finishedAt = this.realm.now()
    // Otherwise clients would keep counting points for the holder.
    this.release()
    makePeace(this.guests.keys())
    for (const role of this.players) this.settle(role)
  }
  protected override sendResult(player: Player, { side }: Guest) {
    const score = this.scores[side - 1] ?? 0
    const isWin = this.finishedAt !== undefined && score > 0 && score === Math.max(...this.scores)
    const { exp, chivalry } = isWin ? payVictory(player) : { exp: 0, chivalry: 0 }
    sendResult(player, this.copy.id, isWin, { value1: score, value2: exp, value3: chivalry })
  }
}
