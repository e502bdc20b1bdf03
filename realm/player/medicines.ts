import { SECONDS } from '../../src/core/utils/times'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { onUse } from '../bag/itemUses'
import { refuse } from '../chat/notices'
import { watchClock } from '../daily/days'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { onBuffs, sendBuffs } from './buffs'
import { gainExp } from './experience'
import { MONSTER_EXP, onGrow, sendAttributes } from './growth'
import { healing } from './healing'

const EXP_BUFF = 3
/** The item category of wine. */
const WINE = 2002

interface Potion {
  /** The id of the buff. */
  id: number
  /** In seconds. 0 = it has ended. */
  endTime: number
  level: number
}
/** Active potions of a role. New roles start with an experience potion. */
const potionsOf = keepForRoles(({ realm }) => {
  const first = [...realm.templates.buffTemplateList.records.values()].find(({ type }) => type === EXP_BUFF)
  const potion: Potion = { id: first?.templateId ?? 0, endTime: first ? realm.seconds + SECONDS.hour : 0, level: 1 }
  const wine: Potion = { id: 0, endTime: 0, level: 1 }
  return { potion, wine }
})

/** Returns the attribute and value in the buff's script, or 0 if the buff has expired. */
function effectOf({ realm }: Role, { id, endTime }: Potion) {
  const { script = '' } = realm.templates.buffTemplateList.getBuffById(id) ?? {}
  const [of = 0, value = 0] = script.split(',').map(Number)
  return { id: of, value: endTime > realm.seconds ? value : 0 }
}
onGrow((role) => {
  const { potion, wine } = potionsOf(role)
  return [{ ...effectOf(role, potion), id: MONSTER_EXP }, effectOf(role, wine)]
})

onBuffs((role) => Object.values(potionsOf(role)).filter(({ endTime }) => endTime > role.realm.seconds))

/** Pills, potions and wine. Only as many are used as have an effect. */
export function medicines(realm: Realm) {
  healing(realm)
  const { playerLevelTemplateList: levels } = realm.templates

  const sendPotions = (player: Player) => {
    sendBuffs(player.role)
    sendAttributes(player)
  }
  watchClock(realm, (player) => {
    const potions = Object.values(potionsOf(player.role))
    const ended = potions.filter(({ endTime }) => endTime > 0 && endTime <= realm.seconds)
    for (const potion of ended) potion.endTime = 0
    if (ended.length) sendPotions(player)
  })
  /** The same potion extends the time, another one replaces it. */
  const drink = (player: Player, draught: Potion, id: number, seconds: number) => {
    const start = draught.id === id ? Math.max(draught.endTime, realm.seconds) : realm.seconds
    Object.assign(draught, { id, endTime: start + seconds })
    sendPotions(player)
    return true
  }

  onUse(realm, CATEGORYTYPE.UPLV_DAN, (player, { template, count }) => {
    const [steps = 1, highest = 0] = template.effectParams
    const { role } = player
    const top = highest || levels.maxLevel
    if (role.level >= top) return refuse(player, `已到${top}级，服下也无用`)
    const used = Math.min(count, Math.ceil((top - role.level) / steps))
    const { totalExp = 0 } = levels.getInfo(Math.min(top, role.level + steps * used)) ?? {}
    gainExp(player, totalExp - role.exp)
    return used
  })

  onUse(realm, CATEGORYTYPE.EXP_DAN_RATE, (player, { template, count }) => {
    const [percent = 0] = template.effectParams
    const { expRate = 0 } = levels.getInfo(player.role.level) ?? {}
    gainExp(player, Math.floor((expRate * percent) / 100) * count)
    return true
  })

  onUse(realm, CATEGORYTYPE.EXP_DRUG, (player, { template, count }) => {
    const [id = 0] = template.effectParams
    return drink(player, potionsOf(player.role).potion, id, SECONDS.hour * count)
  })
  onUse(realm, WINE, (player, { template, count }) => {
    const [id = 0, minutes = 0] = template.effectParams
    return drink(player, potionsOf(player.role).wine, id, SECONDS.minute * minutes * count)
  })
}
