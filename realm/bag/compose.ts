import { sumOf } from '../../src/core/utils/lists'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { ComposeAnswer, ComposeRequest } from '../../src/net/bag/bagMessages'
import type { IdentifiedItem } from '../../src/net/wire/IdentifiedItem'
import type { Player } from '../Player'
import { reward } from '../player/rewards'
import { pay } from '../purse'
import type { Realm } from '../Realm'
import { countExchange, isExchange, mayExchange } from '../welfare/words'
import { bagOf } from './bagOf'
import { countStars, starLines } from './stars'

/** Recipes use up materials and may fail. */
export function composing(realm: Realm) {
  realm.on(ComposeRequest, (player, { recipeId, equipIds }) => {
    const success = compose(player, recipeId, equipIds)
    // Exchanges of words still need an answer: another player may have taken the last prize.
    if (success === undefined && !isExchange(realm, recipeId)) return
    bagOf(player.role).send(player)
    player.send(ComposeAnswer, { recipeId, success: success ?? false })
  })
}

/** Returns whether it succeeded, or `undefined` if the player cannot try. */
function compose(player: Player, recipeId: number, equipIds: readonly number[]) {
  const { realm } = player.role
  const bag = bagOf(player.role)
  const recipe = realm.templates.composeTemplateList.records.get(recipeId)
  const pieces = [...new Set(equipIds)].flatMap((id) => bag.items.get(id) ?? [])
  if (!recipe || !mayExchange(realm, recipe)) return undefined
  if (!pieces.every((piece) => fits(piece, recipe.needEquips))) return undefined
  const chance = recipe.equipRates.length ? recipe.getRateByEquipCount(pieces.length) : recipe.rate
  if (!chance || !bag.hasAll(recipe.needItems) || !pay(player, MONEYTYPE.tongBi, recipe.copperCost)) return undefined
  const hasUnbound = ([id, count = 0]: readonly number[]) => {
    const stacks = bag.in(BAGTYPE.main).filter((item) => item.templateId === id && !item.isBound)
    return sumOf(stacks, (stack) => stack.count) >= count
  }
  const isBound = pieces.some((piece) => piece.isBound) || !recipe.needItems.every(hasUnbound)
  // If the result is unbound, use unbound materials first, so that bound ones cannot be turned into tradable items.
  bag.takeAll(recipe.needItems, isBound)
  for (const piece of pieces) bag.remove(piece)
  const success = realm.random() * 100 < chance
  if (!success) return false
  countExchange(player, recipe)
  for (const { templateId, count, starCount } of recipe.results) {
    const rollProperties = starLines(bag.templateOf({ templateId }), starCount)
    // Needs no check for room: the used pieces have made some.
    if (starCount) bag.put(templateId, { bagType: BAGTYPE.main, isBound, rollProperties })
    else reward(player, [{ templateId, count, isBound }])
  }
  return true
}

const fits = ({ bagType, templateId, rollProperties }: IdentifiedItem, needs: readonly (readonly number[])[]) =>
  bagType === BAGTYPE.main &&
  needs.some(([needId, stars = 0]) => needId === templateId && countStars(rollProperties) === stars)
