import { PATTERN_BAG_SIZE } from '../../src/data/forge/FurnaceInfo'
import { LONGWENTYPE, type PatternStack } from '../../src/data/forge/LongWenItemInfo'
import type { ItemTemplateInfo } from '../../src/data/tables/ItemTemplateInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { BoxPattern, BoxUseAnswer } from '../../src/net/bag/bagMessages'
import {
  PatternExchangeRequest,
  PatternHolesAnswer,
  PatternInsertRequest,
  PatternLevelUpRequest,
  PatternMoneyAnswer,
  PatternResolveRequest,
  PatternsAddAnswer,
  PatternsDeleteAnswer,
} from '../../src/net/forge/forgeMessages'
import { announceFind } from '../bag/announceFind'
import { onUse } from '../bag/itemUses'
import { inform, refuse } from '../chat/notices'
import { storeysOf } from '../copy/counts'
import type { Player } from '../Player'
import { onGrow, tellAttributes } from '../player/growth'
import { onGain } from '../player/rewards'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'

const { pattern: PATTERN, essence: ESSENCE } = LONGWENTYPE
const HOLES = 9
const FIRST_ESSENCES = 20
/** Item categories: items that become a random pattern, and essence. */
const [RANDOM_PATTERN, ESSENCE_CATEGORY] = [1343, 1351]

const isLike = (a: Pick<PatternStack, 'templateId' | 'level'>) => (b: PatternStack) =>
  a.templateId === b.templateId && a.level === b.level

export const patternsOf = keepForRoles(({ realm }) => ({
  holes: Array.from({ length: HOLES }, (): PatternStack => ({ templateId: 0, level: 0, count: 1 })),
  bags: firstStacks(realm) as Record<number, PatternStack[]>,
  /** Patterns that had no room in the bag. */
  waiting: [] as PatternStack[],
  money: { longWenJingHua: 1000, longWenChip: 500, longWenTime: 0 },
}))

/** The quality of the first patterns, which bulk dismantling spares. */
const FIRST_QUALITY = 4
/** Gives one pattern of each kind in the tables and some essence. */
function firstStacks({ templates }: Realm) {
  const patterns = new Map<number, PatternStack>()
  const essences: PatternStack[] = []
  for (const { category, templateId, smelterExp, quality } of templates.itemTemplateList.records.values()) {
    if (templates.longWenAttrTemplateList.getAttrInfo(1, category)) {
      const isNew = !patterns.has(category) || quality === FIRST_QUALITY
      if (isNew) patterns.set(category, { templateId, level: 1, count: 1 })
    } else if (category === ESSENCE_CATEGORY && smelterExp) {
      essences.push({ templateId, level: 1, count: FIRST_ESSENCES })
    }
  }
  return { [PATTERN]: [...patterns.values()], [ESSENCE]: essences }
}

/** Returns how many more patterns fit into the bag. */
const roomOf = (role: Role) => PATTERN_BAG_SIZE - (patternsOf(role).bags[PATTERN]?.length ?? 0)
/** Tells the player if there is not enough room. */
export const hasPatternRoom = (player: Player, count: number) =>
  roomOf(player.role) >= count || refuse(player, '龙纹背包空间不足')

/** Adds patterns to their bag. Those without room follow as soon as there is some. */
export function givePatterns(player: Player, templateId: number, count: number, level = 1) {
  const { waiting } = patternsOf(player.role)
  waiting.push(...Array.from({ length: count }, () => ({ templateId, level, count: 1 })))
  admit(player)
  if (waiting.length) inform(player, '龙纹背包已满，腾出位置后自会收入')
}
function admit(player: Player) {
  const { bags, waiting } = patternsOf(player.role)
  const added = waiting.splice(0, roomOf(player.role))
  if (!added.length) return
  bags[PATTERN]?.push(...added)
  player.send(PatternsAddAnswer, { type: PATTERN, items: added })
}

/** The currencies for patterns, and the time of the last free hunt. */
export const patternMoneyOf = (role: Role) => patternsOf(role).money
export function tellPatternMoney(player: Player) {
  const money = patternMoneyOf(player.role)
  // Two windows show the same crystals, so send them twice.
  player.send(PatternMoneyAnswer, { ...money, longWenMJ: money.longWenChip })
}
onGain('龙纹精华', (player, count) => {
  patternMoneyOf(player.role).longWenJingHua += count
  tellPatternMoney(player)
})
for (const name of ['龙纹魔晶', '龙纹石'] as const) {
  onGain(name, (player, count) => {
    patternMoneyOf(player.role).longWenChip += count
    tellPatternMoney(player)
  })
}

/** The highest cleared storey of the tower, at least 1. */
const storeyOf = (role: Role) => Math.max(1, storeysOf(role))
/** Returns the open holes. The cost table lists the storey that opens each one. */
const openHolesOf = (role: Role) =>
  patternsOf(role).holes.filter((_, i) => storeyOf(role) >= role.realm.templates.costTemplateList.getValue(i + 1))
export function tellHoles(player: Player) {
  const holes = openHolesOf(player.role).map((hole, i) => ({ ...hole, index: i + 1 }))
  player.send(PatternHolesAnswer, { holes })
}

