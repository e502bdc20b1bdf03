import { sumOf } from '../../src/core/utils/lists'
import { HIGHEST_GEM, SOLD_GEM, VIP_POSITION, worthOf } from '../../src/data/forge/gemRules'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { GemInlayRequest, GemLevelsAnswer, GemLevelUpRequest } from '../../src/net/forge/forgeMessages'
import { bagOf } from '../bag/bagOf'
import type { Player } from '../Player'
import { onGrow, sendAttributes } from '../player/growth'
import { reward } from '../player/rewards'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'

/** The levels of a role's gems by category and position. */
export const gemsOf = keepForRoles(() => new Map<number, Map<number, number>>())
/** The sum of all gem levels of a role. */
export const gemLevelOf = (role: Role) =>
  sumOf(gemsOf(role).values(), (levels) => sumOf(levels.values(), (level) => level))
/** Positions with bound gems, which are returned as bound. */
const boundGemsOf = keepForRoles(() => new Set<string>())

onGrow((role) => {
  const { stoneSlotTemplateList, stoneTemplateList } = role.realm.templates
  return [...gemsOf(role)].flatMap(([category, levels]) => {
    if (!bagOf(role).worn(category)) return []
    const gemCategory = stoneSlotTemplateList.getSlotTemplate(category)?.stoneCategory ?? 0
    const gems = [...levels.values()].map((level) => stoneTemplateList.getStoneByTypeAndLevel(gemCategory, level))
    return gems.flatMap((gem) => gem?.propertyList.slice(0, 1) ?? [])
  })
})

/** Players set gems into the slots of an equipment category and level them up with gems from the bag. */
export function gems(realm: Realm) {
  const { stoneSlotTemplateList, stoneTemplateList, shopTemplateList } = realm.templates
  /** Buys the missing gems in the shop. Returns whether the player could pay. */
  const buy = (player: Player, gemCategory: number, missing: number) => {
    const { itemTemplateId = 0 } = stoneTemplateList.getStoneByTypeAndLevel(gemCategory, SOLD_GEM) ?? {}
    const offer = shopTemplateList.getShopItemByTypeAndTempId(shopTemplateList.shopType_3, itemTemplateId)
    const count = Math.ceil(missing / worthOf(SOLD_GEM))
    return offer !== undefined && pay(player, MONEYTYPE.yb, count * offer.price)
  }

  realm.onEnter((player) => player.send(GemLevelsAnswer, { levels: gemsOf(player.role) }))

  realm.on(GemInlayRequest, (player, { category, position, templateId }) => {
    const bag = bagOf(player.role)
    const template = bag.templateOf({ templateId })
    const slot = stoneSlotTemplateList.getSlotTemplate(category)
    const [level = 0] = template?.effectParams ?? []
    const before = levelAt(player, category, position)
    if (
      !template ||
      template.category !== slot?.stoneCategory ||
      level <= before ||
      !isOpen(player, category, position)
    ) {
      return
    }
    const isBound = bag.hasBound([[templateId]])
    if (!bag.take(templateId, 1, true)) return
    const old = stoneTemplateList.getStoneByTypeAndLevel(slot.stoneCategory, before)
    const boundGems = boundGemsOf(player.role)
    const wasBound = boundGems.delete(`${category}/${position}`)
    if (isBound) boundGems.add(`${category}/${position}`)
    reward(player, old ? [{ templateId: old.itemTemplateId, count: 1, isBound: wasBound }] : [])
    setLevel(player, category, position, level)
  })

  realm.on(GemLevelUpRequest, (player, { category, position, payIngots }) => {
    const bag = bagOf(player.role)
    const slot = stoneSlotTemplateList.getSlotTemplate(category)
    const level = levelAt(player, category, position)
    if (!slot || !level || level >= HIGHEST_GEM) return
    let need = worthOf(level + 1) - worthOf(level)
    const used: [templateId: number, count: number][] = []
    // Use the highest gems first, so that none are wasted.
    for (let gemLevel = level; gemLevel > 0; gemLevel--) {
      const { itemTemplateId = 0 } = stoneTemplateList.getStoneByTypeAndLevel(slot.stoneCategory, gemLevel) ?? {}
      const count = Math.min(bag.count(itemTemplateId), Math.floor(need / worthOf(gemLevel)))
      need -= count * worthOf(gemLevel)
      if (count) used.push([itemTemplateId, count])
    }
    if (need && !(payIngots && buy(player, slot.stoneCategory, need))) return
    if (bag.hasBound(used)) boundGemsOf(player.role).add(`${category}/${position}`)
    bag.takeAll(used, true)
    bag.send(player)
    setLevel(player, category, position, need ? Math.max(SOLD_GEM, level + 1) : level + 1)
  })

  function isOpen(player: Player, category: number, position: number) {
    const slot = stoneSlotTemplateList.getSlotTemplate(category)
    const piece = bagOf(player.role).worn(category)
    const [grade = 0] = (piece && bagOf(player.role).templateOf(piece)?.effectParams) ?? []
    if (!slot || !piece) return false
    if (position === VIP_POSITION) return player.role.vipLevel >= slot.needVipLv
    return grade >= (slot.slotStages[position] ?? Infinity)
  }
}

const levelAt = ({ role }: Player, category: number, position: number) => gemsOf(role).get(category)?.get(position) ?? 0

function setLevel(player: Player, category: number, position: number, level: number) {
  const gems = gemsOf(player.role)
  const levels = gems.get(category) ?? new Map<number, number>()
  gems.set(category, levels.set(position, level))
  player.send(GemLevelsAnswer, { levels: new Map([[category, new Map([[position, level]])]]) })
  sendAttributes(player)
}
