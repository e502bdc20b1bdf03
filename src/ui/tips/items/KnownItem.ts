import type { ItemInfo } from '../../../data/items/ItemInfo'
import type { ItemTemplateInfo } from '../../../data/tables/ItemTemplateInfo'

/** An item of a kind that the tables know; there is nothing to tell about others. */
export type KnownItem = ItemInfo & { template: ItemTemplateInfo }

export const isKnown = (item: ItemInfo | undefined): item is KnownItem => item?.template !== undefined