onGrow((role) => {
  const { itemTemplateList, longWenAttrTemplateList } = role.realm.templates
  return patternsOf(role).holes.flatMap(({ templateId, level }) => {
    const { category = 0, quality = 0 } = itemTemplateList.records.get(templateId) ?? {}
    return longWenAttrTemplateList.getAttrInfo(level, category)?.attrByQuality(quality - 1) ?? []
  })
})

/** Players move dragon patterns between bag and holes, level them up with essence, and dismantle them. */
export function patterns(realm: Realm) {
  const { itemTemplateList, longWenExpTemplateList, longWenAttrTemplateList } = realm.templates
  const { longWenExchangeTemplateList } = realm.templates

  /** Removes up to `count` items and returns those that were taken. */
  const take = (player: Player, type: number, like: PatternStack) => {
    const bag = patternsOf(player.role).bags[type]
    const stack = bag?.find(isLike(like))
    if (!bag || !stack || like.count <= 0) return undefined
    const taken = { ...stack, count: Math.min(stack.count, like.count) }
    stack.count -= taken.count
    if (!stack.count) bag.splice(bag.indexOf(stack), 1)
    player.send(PatternsDeleteAnswer, { type, items: [{ ...stack }] })
    admit(player)
    return taken
  }

  realm.onEnter((player) => {
    tellHoles(player)
    for (const [type, items] of Object.entries(patternsOf(player.role).bags)) {
      player.send(PatternsAddAnswer, { type: Number(type), items })
    }
    tellPatternMoney(player)
  })

  /** Returns one bit for each attribute. Patterns that share a bit cannot be worn together. */
  const bitsOf = ({ templateId }: { templateId: number }) =>
    itemTemplateList.records.get(templateId)?.effectParams[0] ?? 0
  realm.on(PatternInsertRequest, (player, { hole, templateId, level }) => {
    const holes = openHolesOf(player.role)
    const before = holes[hole - 1]
    const bits = bitsOf({ templateId })
    if (!before || holes.some((other) => other !== before && (bitsOf(other) & bits) !== 0)) return
    const pattern = take(player, PATTERN, { templateId, level, count: 1 })
    if (!pattern) return
    patternsOf(player.role).holes[hole - 1] = pattern
    if (before.templateId) givePatterns(player, before.templateId, 1, before.level)
    tellHoles(player)
    tellAttributes(player)
  })

  /** The essence for the next level, and the value of a stack. */
  const worthOf = ({ templateId, level, count }: PatternStack) => {
    const { quality = 0, category = 0, smelterExp = 0 } = itemTemplateList.records.get(templateId) ?? {}
    const attributes = longWenAttrTemplateList.getAttrInfo(level, category)?.attrByQuality(quality - 1)?.length ?? 0
    return {
      next: longWenExpTemplateList.getExpInfo(level + 1, quality)?.getCostByAttrCount(attributes),
      held: smelterExp * count + (longWenExpTemplateList.getExpInfo(level, quality)?.getTotalExp(attributes) ?? 0),
    }
  }
  realm.on(PatternLevelUpRequest, (player, { hole }) => {
    const { holes, money } = patternsOf(player.role)
    const pattern = holes[hole - 1]
    const cost = pattern && worthOf(pattern).next
    if (!cost || money.longWenJingHua < cost) return
    money.longWenJingHua -= cost
    pattern.level++
    tellPatternMoney(player)
    tellHoles(player)
    tellAttributes(player)
  })
  realm.on(PatternResolveRequest, (player, { type, items }) => {
    for (const like of items) {
      const stack = take(player, type, like)
      if (stack) patternsOf(player.role).money.longWenJingHua += worthOf(stack).held
    }
    tellPatternMoney(player)
  })
  const found = [...itemTemplateList.records.values()].filter(({ category }) =>
    longWenAttrTemplateList.getAttrInfo(1, category),
  )
  /** Adds random patterns, or none if there is no room for all of them. */
  const find = (player: Player, opened: ItemTemplateInfo, count: number) => {
    const ids = realm.draw(found, hasPatternRoom(player, count) ? count : 0).map(({ templateId }) => templateId)
    for (const templateId of ids) givePatterns(player, templateId, 1)
    announceFind(player, opened, ids)
    return ids
  }
  onUse(realm, RANDOM_PATTERN, (player, { template, count }) => find(player, template, count).length > 0)
  onUse(realm, CATEGORYTYPE.LONGWENBOX, (player, { itemId, template, count }) => {
    const ids = find(player, template, (template.effectParams[0] ?? 0) * count)
    const patterns = ids.map((templateId) => new BoxPattern({ type: PATTERN, templateId, level: 1, count: 1 }))
    const contents = { type: 2, items: [], patterns }
    const tell = () => player.send(BoxUseAnswer, { boxTemplateId: template.templateId, boxItemId: itemId, contents })
    return ids.length > 0 && tell
  })
  realm.on(PatternExchangeRequest, (player, { exchangeId }) => {
    const { money } = patternsOf(player.role)
    const offer = longWenExchangeTemplateList.recordsInOrder.find(({ id }) => id === exchangeId)
    if (!offer || money.longWenChip < offer.chipCost || storeyOf(player.role) < offer.needIndex) return
    if (!hasPatternRoom(player, 1)) return
    money.longWenChip -= offer.chipCost
    tellPatternMoney(player)
    givePatterns(player, offer.itemTemplateId, 1, offer.level)
  })
}
