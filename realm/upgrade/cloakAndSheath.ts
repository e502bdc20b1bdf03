import type { SheathTemplateInfo } from '../../src/data/tables/SheathTemplateInfo'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { UpgSysCloakInfo } from '../../src/data/upgrade/UpgSysCloakInfo'
import { UpgSysSheathInfo } from '../../src/data/upgrade/UpgSysSheathInfo'
import { DevelopInfoAnswer, DevelopRequest } from '../../src/net/upgrade/upgradeMessages'
import type { Player } from '../Player'
import { onGrow, sendAttributes } from '../player/growth'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'
import { feed, openedOf } from './feeding'
import type { UpgradeSystem } from './upgradeSystems'

const { style_Cloak, style_Sword } = COMMONSTATICTYPE

export const growthOf = keepForRoles(() => ({
  [style_Cloak]: { level: 1, exp: 0 },
  [style_Sword]: { level: 1, exp: 0 },
}))

/** Returns the skills of a row. Rows include the skills of all earlier rows. */
const skillsOf = ({ textList }: SheathTemplateInfo) => textList.map(Number).filter((id) => id > 0)

/** The attributes of the current level and of all unlocked skills. */
onGrow((role) => {
  const { sheathTemplateList, skillTemplateList } = role.realm.templates
  const kinds = { [style_Cloak]: sheathTemplateList.cloakType, [style_Sword]: sheathTemplateList.sheathType }
  return ([style_Cloak, style_Sword] as const).flatMap((type) => {
    const row = sheathTemplateList.getInfoByLevelAndType(growthOf(role)[type].level, kinds[type])
    if (!row || !openedOf(role).has(type)) return []
    return [
      ...row.propertyList,
      ...skillsOf(row).flatMap((id) => skillTemplateList.getSkill(id)?.effectParams[0] ?? []),
    ]
  })
})

/** Cloak and sheath work the same way and share their table and messages. */
export function cloakAndSheath(realm: Realm) {
  const { sheathTemplateList } = realm.templates
  const { cloakType, sheathType } = sheathTemplateList
  const cloak = { type: style_Cloak, kind: cloakType, food: new UpgSysCloakInfo().useItemTempIdList, levelRow: 37 }
  const sheath = { type: style_Sword, kind: sheathType, food: new UpgSysSheathInfo().useItemTempIdList, levelRow: 57 }
  type Developed = typeof cloak | typeof sheath

  const send = (player: Player, { type, kind }: Developed) => {
    const { level, exp } = growthOf(player.role)[type]
    const open = skillsUpTo(kind, level)
    const skillIdList = skillsUpTo(kind, Number.POSITIVE_INFINITY).map((id) => ({
      id,
      flag: Number(open.includes(id)),
    }))
    player.send(DevelopInfoAnswer, { kind, level, exp, fightPower: 0, skillIdList })
  }
  const skillsUpTo = (kind: number, level: number) => {
    const last = [...sheathTemplateList.records.values()].findLast((row) => row.type === kind && row.level <= level)
    return last ? skillsOf(last) : []
  }

  realm.on(DevelopRequest, (player, { templateId, count, kind }) => {
    const system = [cloak, sheath].find((system) => system.kind === kind)
    if (!system?.food.includes(templateId) || !openedOf(player.role).has(system.type)) return
    const growth = growthOf(player.role)[system.type]
    const nextOf = () => sheathTemplateList.getInfoByLevelAndType(growth.level + 1, kind)
    if (!nextOf()) return
    growth.exp += feed(player, templateId, count)
    for (let next = nextOf(); next && growth.exp >= next.needExp; next = nextOf()) {
      growth.exp -= next.needExp
      growth.level++
    }
    send(player, system)
    sendAttributes(player)
  })

  const asSystem = (system: Developed): UpgradeSystem => ({
    levelRow: system.levelRow,
    send: (player) => send(player, system),
    foodOf: () => system.food,
  })
  return { [style_Cloak]: asSystem(cloak), [style_Sword]: asSystem(sheath) }
}
