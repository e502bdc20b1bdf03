import { gameData } from '../../core/app'
import { byte, kind, short, type WrittenOf } from '../../core/kinds'
import { isForOwnCareer } from '../items/itemRefusals'
import { addToGroup } from './addToGroup'
import { CareerShopItemTemplateInfo } from './CareerShopItemTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'
import { LimitShopItemTemplateInfo } from './LimitShopItemTemplateInfo'
import { ShopItemTemplateInfo } from './ShopItemTemplateInfo'

/** The shop whose rows have their own format. */
export const CAREER_SHOP = 9

type WrittenShopItem = { shopType: number } & (
  | WrittenOf<typeof ShopItemTemplateInfo>
  | WrittenOf<typeof LimitShopItemTemplateInfo>
  | WrittenOf<typeof CareerShopItemTemplateInfo>
)

/** The format of a row depends on its shop and, in all shops except one, on a flag. */
const shopItem = kind(
  short.least + ShopItemTemplateInfo.least,
  (from): ShopItemTemplateInfo => {
    const shopType = short.read(from)
    const Item =
      shopType === CAREER_SHOP
        ? CareerShopItemTemplateInfo
        : byte.read(from)
          ? LimitShopItemTemplateInfo
          : ShopItemTemplateInfo
    return Object.assign(Item.read(from), { shopType })
  },
  (to, item: WrittenShopItem) => {
    short.write(to, item.shopType)
    if ('careerValues' in item) return CareerShopItemTemplateInfo.write(to, item)
    byte.write(to, 'buyLimit' in item ? 1 : 0)
    if ('buyLimit' in item) LimitShopItemTemplateInfo.write(to, item)
    else ShopItemTemplateInfo.write(to, item)
  },
)

export class ShopTemplateList extends KeyedTemplateList<typeof shopItem> {
  /** Restocked every week. */
  readonly shopType_1 = 1
  readonly shopType_2 = 2
  readonly shopType_3 = 3
  readonly shopType_4 = 4
  /** Restocked every day. */
  readonly shopType_5 = 5
  readonly shopType_6 = 6
  readonly LIMIT_TYPES: readonly number[] = [this.shopType_1, this.shopType_5]

  private readonly byType = new Map<number, ShopItemTemplateInfo[]>()

  constructor() {
    super(shopItem, ({ id }) => id)
  }

  protected override add(item: ShopItemTemplateInfo) {
    if (item instanceof CareerShopItemTemplateInfo) item.templateId = item.careerValues[0]?.[0] ?? item.templateId
    super.add(item)
    addToGroup(this.byType, item.shopType, item)
  }

  getShopItem(id: number) {
    return this.records.get(id)
  }
  getShopItemByTypeAndTempId(type: number, templateId: number) {
    return this.getItemsByType(type).find((item) => item.templateId === templateId)
  }
  getLabaShopItemByTempId(templateId: number) {
    return this.getShopItemByTypeAndTempId(this.shopType_2, templateId)
  }
  getShopTab4Item(templateId: number) {
    return this.getShopItemByTypeAndTempId(this.shopType_4, templateId)
  }

  isLimitShop(type: number) {
    return this.LIMIT_TYPES.includes(type)
  }
  /** Returns the offers that a shop shows. */
  getListByType(type: number): ShopItemTemplateInfo[] {
    return this.isLimitShop(type) ? this.getLimitItemsByType(type) : this.getItemsOfToday(type)
  }
  /** Returns all offers of a shop, listed or not. */
  getItemsByType(type: number): readonly ShopItemTemplateInfo[] {
    return this.byType.get(type) ?? []
  }
  /** Returns the listed offers that fit the own role's level and career. */
  getAllowedItemsByType(type: number) {
    const { level } = gameData.selfPlayerInfo
    return this.getItemsByType(type).filter(({ isListed, useLevel, goodsTemplate }) => {
      return isListed && useLevel <= level && goodsTemplate !== undefined && isForOwnCareer(goodsTemplate)
    })
  }
  /** Returns those of the allowed offers that are available today. */
  private getItemsOfToday(type: number) {
    const today = gameData.serverTime.getOpenServerDay()
    return this.getAllowedItemsByType(type).filter((item) => item.isOffered(today))
  }
  /** Like `getListByType`, for shops with changing offers. */
  getLimitItemsByType(type: number) {
    return this.getItemsOfToday(type).filter((item) => item instanceof LimitShopItemTemplateInfo)
  }

  // Part of the agreed interface, not called yet

  getShopItemByTypeAndId(type: number, id: number) {
    return this.getItemsByType(type).find((item) => item.id === id)
  }
}
