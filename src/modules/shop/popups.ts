import { ShopBuySuccessPanel } from './ShopBuySuccessPanel'

export const shopPopups = [{ panelKey: 'ShopBuySuccessPanel', panelClass: ShopBuySuccessPanel }] as const
