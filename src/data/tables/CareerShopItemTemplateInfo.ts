import { extendRecord } from './extendRecord'
import { ShopItemTemplateInfo } from './ShopItemTemplateInfo'
import { intRows } from './textKinds'

/** An offer for one career. The client has no shop of this kind yet. */
export class CareerShopItemTemplateInfo extends extendRecord(ShopItemTemplateInfo, {
  /** Rows with one number each: item, count, career, a parameter, stage. */
  careerValues: intRows,
}) {}
