import { sumOf } from '../../src/core/utils/lists'
import { HIGHEST_PRICE, LOWEST_PRICE } from '../../src/data/market/marketRules'
import type { ItemTemplateInfo } from '../../src/data/tables/ItemTemplateInfo'
import type { Realm } from '../Realm'

/** Returns the price that neighbours ask and pay for an item, in ingots: at most that of shops and of the materials. */
export function worthOf(realm: Realm, { templateId, quality }: ItemTemplateInfo): number {
  const { itemTemplateList, shopTemplateList, composeTemplateList } = realm.templates
  const offers = [...shopTemplateList.records.values()].filter((offer) => offer.templateId === templateId)
  const prices = offers.map(({ price, bundleCount }) => Math.floor(price / bundleCount))
  const recipes = [...composeTemplateList.records.values()].filter(({ needEquips, results: [result] }) => {
    return !needEquips.length && result?.templateId === templateId
  })
  const makings = recipes.map(({ needItems }) =>
    sumOf(needItems, ([id = 0, count = 0]) => {
      const material = itemTemplateList.records.get(id)
      return material ? worthOf(realm, material) * count : 0
    }),
  )
  // Found items have no other price.
  const defaultPrice = makings.length ? HIGHEST_PRICE : LOWEST_PRICE + 5 * quality ** 2
  return Math.max(LOWEST_PRICE, Math.min(defaultPrice, ...prices, ...makings))
}
