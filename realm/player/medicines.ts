import { MS, SECONDS } from '../../src/core/utils/times'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { BuffsAnswer } from '../../src/net/player/playerMessages'
import { onUse } from '../bag/itemUses'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { gainExp } from './experience'
import { WHOLE } from './growth'

const EXP_BUFF = 3

/** More experience for a while; a new role has it from the start. */
const expBuffOf = keepForRoles(({ realm }) => {
  const first = [...realm.templates.buffTemplateList.records.values()].find(({ type }) => type === EXP_BUFF)
  return { id: first?.templateId ?? 0, endTime: first ? realm.seconds + SECONDS.hour : 0, level: 1 }
})

/** How much more experience monsters bring for it, as a share. */
export function potionGain(role: Role) {
  const { id, endTime } = expBuffOf(role)
  const [, gain = 0] = role.realm.templates.buffTemplateList.getBuffById(id)?.script.split(',').map(Number) ?? []
  return endTime > role.realm.seconds ? gain / WHOLE : 0
}

/** The world level stays for ever. */
export function tellBuffs(player: Player) {
  const { realm } = player.role
  const worldLevel = { id: realm.templates.buffTemplateList.WORLD_LEVEL, endTime: 0, level: 1 }
  const expBuff = expBuffOf(player.role)
  player.send(BuffsAnswer, { buffs: expBuff.endTime > realm.seconds ? [worldLevel, expBuff] : [worldLevel] })
}

/** Pills, incense and potions help players to grow. */
export function medicines(realm: Realm) {
  const { playerLevelTemplateList: levels } = realm.templates

  const tellEnd = (player: Player) => {
    const left = expBuffOf(player.role).endTime - realm.seconds
    if (left > 0) player.onLeave(realm.after(left * MS.second, () => tellBuffs(player)))
  }
  realm.onEnter(tellEnd)

  onUse(realm, CATEGORYTYPE.UPLV_DAN, (player, { template, count }) => {
    const [steps = 0, highest = 0] = template.effectParams
    const level = Math.min(player.role.level + steps * count, highest || levels.maxLevel)
    const missing = (levels.getInfo(level)?.totalExp ?? 0) - player.role.exp
    gainExp(player, missing)
    return missing > 0
  })

  onUse(realm, CATEGORYTYPE.EXP_DAN_RATE, (player, { template, count }) => {
    const [percent = 0] = template.effectParams
    const { expRate = 0 } = levels.getInfo(player.role.level) ?? {}
    gainExp(player, Math.floor((expRate * percent) / 100) * count)
    return true
  })

  onUse(realm, CATEGORYTYPE.EXP_DRUG, (player, { template, count }) => {
    const [id = 0] = template.effectParams
    Object.assign(expBuffOf(player.role), { id, endTime: realm.seconds + SECONDS.hour * count })
    tellBuffs(player)
    tellEnd(player)
    return true
  })
}
