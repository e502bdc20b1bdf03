import { gameData } from '../../core/app'
import type { ItemInfo } from '../items/ItemInfo'
import type { Refusal } from '../items/itemRefusals'
import type { ItemTemplateInfo } from '../tables/ItemTemplateInfo'
import { CATEGORYTYPE } from '../types/CategoryType'

/** Positions for gems in a piece of equipment. */
export const GEM_POSITIONS = [1, 2, 3, 4] as const
/** This position requires a VIP level. The others require a grade of the piece. */
export const VIP_POSITION = 4
export const HIGHEST_GEM = 10
/** Number of gems that are worth one gem of the next level. */
const GEMS_PER_LEVEL = 3
/** Level of the gems in the shop. */
export const SOLD_GEM = 3

const slotOf = (category: number) => gameData.templates.stoneSlotTemplateList.getSlotTemplate(category)

/** Returns why a position of a piece takes no gem yet. */
export function refuseGem(position: number, { category, effectParams: [grade = 0] }: ItemTemplateInfo): Refusal {
  const slot = slotOf(category)
  if (!slot) return ''
  if (position === VIP_POSITION) {
    return gameData.selfPlayerInfo.vipLevel >= slot.needVipLv ? undefined : `V${slot.needVipLv}开启`
  }
  const needGrade = slot.slotStages[position]
  if (needGrade === undefined) return ''
  return grade >= needGrade ? undefined : `装备${needGrade}阶开启`
}

/** Returns the gems in the bag that fit a category of equipment. */
export function gemsFor(category: number) {
  const slot = slotOf(category)
  return slot ? gameData.bagInfo.getItemsByCategory(slot.stoneCategory) : []
}
export function gemTemplateFor(category: number, level: number) {
  return gameData.templates.stoneTemplateList.getStoneByTypeAndLevel(slotOf(category)?.stoneCategory ?? 0, level)
}

/** Returns the value that the bag's gems lack to raise an inlaid gem by a level. 0 or less if they are enough. */
export function missingForGem(level: number, gems: readonly ItemInfo[]) {
  const worth = gems.reduce((sum, gem) => sum + gem.count * worthOf(gem.getPinjie()), 0)
  return worthOf(level + 1) - worthOf(level) - worth
}
/** Returns the value in gems of level 1. */
export const worthOf = (level: number) => GEMS_PER_LEVEL ** (level - 1)

/** Returns the template id of the gem in the shop. */
export function soldGemFor(category: number) {
  const { stoneLife, stoneAttack } = gameData.templates.itemTemplateList
  return CATEGORYTYPE.isFangJu(category) ? stoneLife : stoneAttack
}
/**
 * Returns the price in ingots of the missing gems, rounded up to whole gems of the shop. `undefined` if the shop has
 * none.
 */
export function gemUpgradePrice(category: number, level: number) {
  const { shopTemplateList } = gameData.templates
  const offer = shopTemplateList.getShopItemByTypeAndTempId(shopTemplateList.shopType_3, soldGemFor(category))
  return offer && Math.ceil(missingForGem(level, gemsFor(category)) / worthOf(SOLD_GEM)) * offer.price
}
