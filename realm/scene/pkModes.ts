import { SECONDS } from '../../src/core/utils/times'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { WARSTATETYPE } from '../../src/data/types/WarStateType'
import { PK_LEVEL } from '../../src/data/world/attackRules'
import { KillStreakAnswer } from '../../src/net/scene/fightMessages'
import { PkModeAnswer, PkModeRequest, PkValueAnswer, WarStatesAnswer } from '../../src/net/scene/roleMessages'
import { onUse } from '../bag/itemUses'
import { refuse } from '../chat/notices'
import { watchClock } from '../daily/days'
import { addEnemy } from '../friend/friends'
import { onBuffs, sendBuffs } from '../player/buffs'
import { onRise } from '../player/onRise'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'
import { MODE } from './camps'
import { onArrive } from './onArrive'
import { onKill } from './onKill'
import { type SceneRole, sceneRoleOf } from './SceneRole'

/** Players choose whom they can attack, as far as the map allows it. */
export function pkModes(realm: Realm) {
  realm.on(PkModeRequest, ({ role }, { mode }) => {
    if (role.level >= PK_LEVEL && modesOf(sceneRoleOf(role)).includes(mode)) choose(sceneRoleOf(role), mode)
  })

  onUse(realm, CATEGORYTYPE.SHEMIANLING, (player, { template, count }) => {
    const sceneRole = sceneRoleOf(player.role)
    const [forgiven = 1] = template.effectParams
    if (sceneRole.pkValue <= 0) return refuse(player, '身上没有杀气，不必赦免')
    const used = Math.min(count, Math.ceil(sceneRole.pkValue / forgiven))
    addBlame(sceneRole, -forgiven * used)
    return used
  })
  watchClock(realm, ({ role }) => sendBlame(sceneRoleOf(role)))
}

const modesOf = ({ scene }: SceneRole) =>
  scene.realm.templates.mapTemplateList.getMapTemplate(scene.mapId)?.pkModes ?? []

function choose(sceneRole: SceneRole, mode: number) {
  sceneRole.role.mode = mode
  sceneRole.player?.send(PkModeAnswer, { mode })
  sendCamps(sceneRole)
}
export const sendCamps = (sceneRole: SceneRole) =>
  sceneRole.send(WarStatesAnswer, { objId: sceneRole.id, objType: sceneRole.type, warStates: [...sceneRole.warStates] })
onRise(({ role }, levelBefore) => {
  if (levelBefore < PK_LEVEL && role.level >= PK_LEVEL) sendCamps(sceneRoleOf(role))
})

onArrive((sceneRole) => {
  const modes = modesOf(sceneRole)
  const [first = MODE.peace] = modes
  const { mode } = sceneRole.role
  // In battles and dungeons, the player's own choice is kept for later.
  if (sceneRole.sides) sceneRole.player?.send(PkModeAnswer, { mode: first })
  else choose(sceneRole, modes.includes(mode) ? mode : first)
})

onBuffs((role) => {
  const { RED_NAME_ID: id } = role.realm.templates.buffTemplateList
  const { pkValue, blamedUntil: endTime } = sceneRoleOf(role)
  return pkValue > 0 ? [{ id, endTime, level: 1 }] : []
})

/** Counts kills in a row. Outside of battles, killing a peaceful player gives a bad reputation for an hour. */
onKill((killer, victim) => {
  setStreak(victim, 0)
  setStreak(killer, killer.streak + 1)
  if (killer.sides) return
  addEnemy(victim.role, killer.role)
  if (victim.warState === WARSTATETYPE.PEACE) addBlame(killer, 1)
})
function setStreak(sceneRole: SceneRole, kills: number) {
  if (sceneRole.streak === kills) return
  sceneRole.streak = kills
  sceneRole.player?.send(KillStreakAnswer, { kills })
}
function addBlame(sceneRole: SceneRole, points: number) {
  sceneRole.blamedUntil = Math.max(sceneRole.blamedUntil, sceneRole.role.realm.seconds) + points * SECONDS.hour
  sendBlame(sceneRole)
}
/** The value that was last sent to other players. */
const sentOf = keepForRoles(() => ({ pkValue: 0 }))
function sendBlame(sceneRole: SceneRole) {
  const { id: roleId, role, pkValue } = sceneRole
  if (pkValue === sentOf(role).pkValue) return
  sentOf(role).pkValue = pkValue
  sceneRole.send(PkValueAnswer, { roleId, pkValue })
  sendBuffs(role)
}
