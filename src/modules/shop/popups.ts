import type { PanelInfo } from '../../ui/panels/PanelManager'
import { ShopBuySuccessPanel } from './ShopBuySuccessPanel'

export const shopPopups: PanelInfo[] = [{ panelKey: 'ShopBuySuccessPanel', panelClass: ShopBuySuccessPanel }]
