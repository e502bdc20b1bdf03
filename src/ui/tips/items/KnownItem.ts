import type { ItemInfo } from '../../../data/items/ItemInfo'
import type { ItemTemplateInfo } from '../../../data/tables/ItemTemplateInfo'

/** An item with a template. All others have no tip. */
export type KnownItem = ItemInfo & { template: ItemTemplateInfo }

export const isKnown = (item: ItemInfo | undefined): item is KnownItem => item?.template !== undefined
