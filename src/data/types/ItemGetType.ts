/** The reason why the server changes the bag. */
export const ITEMGETTYPE = {
  ItemCommonUpdate: 0,
  ItemTidyUpdate: 1,
  ItemGetOnScene: 10,
  ItemXunBao: 11,
  ItemGetOnShop: 23,
  ACTIVITY: 24,
  MAIL: 25,
  /** A prize of the secret realm. Its own window shows it. */
  MIJING: 95,

  /** Whether an effect shows the player what he gained. */
  needItemEffect(type: number) {
    const { ItemGetOnScene, ItemXunBao, ItemGetOnShop, ACTIVITY, MAIL } = this
    return [ItemGetOnScene, ItemXunBao, ItemGetOnShop, ACTIVITY, MAIL].some((shown) => shown === type)
  },
} as const
