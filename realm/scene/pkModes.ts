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
import { onBuffs, tellBuffs } from '../player/buffs'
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
    const one = sceneRoleOf(player.role)
    const [forgiven = 1] = template.effectParams
    if (one.pkValue <= 0) return refuse(player, '身上没有杀气，不必赦免')
    const used = Math.min(count, Math.ceil(one.pkValue / forgiven))
    blame(one, -forgiven * used)
    return used
  })
  watchClock(realm, ({ role }) => tellBlame(sceneRoleOf(role)))
}

const modesOf = ({ scene }: SceneRole) =>
  scene.realm.templates.mapTemplateList.getMapTemplate(scene.mapId)?.pkModes ?? []

function choose(one: SceneRole, mode: number) {
  one.role.mode = mode
  one.player?.send(PkModeAnswer, { mode })
  tellCamps(one)
}
export const tellCamps = (one: SceneRole) =>
  one.tell(WarStatesAnswer, { objId: one.id, objType: one.type, warStates: [...one.warStates] })
onRise(({ role }, levelBefore) => {
  if (levelBefore < PK_LEVEL && role.level >= PK_LEVEL) tellCamps(sceneRoleOf(role))
})

onArrive((one) => {
  const modes = modesOf(one)
  const [first = MODE.peace] = modes
  const { mode } = one.role
  // In battles and dungeons, the player's own choice is kept for later.
  if (one.sides) one.player?.send(PkModeAnswer, { mode: first })
  else choose(one, modes.includes(mode) ? mode : first)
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
  if (victim.warState === WARSTATETYPE.PEACE) blame(killer, 1)
})
function setStreak(one: SceneRole, kills: number) {
  if (one.streak === kills) return
  one.streak = kills
  one.player?.send(KillStreakAnswer, { kills })
}
function blame(one: SceneRole, points: number) {
  one.blamedUntil = Math.max(one.blamedUntil, one.role.realm.seconds) + points * SECONDS.hour
  tellBlame(one)
}
/** The value that was last sent to other players. */
const sentOf = keepForRoles(() => ({ pkValue: 0 }))
function tellBlame(one: SceneRole) {
  const { id: roleId, role, pkValue } = one
  if (pkValue === sentOf(role).pkValue) return
  sentOf(role).pkValue = pkValue
  one.tell(PkValueAnswer, { roleId, pkValue })
  tellBuffs(role)
}
