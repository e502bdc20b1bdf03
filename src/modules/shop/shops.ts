import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { Purse } from '../../ui/bars/MoneyView'

interface Shop {
  tabId: number
  caption: string
  /** The type of its offers in the table. */
  shopType: number
  /** When the offers are restocked. */
  restock?: string
  /** The balances that it accepts, one of `Purse`. */
  purse: number
}

/** In the order of the tabs. */
export const shops: readonly Shop[] = [
  {
    tabId: PANELTABTYPE.shopTab1,
    caption: '每周限购',
    shopType: 1,
    restock: '每周一凌晨5:00恢复库存！',
    purse: Purse.ingots,
  },
  { tabId: PANELTABTYPE.shopTab2, caption: '元宝', shopType: 2, purse: Purse.ingots },
  { tabId: PANELTABTYPE.shopTab3, caption: '绑元', shopType: 3, purse: Purse.ingots },
  { tabId: PANELTABTYPE.shopTab4, caption: '道具', shopType: 4, purse: Purse.ingots },
  {
    tabId: PANELTABTYPE.shopTab5,
    caption: '侠义',
    shopType: 5,
    restock: '每日凌晨5:00恢复库存！',
    purse: Purse.chivalry,
  },
]
