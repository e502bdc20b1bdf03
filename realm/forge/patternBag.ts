import { PATTERN_BAG_SIZE } from '../../src/data/forge/FurnaceInfo'
import { LONGWENTYPE, type PatternStack } from '../../src/data/forge/LongWenItemInfo'
import { ItemQuality } from '../../src/data/types/ColorType'
import { PatternMoneyAnswer, PatternsAddAnswer, PatternsDeleteAnswer } from '../../src/net/forge/forgeMessages'
import { inform, refuse } from '../chat/notices'
import type { Player } from '../Player'
import { onGain } from '../player/rewards'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'

const { pattern: PATTERN, essence: ESSENCE } = LONGWENTYPE
const HOLE_COUNT = 9
const FIRST_ESSENCES = 20
/** The item category of essence. */
const ESSENCE_CATEGORY = 1351

export const patternsOf = keepForRoles(({ realm }) => ({
  holes: Array.from({ length: HOLE_COUNT }, (): PatternStack => ({ templateId: 0, level: 0, count: 1 })),
  bags: firstStacks(realm) as Record<number, PatternStack[]>,
  /** Patterns that had no room in the bag. */
  waiting: [] as PatternStack[],
  money: { longWenJingHua: 1000, longWenChip: 500, longWenTime: 0 },
}))

/** The quality of the first patterns, which bulk dismantling spares. */
const FIRST_QUALITY = ItemQuality.purple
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
  addWaiting(player)
  if (waiting.length) inform(player, '龙纹背包已满，腾出位置后自会收入')
}
function addWaiting(player: Player) {
  const { bags, waiting } = patternsOf(player.role)
  const added = waiting.splice(0, roomOf(player.role))
  if (!added.length) return
  bags[PATTERN]?.push(...added)
  player.send(PatternsAddAnswer, { type: PATTERN, items: added })
}

/** Removes up to `count` items and returns those that were taken. */
export function takePatterns(player: Player, type: number, like: PatternStack) {
  const bag = patternsOf(player.role).bags[type]
  const stack = bag?.find(({ templateId, level }) => templateId === like.templateId && level === like.level)
  if (!bag || !stack || like.count <= 0) return undefined
  const taken = { ...stack, count: Math.min(stack.count, like.count) }
  stack.count -= taken.count
  if (!stack.count) bag.splice(bag.indexOf(stack), 1)
  player.send(PatternsDeleteAnswer, { type, items: [{ ...stack }] })
  addWaiting(player)
  return taken
}

/** The currencies for patterns, and the time of the last free hunt. */
export const patternMoneyOf = (role: Role) => patternsOf(role).money
export function sendPatternMoney(player: Player) {
  const money = patternMoneyOf(player.role)
  // Two windows show the same crystals, so send them twice.
  player.send(PatternMoneyAnswer, { ...money, longWenMJ: money.longWenChip })
}
onGain('龙纹精华', (player, count) => {
  patternMoneyOf(player.role).longWenJingHua += count
  sendPatternMoney(player)
})
for (const name of ['龙纹魔晶', '龙纹石'] as const) {
  onGain(name, (player, count) => {
    patternMoneyOf(player.role).longWenChip += count
    sendPatternMoney(player)
  })
}
