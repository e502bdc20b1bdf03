import type { PanelInfo } from '../../ui/panels/PanelManager'
import { ShopBuySuccessPanel } from './ShopBuySuccessPanel'

export const shopPopups = [
  { panelKey: 'ShopBuySuccessPanel', panelClass: ShopBuySuccessPanel },
] as const satisfies readonly PanelInfo[]
