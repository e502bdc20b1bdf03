import { BAGTYPE } from '../../src/data/bag/BagType'
import { WEAPON_TIER } from '../../src/data/forge/FurnaceInfo'
import type { ItemTemplateInfo } from '../../src/data/tables/ItemTemplateInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import {
  FurnaceAnswer,
  SmeltRequest,
  StrengthenAnswer,
  StrengthenRequest,
  TemperRequest,
} from '../../src/net/forge/forgeMessages'
import { SkillsAnswer } from '../../src/net/player/playerMessages'
import type { IdentifiedItem } from '../../src/net/wire/IdentifiedItem'
import { bagOf } from '../bag/bagOf'
import type { Player } from '../Player'
import { onGrow, sendAttributes } from '../player/growth'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'

/** The part of a level that an attempt adds if the table has no value. */
const DEFAULT_STEP = 0.2
/** The factor for players with a VIP level. */
const VIP_SHARE = 1.5

export const furnaceOf = keepForRoles(() => ({ level: 0, exp: 0 }))

onGrow((role) => {
  const bag = bagOf(role)
  const { strengthTemplateList } = role.realm.templates
  return bag.in(BAGTYPE.worn).flatMap((item) => {
    const { category = 0 } = bag.templateOf(item) ?? {}
    return strengthTemplateList.getInfo(item.qhLevel)?.getPropertyByCategoryId(category) ?? []
  })
})
onGrow((role) => role.realm.templates.cuiLianTemplateList.getInfo(furnaceOf(role).level)?.propertyList ?? [])

/** Returns the skill of the divine weapon, or `undefined`. It gains a level with each tier. */
export function weaponSkillOf(role: Role) {
  const { level } = furnaceOf(role)
  if (level < WEAPON_TIER) return undefined
  const { cuiLianTemplateList, skillTemplateList } = role.realm.templates
  const id = cuiLianTemplateList.getInfo(level)?.skillGroupLst[role.career - 1]
  const template = skillTemplateList.getSkill(id ?? 0)
  return template && { template, level: Math.min(Math.floor(level / WEAPON_TIER), template.levels.length) }
}

/** Moves the strengthening to the new piece if it is higher, up to that piece's maximum. */
export function moveStrengthening(role: Role, from: IdentifiedItem, to: IdentifiedItem) {
  const { category = 0 } = bagOf(role).templateOf(to) ?? {}
  if (!CATEGORYTYPE.isEquipCategory(category) || from.progress <= to.progress) return
  ;[from.progress, to.progress] = [to.progress, from.progress]
  for (const item of [from, to]) item.qhLevel = levelOf(role, item)
}
function levelOf(role: Role, item: IdentifiedItem) {
  const { strengthTemplateList } = role.realm.templates
  const most = bagOf(role).templateOf(item)?.strengthMaxLv ?? 0
  let level = 0
  while (level < most && item.progress >= (strengthTemplateList.getInfo(level + 1)?.needAllJinDu ?? Infinity)) level++
  return level
}

/** Players strengthen single pieces, and smelt items to level up the divine weapon. */
export function forge(realm: Realm) {
  const { strengthTemplateList, cuiLianTemplateList } = realm.templates
  const sendFurnace = (player: Player) => {
    player.send(FurnaceAnswer, furnaceOf(player.role))
    const { template, level = 0 } = weaponSkillOf(player.role) ?? {}
    const state = { level, lastUseTime: 0 }
    if (template) player.send(SkillsAnswer, { skills: [{ id: template.templateId, state }] })
  }

  realm.onEnter(sendFurnace)

  realm.on(StrengthenRequest, (player, { itemId }) => {
    player.send(StrengthenAnswer, { success: strengthen(player, itemId), itemId })
  })
  const strengthen = (player: Player, itemId: number) => {
    const bag = bagOf(player.role)
    const found = bag.find(itemId)
    const row = found && strengthTemplateList.getInfo(found.item.qhLevel)
    if (!row || !CATEGORYTYPE.isEquipCategory(found.template.category)) return false
    const { item, template } = found
    if (item.qhLevel >= template.strengthMaxLv || !pay(player, MONEYTYPE.tongBi, row.needMoney)) return false
    item.progress += row.jindu || Math.ceil(row.needJindu * DEFAULT_STEP)
    item.qhLevel = levelOf(player.role, item)
    bag.touch(item)
    bag.send(player)
    sendAttributes(player)
    return true
  }

  realm.on(SmeltRequest, (player, { itemIds }) => {
    const { role } = player
    const bag = bagOf(role)
    let worth = 0
    for (const id of itemIds) {
      const found = bag.find(id)
      if (found?.item.bagType !== BAGTYPE.main || !canMelt(found.template)) continue
      const { item, template } = found
      worth += template.smelterExp * item.count
      bag.remove(item)
    }
    furnaceOf(role).exp += Math.floor(worth * (role.vipLevel ? VIP_SHARE : 1))
    bag.send(player)
    sendFurnace(player)
  })
  realm.on(TemperRequest, (player) => {
    const furnace = furnaceOf(player.role)
    const row = cuiLianTemplateList.getInfo(furnace.level)
    if (!row || !cuiLianTemplateList.getInfo(furnace.level + 1) || furnace.exp < row.totalExp + row.needExp) return
    furnace.level++
    sendFurnace(player)
    sendAttributes(player)
  })
}

const canMelt = ({ category, smelterExp }: ItemTemplateInfo) =>
  smelterExp > 0 && (CATEGORYTYPE.isEquipCategory(category) || category === CATEGORYTYPE.SHENBING_EXP_DAN)
