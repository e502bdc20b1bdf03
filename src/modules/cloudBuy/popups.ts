import type { PanelInfo } from '../../ui/panels/PanelManager'
import { OpenCloudBuyPanel } from './OpenCloudBuyPanel'

export const cloudBuyPopups: PanelInfo[] = [{ panelKey: 'OpenCloudBuyPanel', panelClass: OpenCloudBuyPanel }]
