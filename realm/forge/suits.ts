import { BAGTYPE } from '../../src/data/bag/BagType'
import { HIGHEST_SUIT, LOWEST_SUIT_GRADE } from '../../src/data/items/itemRefusals'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { SuitUpRequest } from '../../src/net/bag/bagMessages'
import type { IdentifiedItem } from '../../src/net/wire/IdentifiedItem'
import { bagOf } from '../bag/bagOf'
import { countStars } from '../bag/stars'
import type { Player } from '../Player'
import { onGrow, sendAttributes } from '../player/growth'
import { reward, toReward } from '../player/rewards'
import type { Realm } from '../Realm'

/** Pieces whose suit was made of bound materials, which are returned as bound. */
const boundSuits = new WeakSet<IdentifiedItem>()
const markBound = (item: IdentifiedItem, isBound: boolean) => (isBound ? boundSuits.add(item) : boundSuits.delete(item))

/** Call this when a piece is replaced by a copy for another player. */
export const handOnSuit = (from: IdentifiedItem, to: IdentifiedItem) => markBound(to, boundSuits.has(from))

/** Adds the bonus of each tier for which enough pieces of the same suit are worn. */
onGrow((role) => {
  const bag = bagOf(role)
  const suits = new Map<string, number>()
  for (const item of bag.in(BAGTYPE.worn)) {
    const { category = 0, effectParams: [grade = 0] = [] } = bag.templateOf(item) ?? {}
    if (!item.suitLv || !CATEGORYTYPE.hasSuitInfo(category)) continue
    const key = [CATEGORYTYPE.getSuitType(category), item.suitLv, CATEGORYTYPE.isFangJu(category) ? grade : 0].join()
    suits.set(key, (suits.get(key) ?? 0) + 1)
  }
  return [...suits].flatMap(([key, pieces]) => {
    const [suitType = 0, level = 0, grade = 0] = key.split(',').map(Number)
    const tiers = role.realm.templates.suitLevelTemplateList.getLstByType(suitType, level, grade)
    return tiers.filter(({ minimum }) => pieces >= minimum).flatMap(({ propertyLst }) => propertyLst)
  })
})

/**
 * A piece of the same grade takes over the suit unless its own is as good. For other grades, the materials are
 * returned.
 */
export function moveSuit(player: Player, from: IdentifiedItem, to: IdentifiedItem) {
  const { role } = player
  const bag = bagOf(role)
  const { category = 0, effectParams: [grade = 0] = [] } = bag.templateOf(from) ?? {}
  const level = from.suitLv
  const isBound = boundSuits.has(from)
  if (grade === bag.templateOf(to)?.effectParams[0]) {
    if (to.suitLv >= level) return
    ;[from.suitLv, to.suitLv] = [to.suitLv, level]
    const isOtherBound = boundSuits.has(to)
    markBound(to, isBound)
    markBound(from, isOtherBound)
    return
  }
  markBound(from, false)
  from.suitLv = 0
  for (let suitLv = 1; suitLv <= level; suitLv++) {
    const suit = role.realm.templates.suitEquipTemplateList.getInfo(suitLv, category, grade, role.career)
    reward(
      player,
      (suit?.itemList ?? []).map((row) => ({ ...toReward(row), isBound })),
    )
  }
}

/** Worn pieces of high grade can be upgraded to a suit and then to better suits. */
export function suits(realm: Realm) {
  realm.on(SuitUpRequest, (player, { itemId }) => {
    const bag = bagOf(player.role)
    const found = bag.find(itemId)
    if (found?.item.bagType !== BAGTYPE.worn || found.item.suitLv >= HIGHEST_SUIT) return
    const { item, template } = found
    const [grade = 0] = template.effectParams
    const { suitEquipTemplateList } = realm.templates
    const suit = suitEquipTemplateList.getInfo(item.suitLv + 1, template.category, grade, player.role.career)
    if (!suit || grade < LOWEST_SUIT_GRADE || template.quality < suit.leastQualiary) return
    const isBound = bag.hasBound(suit.itemList)
    if (countStars(item.rollProperties) < suit.leastStart || !bag.takeAll(suit.itemList, true)) return
    if (isBound) markBound(item, true)
    item.suitLv++
    bag.touch(item)
    bag.send(player)
    sendAttributes(player)
  })
}
