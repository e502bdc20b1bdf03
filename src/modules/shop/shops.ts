import { PANELTABTYPE } from '../../data/types/PanelTabType'

interface Shop {
  tabId: number
  caption: string
  /** In the table of offers. */
  shopType: number
  /** When it is stocked again. */
  restock?: string
  /** Which balances pay there: a kind of `MoneyView`. */
  purse: number
}
const [INGOTS, CHIVALRY] = [1, 2]

/** In the order of their tabs. */
export const shops: readonly Shop[] = [
  {
    tabId: PANELTABTYPE.shopTab1,
    caption: '每周限购',
    shopType: 1,
    restock: '每周一凌晨5:00恢复库存！',
    purse: INGOTS,
  },
  { tabId: PANELTABTYPE.shopTab2, caption: '元宝', shopType: 2, purse: INGOTS },
  { tabId: PANELTABTYPE.shopTab3, caption: '绑元', shopType: 3, purse: INGOTS },
  { tabId: PANELTABTYPE.shopTab4, caption: '道具', shopType: 4, purse: INGOTS },
  {
    tabId: PANELTABTYPE.shopTab5,
    caption: '侠义',
    shopType: 5,
    restock: '每日凌晨5:00恢复库存！',
    purse: CHIVALRY,
  },
]
