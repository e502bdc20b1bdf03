import { FESTIVE_END } from '../../src/data/activity/OpenActivityInfo'
import type { ComposeTemplateInfo } from '../../src/data/tables/ComposeTemplateInfo'
import { ExchangeCountsAnswer } from '../../src/net/welfare/welfareMessages'
import { serverDayOf } from '../daily/days'
import { keepFor } from '../keepFor'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import type { Role } from '../Role'

const NO_LIMIT = -1
/** How often the best prize, which takes all words, can be exchanged on the whole server. */
const STOCK = 20
/** The chance that a monster drops a word. */
const CHANCE = 0.08
/** Minutes in which an offline role finds a word. */
const MINUTES_PER_WORD = 20

/** How many of the best prize are left. */
const stockOf = keepFor((_realm: Realm) => ({ left: STOCK }))

/** In a server's first days, monsters drop words, which players exchange through recipes. */
export function words(realm: Realm) {
  realm.onEnter(send)
}
const offersOf = ({ templates }: Realm) => templates.composeTemplateList.getCollectWordType() ?? []
export const isExchange = (realm: Realm, recipeId: number) => offersOf(realm).some(({ id }) => id === recipeId)
/** Whether this is the best prize, which takes all words. */
const isLast = (realm: Realm, recipe: ComposeTemplateInfo) => recipe === offersOf(realm).at(-1)
const isOpen = (realm: Realm) => serverDayOf(realm) < FESTIVE_END

function send(player: Player) {
  const { realm } = player.role
  const { left } = stockOf(realm)
  const counts = offersOf(realm).map((offer) => [offer.id, isLast(realm, offer) ? left : NO_LIMIT] as const)
  player.send(ExchangeCountsAnswer, { counts: new Map(counts) })
}

/** Returns a random word, or usually nothing. */
export const wordFor = ({ realm }: Role) => (realm.random() < CHANCE ? anyWord(realm) : [])
export const wordsForTime = ({ realm }: Role, minutes: number) =>
  Array.from({ length: Math.floor(minutes / MINUTES_PER_WORD) }, () => anyWord(realm)).flat()

function anyWord(realm: Realm) {
  const [templateId] = (isOpen(realm) && realm.pick(offersOf(realm).at(-1)?.needItems ?? [])) || []
  return templateId ? [{ templateId, count: 1 }] : []
}

/** Whether the recipe is available. Recipes without words always are. */
export function mayExchange(realm: Realm, recipe: ComposeTemplateInfo) {
  if (!offersOf(realm).includes(recipe)) return true
  return isOpen(realm) && (!isLast(realm, recipe) || stockOf(realm).left > 0)
}
export function countExchange({ role: { realm } }: Player, recipe: ComposeTemplateInfo) {
  if (!offersOf(realm).includes(recipe)) return
  if (isLast(realm, recipe)) stockOf(realm).left--
  for (const player of realm.playersInGame) send(player)
}
