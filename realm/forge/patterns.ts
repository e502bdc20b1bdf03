import { LONGWENTYPE } from '../../src/data/forge/LongWenItemInfo'
import type { ItemTemplateInfo } from '../../src/data/tables/ItemTemplateInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { BoxPattern, BoxUseAnswer } from '../../src/net/bag/bagMessages'
import { PatternExchangeRequest, PatternResolveRequest, PatternsAddAnswer } from '../../src/net/forge/forgeMessages'
import { announceFind } from '../bag/announceFind'
import { onUse } from '../bag/itemUses'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import { givePatterns, hasPatternRoom, patternsOf, sendPatternMoney, takePatterns } from './patternBag'
import { patternHoles, storeyOf, worthOf } from './patternHoles'

/** The category of items that become a random pattern. */
const RANDOM_PATTERN = 1343

/** Players find dragon patterns, wear them, level them up with essence, and dismantle them. */
export function patterns(realm: Realm) {
  patternHoles(realm)
  realm.onEnter((player) => {
    for (const [type, items] of Object.entries(patternsOf(player.role).bags)) {
      player.send(PatternsAddAnswer, { type: Number(type), items })
    }
    sendPatternMoney(player)
  })
  realm.on(PatternResolveRequest, dismantle)
  realm.on(PatternExchangeRequest, (player, { exchangeId }) => exchange(player, exchangeId))
  onUse(realm, RANDOM_PATTERN, (player, { template, count }) => find(player, template, count).length > 0)
  onUse(realm, CATEGORYTYPE.LONGWENBOX, (player, { itemId, template, count }) => {
    const ids = find(player, template, (template.effectParams[0] ?? 0) * count)
    const patterns = ids.map((templateId) => {
      return new BoxPattern({ type: LONGWENTYPE.pattern, templateId, level: 1, count: 1 })
    })
    const contents = { type: 2, items: [], patterns }
    const send = () => player.send(BoxUseAnswer, { boxTemplateId: template.templateId, boxItemId: itemId, contents })
    return ids.length > 0 && send
  })
}

/** Adds random patterns, or none if there is no room for all of them. Returns their ids. */
function find(player: Player, opened: ItemTemplateInfo, count: number) {
  const { realm } = player.role
  const { itemTemplateList, longWenAttrTemplateList } = realm.templates
  const kinds = [...itemTemplateList.records.values()].filter(({ category }) =>
    longWenAttrTemplateList.getAttrInfo(1, category),
  )
  const ids = realm.draw(kinds, hasPatternRoom(player, count) ? count : 0).map(({ templateId }) => templateId)
  for (const templateId of ids) givePatterns(player, templateId, 1)
  announceFind(player, opened, ids)
  return ids
}

/** Turns patterns into essence. */
function dismantle(player: Player, { type, items }: PatternResolveRequest) {
  for (const like of items) {
    const stack = takePatterns(player, type, like)
    if (stack) patternsOf(player.role).money.longWenJingHua += worthOf(player.role, stack).held
  }
  sendPatternMoney(player)
}

/** Buys a pattern with crystals. */
function exchange(player: Player, exchangeId: number) {
  const { role } = player
  const { money } = patternsOf(role)
  const offers = role.realm.templates.longWenExchangeTemplateList.recordsInOrder
  const offer = offers.find(({ id }) => id === exchangeId)
  if (!offer || money.longWenChip < offer.chipCost || storeyOf(role) < offer.needIndex) return
  if (!hasPatternRoom(player, 1)) return
  money.longWenChip -= offer.chipCost
  sendPatternMoney(player)
  givePatterns(player, offer.itemTemplateId, 1, offer.level)
}
