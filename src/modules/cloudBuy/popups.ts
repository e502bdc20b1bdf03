import type { PanelInfo } from '../../ui/panels/PanelManager'
import { OpenCloudBuyPanel } from './OpenCloudBuyPanel'

export const cloudBuyPopups = [
  { panelKey: 'OpenCloudBuyPanel', panelClass: OpenCloudBuyPanel },
] as const satisfies readonly PanelInfo[]
