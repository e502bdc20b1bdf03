import { BAGTYPE } from '../../src/data/bag/BagType'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { SuitUpRequest } from '../../src/net/bag/bagMessages'
import {
  FurnaceAnswer,
  SmeltRequest,
  StrengthenAnswer,
  StrengthenRequest,
  TemperRequest,
} from '../../src/net/forge/forgeMessages'
import type { IdentifiedItem } from '../../src/net/wire/IdentifiedItem'
import { bagOf } from '../bag/bagOf'
import type { Player } from '../Player'
import { onGrow, tellAttributes } from '../player/growth'
import { reward, toReward } from '../player/rewards'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles } from '../Role'

const HIGHEST_SUIT = 2
/** The part of a level that a try adds where the table does not say it. */
const USUAL_STEP = 0.2

export const furnaceOf = keepForRoles(() => ({ level: 0, exp: 0 }))

onGrow((role) => {
  const bag = bagOf(role)
  const { strengthTemplateList } = role.realm.templates
  return bag.in(BAGTYPE.worn).flatMap((item) => {
    const { category = 0 } = bag.templateOf(item) ?? {}
    return strengthTemplateList.getInfo(item.qhLevel)?.getPropertyByCategoryId(category) ?? []
  })
})

/** A piece of the same grade takes over the suit, unless its own is as good; from any other, all that it took comes back. */
export function passSuit(player: Player, from: IdentifiedItem, to: IdentifiedItem) {
  const { role } = player
  const bag = bagOf(role)
  const { category = 0, effectParams: [grade = 0] = [] } = bag.templateOf(from) ?? {}
  const level = from.suitLv
  if (grade === bag.templateOf(to)?.effectParams[0]) {
    if (to.suitLv < level) [from.suitLv, to.suitLv] = [to.suitLv, level]
    return
  }
  from.suitLv = 0
  for (let suitLv = 1; suitLv <= level; suitLv++) {
    const suit = role.realm.templates.suitEquipTemplateList.getInfo(suitLv, category, grade, role.career)
    reward(player, (suit?.itemList ?? []).map(toReward))
  }
}

/** Single pieces grow by strengthening and suits; what is smelted makes the divine weapon grow. */
export function forge(realm: Realm) {
  const { strengthTemplateList, suitEquipTemplateList, cuiLianTemplateList } = realm.templates
  const tellFurnace = (player: Player) => player.send(FurnaceAnswer, furnaceOf(player.role))

  const startOf = (level: number) => strengthTemplateList.getInfo(level)?.needAllJinDu ?? Infinity

  realm.onEnter(tellFurnace)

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
    item.progress += row.jindu || Math.ceil(row.needJindu * USUAL_STEP)
    while (item.qhLevel < template.strengthMaxLv && item.progress >= startOf(item.qhLevel + 1)) item.qhLevel++
    bag.touch(item)
    bag.tell(player)
    tellAttributes(player)
    return true
  }

  realm.on(SuitUpRequest, (player, { itemId }) => {
    const bag = bagOf(player.role)
    const found = bag.find(itemId)
    if (found?.item.bagType !== BAGTYPE.worn || found.item.suitLv >= HIGHEST_SUIT) return
    const { item, template } = found
    const [stage = 0] = template.effectParams
    const suit = suitEquipTemplateList.getInfo(item.suitLv + 1, template.category, stage, player.role.career)
    if (!suit || template.quality < suit.leastQualiary || !bag.takeAll(suit.itemList)) return
    item.suitLv++
    bag.touch(item)
    bag.tell(player)
  })

  realm.on(SmeltRequest, (player, { itemIds }) => {
    const bag = bagOf(player.role)
    for (const id of itemIds) {
      const found = bag.find(id)
      if (found?.item.bagType !== BAGTYPE.main || !found.template.smelterExp) continue
      const { item, template } = found
      furnaceOf(player.role).exp += template.smelterExp * item.count
      bag.remove(item)
    }
    bag.tell(player)
    tellFurnace(player)
  })
  realm.on(TemperRequest, (player) => {
    const furnace = furnaceOf(player.role)
    const row = cuiLianTemplateList.getInfo(furnace.level)
    if (!row || !cuiLianTemplateList.getInfo(furnace.level + 1) || furnace.exp < row.totalExp + row.needExp) return
    furnace.level++
    tellFurnace(player)
  })
}
