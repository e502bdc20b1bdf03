import { LONGWENTYPE, type PatternStack } from '../../src/data/forge/LongWenItemInfo'
import { PatternHolesAnswer, PatternInsertRequest, PatternLevelUpRequest } from '../../src/net/forge/forgeMessages'
import { storeysOf } from '../copy/counts'
import type { Player } from '../Player'
import { onGrow, sendAttributes } from '../player/growth'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { givePatterns, patternsOf, sendPatternMoney, takePatterns } from './patternBag'

/** Patterns in holes make the role stronger. */
export function patternHoles(realm: Realm) {
  realm.onEnter(sendHoles)
  realm.on(PatternInsertRequest, insert)
  realm.on(PatternLevelUpRequest, (player, { hole }) => levelUp(player, hole))
}

onGrow((role) => patternsOf(role).holes.flatMap((pattern) => attributesOf(role, pattern)))
function attributesOf({ realm }: Role, { templateId, level }: PatternStack) {
  const { itemTemplateList, longWenAttrTemplateList } = realm.templates
  const { category = 0, quality = 0 } = itemTemplateList.records.get(templateId) ?? {}
  return longWenAttrTemplateList.getAttrInfo(level, category)?.attrByQuality(quality - 1) ?? []
}

/** The highest cleared storey of the tower, at least 1. */
export const storeyOf = (role: Role) => Math.max(1, storeysOf(role))
/** Returns the open holes. The cost table lists the storey that opens each one. */
const openHolesOf = (role: Role) =>
  patternsOf(role).holes.filter((_, i) => storeyOf(role) >= role.realm.templates.costTemplateList.getValue(i + 1))
export function sendHoles(player: Player) {
  const holes = openHolesOf(player.role).map((hole, i) => ({ ...hole, index: i + 1 }))
  player.send(PatternHolesAnswer, { holes })
}

/** Puts a pattern into a hole. Two patterns for the same attribute cannot be worn together. */
function insert(player: Player, { hole, templateId, level }: PatternInsertRequest) {
  const { role } = player
  const { records } = role.realm.templates.itemTemplateList
  /** Returns one bit for each attribute. */
  const bitsOf = (id: number) => records.get(id)?.effectParams[0] ?? 0
  const holes = openHolesOf(role)
  const before = holes[hole - 1]
  const isTaken = holes.some((other) => other !== before && (bitsOf(other.templateId) & bitsOf(templateId)) !== 0)
  const pattern = before && !isTaken && takePatterns(player, LONGWENTYPE.pattern, { templateId, level, count: 1 })
  if (!pattern) return
  patternsOf(role).holes[hole - 1] = pattern
  if (before.templateId) givePatterns(player, before.templateId, 1, before.level)
  sendHoles(player)
  sendAttributes(player)
}

/** Returns the essence for the next level, and the value of a stack. */
export function worthOf(role: Role, pattern: PatternStack) {
  const { templateId, level, count } = pattern
  const { itemTemplateList, longWenExpTemplateList } = role.realm.templates
  const { quality = 0, smelterExp = 0 } = itemTemplateList.records.get(templateId) ?? {}
  const attributes = attributesOf(role, pattern).length
  return {
    next: longWenExpTemplateList.getExpInfo(level + 1, quality)?.getCostByAttrCount(attributes),
    held: smelterExp * count + (longWenExpTemplateList.getExpInfo(level, quality)?.getTotalExp(attributes) ?? 0),
  }
}
function levelUp(player: Player, hole: number) {
  const { holes, money } = patternsOf(player.role)
  const pattern = holes[hole - 1]
  const cost = pattern && worthOf(player.role, pattern).next
  if (!cost || money.longWenJingHua < cost) return
  money.longWenJingHua -= cost
  pattern.level++
  sendPatternMoney(player)
  sendHoles(player)
  sendAttributes(player)
}
