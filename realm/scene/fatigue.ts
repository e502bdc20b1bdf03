import { MS, SECONDS } from '../../src/core/utils/times'
import { FATIGUE } from '../../src/data/boss/bossRules'
import { onBuffs, sendBuffs } from '../player/buffs'
import { keepForRoles, type Role } from '../Role'
import type { SceneRole } from './SceneRole'

/** Seconds after the last death at a world boss until the deaths are forgotten. */
const FORGET_TIME = 10 * SECONDS.minute

const fatigueOf = keepForRoles(() => ({ deaths: 0, endTime: 0 }))
const deathsOf = (role: Role) => (fatigueOf(role).endTime > role.realm.seconds ? fatigueOf(role).deaths : 0)

onBuffs((role) => {
  const level = deathsOf(role)
  const { RELIVE_PILAO_ID: id } = role.realm.templates.buffTemplateList
  return level ? [{ id, level, endTime: fatigueOf(role).endTime }] : []
})

/** Returns the seconds until the role may revive for free. `usual` is the value of the map. */
export const pauseOf = ({ role, scene }: SceneRole, normalPause: number) =>
  isAtWorldBoss(scene) && deathsOf(role) >= FATIGUE.deaths ? FATIGUE.pause : normalPause

/** Counts a death at a world boss. */
export function countDeath({ role, scene }: SceneRole) {
  if (!isAtWorldBoss(scene)) return
  const { realm } = role
  Object.assign(fatigueOf(role), { deaths: deathsOf(role) + 1, endTime: realm.seconds + FORGET_TIME })
  sendBuffs(role)
  realm.after(FORGET_TIME * MS.second, () => sendBuffs(role))
}

function isAtWorldBoss({ mapId, realm }: SceneRole['scene']) {
  const { records, TYPE_WORLD } = realm.templates.bossTemplateList
  return [...records.values()].some((boss) => boss.mapID === mapId && boss.bossType === TYPE_WORLD)
}
