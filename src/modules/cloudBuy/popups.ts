import { OpenCloudBuyPanel } from './OpenCloudBuyPanel'

export const cloudBuyPopups = [{ panelKey: 'OpenCloudBuyPanel', panelClass: OpenCloudBuyPanel }] as const
