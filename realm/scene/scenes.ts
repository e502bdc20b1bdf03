// Imported only because they register the effects of blows
import { NoticeValue } from '../../src/net/notice/noticeParam'
import '../forge/weaponTricks'
import './skillBuffs'
import { getPointDistance } from '../../src/core/utils/points'
import { TimedEffectAnswer } from '../../src/net/scene/fightMessages'
import { EnterMapAnswer, EnterMapRequest, MapLoadedRequest } from '../../src/net/scene/mapMessages'
import { MonsterRequest } from '../../src/net/scene/monsterMessages'
import { NoticeKind, refuseWithNotice } from '../chat/notices'
import { placeNeighbours } from '../neighbours/strolls'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'
import { arrivalOn } from './arrivalOn'
import { assists } from './assists'
import { gathering, growCollects } from './collects'
import { deaths } from './deaths'
import { pickingUp } from './drops'
import { fights } from './fights'
import { flights } from './flights'
import { jumps } from './jumps'
import { makeRoom } from './makeRoom'
import { announceArrival, onArrive } from './onArrive'
import { isOpenScene, onOpen, openScene } from './openScene'
import { pkModes } from './pkModes'
import { placeMonsters } from './placeMonsters'
import { placeOf } from './placeOf'
import type { Scene } from './Scene'
import { sceneRoleOf } from './SceneRole'
import { travel } from './travel'
import { walks } from './walks'

/** Pixels. The role must be this close to a gate. */
const GATE_REACH = 300
// Milliseconds
const STEP = 250
/** Between two checks for clients that have not arrived. A client that has missed its new map would wait forever. */
const ARRIVAL_CHECK_INTERVAL = 15_000
/** For which a light shines where a new role wakes up. */
const LIGHT_TIME = 5000
/**
 * An arrival counts as this many requests, because a crowd has to be described to the player, and the role to the
 * crowd.
 */
const ARRIVAL_COST = 20

/** New roles wake up in a light. */
const wakingOf = keepForRoles(({ level }) => ({ isAwake: level > 1 }))
onArrive((sceneRole) => {
  const waking = wakingOf(sceneRole.role)
  if (waking.isAwake) return
  waking.isAwake = true
  sceneRole.send(TimedEffectAnswer, {
    objType: sceneRole.type,
    objId: sceneRole.id,
    unused: undefined,
    duration: LIGHT_TIME,
  })
})

for (const fill of [placeMonsters, growCollects, placeNeighbours]) onOpen(fill)

/** Roles appear on maps, move between them, and see each other there. */
export function scenes(realm: Realm) {
  const { gateTemplateList, mapTemplateList } = realm.templates

  realm.onEnter((player) => {
    const sceneRole = sceneRoleOf(player.role)
    player.onLeave(() => {
      sceneRole.scene.leave(sceneRole)
      sceneRole.player = undefined
    })
  })

  // The client sends nothing else until it has an answer, so always answer.
  realm.on(EnterMapRequest, (player, { gateId }) => {
    const { role } = player
    const sceneRole = sceneRoleOf(role)
    const { mapId } = sceneRole.scene
    const gate = gateTemplateList.getGateById(gateId)
    const isAtGate = gate?.mapId === mapId && getPointDistance(sceneRole, gate.pos) <= GATE_REACH
    const next =
      isAtGate && isOpenScene(sceneRole.scene) && !sceneRole.isDead
        ? mapTemplateList.getMapTemplate(gate.targetMapId)
        : undefined
    const isTooEarly = next !== undefined && role.level < next.minLevel
    if (isTooEarly) refuseWithNotice(player, NoticeKind.tooLow, { type: NoticeValue.level, value: next.minLevel })
    // The role stays on its map meanwhile. Otherwise players could vanish in the middle of a fight.
    if (!next || isTooEarly) player.send(EnterMapAnswer, placeOf(role))
    else travel(role, openScene(realm, next.mapId), arrivalOn(next.mapId, mapId))
  })
  const arrive = (player: Player) => {
    const sceneRole = sceneRoleOf(player.role)
    // The client repeats the request if the answer was lost.
    if (sceneRole.isThere) sceneRole.scene.showTo(sceneRole)
    else {
      sceneRole.player = player
      makeRoom(sceneRole)
      sceneRole.scene.enter(sceneRole)
    }
    announceArrival(sceneRole)
  }
  realm.on(MapLoadedRequest, arrive, { cost: ARRIVAL_COST })

  const awaited = new WeakMap<Player, Scene>()
  realm.every(ARRIVAL_CHECK_INTERVAL, () => {
    for (const player of realm.playersInGame) {
      const { scene, isThere } = sceneRoleOf(player.role)
      if (!isThere && awaited.get(player) === scene) player.send(EnterMapAnswer, placeOf(player.role))
      if (isThere) awaited.delete(player)
      else awaited.set(player, scene)
    }
  })

  realm.on(MonsterRequest, (player, { monsterId }) => {
    const sceneRole = sceneRoleOf(player.role)
    const monster = sceneRole.scene.monsters.near(sceneRole).find(({ id }) => id === monsterId)
    if (monster && sceneRole.isThere) sceneRole.scene.monsters.show([sceneRole], [monster])
  })
  realm.every(STEP, () => {
    const scenes = new Set(realm.playersInGame.map(({ role }) => sceneRoleOf(role).scene))
    for (const scene of scenes) scene.live()
  })

  for (const part of [walks, jumps, flights, fights, deaths, pickingUp, gathering, assists, pkModes]) part(realm)
}
