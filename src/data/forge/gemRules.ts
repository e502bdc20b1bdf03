import { gameData } from '../../core/app'
import type { ItemInfo } from '../items/ItemInfo'
import type { Refusal } from '../items/itemRefusals'
import type { ItemTemplateInfo } from '../tables/ItemTemplateInfo'
import { CATEGORYTYPE } from '../types/CategoryType'

/** The places for gems in a piece of equipment. */
export const GEM_POSITIONS = [1, 2, 3, 4] as const
/** Waits for a VIP level, the others for a grade of the piece. */
export const VIP_POSITION = 4
export const HIGHEST_GEM = 10
/** So many gems of a level are worth one of the next. */
const GEMS_PER_LEVEL = 3
/** The level of the gems in the shop. */
export const SOLD_GEM = 3

const slotOf = (category: number) => gameData.templates.stoneSlotTemplateList.getSlotTemplate(category)

/** Why a place of a piece takes no gem yet. */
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

/** The bag's gems that fit a category of equipment. */
export function gemsFor(category: number) {
  const slot = slotOf(category)
  return slot ? gameData.bagInfo.getItemsByCategory(slot.stoneCategory) : []
}
export function gemTemplateFor(category: number, level: number) {
  return gameData.templates.stoneTemplateList.getStoneByTypeAndLevel(slotOf(category)?.stoneCategory ?? 0, level)
}

/** What the bag's gems lack to raise an inlaid one by a level; 0 or less when they are enough. */
export function missingForGem(level: number, gems: readonly ItemInfo[]) {
  const worth = gems.reduce((sum, gem) => sum + gem.count * worthOf(gem.getPinjie()), 0)
  return worthOf(level + 1) - worthOf(level) - worth
}
/** In gems of level 1. */
export const worthOf = (level: number) => GEMS_PER_LEVEL ** (level - 1)

/** The gem in the shop. */
export function soldGemFor(category: number) {
  const { stoneLife, stoneAttack } = gameData.templates.itemTemplateList
  return CATEGORYTYPE.isFangJu(category) ? stoneLife : stoneAttack
}
/** Ingots that buy what the bag lacks, in whole gems of the shop; nothing when it has none. */
export function gemUpgradePrice(category: number, level: number) {
  const { shopTemplateList } = gameData.templates
  const offer = shopTemplateList.getShopItemByTypeAndTempId(shopTemplateList.shopType_3, soldGemFor(category))
  return offer && Math.ceil(missingForGem(level, gemsFor(category)) / worthOf(SOLD_GEM)) * offer.price
}
