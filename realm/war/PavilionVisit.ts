import { WARSTATETYPE } from '../../src/data/types/WarStateType'
import {
  PavilionAwardsAnswer,
  PavilionMasterAnswer,
  PavilionSelfAnswer,
  PavilionSwordsAnswer,
  PavilionVisitAnswer,
} from '../../src/net/war/warMessages'
import { isOpenNow, timeLeft } from '../activity/hours'
import { Visit, visitOf } from '../copy/Visit'
import { keepFor } from '../keepFor'
import { neighbourOf, neighboursOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import { gainExp } from '../player/experience'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { onArrive } from '../scene/onArrive'
import { type SceneRole, sceneRoleOf } from '../scene/SceneRole'
import { travel } from '../scene/travel'
import { Battlefield } from './Battlefield'
import { pavilionOf, rankLayer } from './pavilionOf'
import { sendResult } from './results'
import { addNeighbour, rivalsOf } from './rivals'

const EXP_PER_LEVEL = 200
/** Bravery for each victory. */
const BRAVERY = 20
/** Neighbours who come along, so that there is always somebody to fight. */
const NEIGHBOUR_COUNT = 2

/** The maps of each realm by layer. 0 = entrance. */
const layersOf = keepFor((_realm: Realm) => new Map<number, Battlefield>())

/**
 * The sword pavilion, where everybody fights everybody. Each victory gives a sword, and bravery for the layers above.
 */
export class PavilionVisit extends Visit {
  protected override readonly wholeTime = timeLeft(this.realm, this.copy.id)
  /** The layer that the player has left. The result names it, and comes later if the connection was lost. */
  private lastLayer: number | undefined

  /** All players on a layer share one map. */
  override get scene() {
    const { realm, copy } = this
    const [role] = this.players
    const layer = role ? pavilionOf(role).layer : 0
    const layers = layersOf(realm)
    const scene = layers.get(layer) ?? new Battlefield(realm, copy.mapId, { onKill: win })
    layers.set(layer, scene)
    return scene
  }
  override enter(role: Role, options?: { entries?: number }) {
    super.enter(role, { ...options, side: WARSTATETYPE.ALL })
    if (role.player) this.gatherCompany(role)
  }
  /** Brings neighbours: first those who live on this layer, including its overlord. Others have no swords here. */
  private gatherCompany(role: Role) {
    const { layer } = pavilionOf(role)
    const isAtHome = (rival: Role) => !layer || pavilionOf(rival).layer === layer
    const rivals = [...rivalsOf(role)].sort((a, b) => Number(isAtHome(b)) - Number(isAtHome(a)))
    for (const rival of rivals.slice(0, NEIGHBOUR_COUNT)) {
      if (!isAtHome(rival)) Object.assign(pavilionOf(rival), { layer, swords: 0 })
      addNeighbour(this, rival, role, WARSTATETYPE.ALL)
    }
  }
  /** Players who are alone on their layer get company, because without fights they could not reach another one. */
  protected override tick() {
    const [role] = this.players
    if (!role?.player || [...this.scene.roles].length > 1) return
    if (!rivalsOf(role).length) freeNeighbour(this.realm)
    this.gatherCompany(role)
  }
  /** Moves the player to another layer. The swords are lost. */
  changeLayer(layer: number) {
    for (const role of this.guests.keys()) if (neighbourOf(role)) this.leave(role)
    for (const role of this.players) {
      Object.assign(pavilionOf(role), { layer, swords: 0 })
      travel(role, this.scene)
      this.gatherCompany(role)
    }
    this.sendState()
  }

  override sendState() {
    const [role] = this.players
    if (!role) return
    const { layer, exp, bravery, swords, claimed } = pavilionOf(role)
    const swordsHere = [...this.scene.roles].map(
      (sceneRole) => [sceneRole.id, pavilionOf(sceneRole.role).swords] as const,
    )
    const [master] = layer ? rankLayer(this.realm, layer) : []
    this.send(PavilionVisitAnswer, { layer, exp })
    this.send(PavilionSelfAnswer, { bravery, swords })
    this.send(PavilionSwordsAnswer, { swords: new Map(swordsHere) })
    this.send(PavilionMasterAnswer, { name: master?.roleName ?? '', swords: master ? pavilionOf(master).swords : 0 })
    this.send(PavilionAwardsAnswer, { claimed })
  }

  /** Players who leave early lose their swords. The final order stays for the rest of the day. */
  override leave(role: Role) {
    if (neighbourOf(role)) return super.leave(role)
    const standing = pavilionOf(role)
    this.lastLayer = standing.layer
    super.leave(role)
    if (isOpenNow(this.realm, this.copy.id)) Object.assign(standing, { layer: 0, swords: 0, exp: 0 })
  }
  /** Always shown as a victory, with the ranking of the layer. */
  protected override sendResult(player: Player) {
    sendResult(player, this.copy.id, true, { value1: this.lastLayer ?? pavilionOf(player.role).layer })
  }
}

/** Takes a neighbour away from a layer where others remain to fight each other. */
function freeNeighbour(realm: Realm) {
  for (const { role } of neighboursOf(realm)) {
    const visit = visitOf(role)
    if (visit instanceof PavilionVisit && [...visit.scene.roles].length > 2) return visit.leave(role)
  }
}

/** Sends everyone on the layer the sword counts and the overlord. */
function sendLayer({ scene }: SceneRole) {
  for (const { role, player } of scene.roles) if (player) visitOf(role)?.sendState()
}
onArrive((sceneRole) => {
  if (visitOf(sceneRole.role) instanceof PavilionVisit) sendLayer(sceneRole)
})

function win(role: Role) {
  const { player } = role
  const standing = pavilionOf(role)
  standing.swords++
  standing.bravery += BRAVERY
  if (player) {
    const exp = role.level * EXP_PER_LEVEL
    standing.exp += exp
    gainExp(player, exp)
  }
  sendLayer(sceneRoleOf(role))
}
